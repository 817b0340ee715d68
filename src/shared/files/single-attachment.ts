import { Component, input } from '@angular/core';
import { Attachment, StoredFile } from './attachment';
import { FileLine } from './file-line';

/** The name and the buttons of an `Attachment`, above the preview that the form may put inside. */
@Component({
  selector: 'single-attachment',
  imports: [FileLine],
  template: `
    @let file = of();
    @if (file.state() !== 'none') {
      <file-line
        [mayUpload]="file.state() === 'picked'"
        [mayDelete]="file.state() === 'picked' || mayDeleteStored()"
        (upload)="file.upload()"
        (delete)="file.delete()"
      >
        <span class="soft-label">{{ label() }} :</span>&ngsp;
        @if (open() && file.stored(); as stored) {
          <button type="button" class="plain" (click)="open()!(stored)">{{ file.name() }}</button>
        } @else {
          {{ file.name() }}
        }
      </file-line>
      <ng-content />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 8px;
    }
    :host(:empty) {
      display: none;
    }
    button {
      min-height: 44px;
      color: var(--ion-color-primary);
      text-decoration: underline;
    }
  `,
})
export class SingleAttachment {
  readonly of = input.required<Attachment>();
  readonly label = input('File Name');
  /** A file that is only picked can always be removed. */
  readonly mayDeleteStored = input(true);
  /** Makes the name of a stored file a link. */
  readonly open = input<(file: StoredFile) => unknown>();
}
