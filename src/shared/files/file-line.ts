/*
 * Shows a file's name beside its upload and delete buttons, each there only while its input allows
 * it. The component does neither job itself: a tap is emitted to the parent and stopped there, so
 * that a clickable surrounding does not react as well.
 */
import { afterRenderEffect, Component, ElementRef, inject, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { AppIcon } from '../icons/app-icon';

/** A file's name, with the buttons that upload and delete it. */
@Component({
  selector: 'file-line',
  imports: [AppIcon, IonButton],
  template: `
    <span class="name"><ng-content /></span>
    @if (mayUpload()) {
      <ion-button aria-label="Upload" (click)="$event.stopPropagation(); upload.emit()">
        <app-icon slot="icon-only" name="cloud-upload" />
      </ion-button>
    }
    @if (mayDelete()) {
      <ion-button
        fill="clear"
        color="danger"
        aria-label="Delete"
        data-final
        (click)="$event.stopPropagation(); delete.emit()"
      >
        <app-icon slot="icon-only" name="trash" />
      </ion-button>
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 8px;
      scroll-margin: 24px;
    }
    .name {
      flex: 1;
      overflow-wrap: anywhere;
    }
    ion-button {
      --border-radius: 10px;
      --padding-start: 12px;
      --padding-end: 12px;
      min-width: 48px;
      min-height: 48px;
      margin: 0;
      font-size: 22px;
    }
  `,
  host: { '[class.unsent]': 'mayUpload()' },
})
export class FileLine {
  /**
   * Besides showing the button, this marks the host as `unsent` and brings the line into view.
   */
  readonly mayUpload = input.required<boolean>();
  readonly mayDelete = input.required<boolean>();
  readonly upload = output();
  readonly delete = output();

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // A file that was just picked may stand below the edge of the screen, and its upload would be missed.
    afterRenderEffect(() => {
      // Reading the input here makes the effect run again when it changes, and after rendering, so
      // the line has its final size. "nearest" scrolls no further than needed, and not at all
      // where the line is in full view.
      if (this.mayUpload()) element.scrollIntoView({ block: 'nearest' });
    });
  }
}
