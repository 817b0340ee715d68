/*
 * Draws one photo row as a small form and passes each edit, upload, deletion and request for a
 * picture to the `ParameterPhotos` it is given. The row comes in through `photo` and the choices
 * through `points`; the card itself keeps no copy of either. Whether `FileName` is filled decides
 * between the picture with its file line and the button that takes a picture.
 */
import { afterNextRender, Component, ElementRef, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { Loaded } from '../../../core/loadable';
import { Option } from '../../../core/overlays';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { TextField } from '../../../shared/fields/text-field';
import { FileLine } from '../../../shared/files/file-line';
import { FilePicture } from '../../../shared/files/file-picture';
import { AppIcon } from '../../../shared/icons/app-icon';
import { ParameterPhoto, ParameterPhotos, waitsForUpload } from './parameter-photos';

/** One row of `ParameterPhotos`: its parameter, its name and its one picture. */
@Component({
  selector: 'photo-card',
  imports: [AppIcon, ChoiceField, FileLine, FilePicture, IonButton, TextField],
  template: `
    @let row = photo();
    <div class="head">
      <choice-field
        label="Checklist Points"
        [choices]="points()"
        [value]="row.ParameterID"
        (picked)="of().change(row, { ParameterID: $event })"
      />
      <ion-button fill="clear" color="danger" aria-label="Delete" data-final (click)="of().delete(row)">
        <app-icon slot="icon-only" name="close" />
      </ion-button>
    </div>
    <text-field
      label="Document Name"
      [value]="row.DocumentName"
      (typed)="of().change(row, { DocumentName: $event })"
    />
    @if (row.FileName) {
      <file-picture [source]="row.local ?? row.FilePath" marksMissing />
      <file-line [mayUpload]="waitsForUpload(row)" [mayDelete]="false" (upload)="of().upload(row)">
        {{ row.FileName }}
      </file-line>
    } @else {
      <ion-button expand="block" fill="outline" (click)="of().takePicture(row)">
        <app-icon slot="start" name="cloud-upload" /> Add Image
      </ion-button>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 10px;
      scroll-margin: 24px;
    }
    .head {
      display: grid;
      grid-template-columns: minmax(0, 1fr) 48px;
      align-items: center;
    }
    .head ion-button {
      margin: 0;
      font-size: 22px;
    }
  `,
  host: { class: 'part' },
})
export class PhotoCard {
  /**
   * Holds the row, so the template calls `change` with the row and just the edited field, and does
   * not write to the row.
   */
  readonly of = input.required<ParameterPhotos>();
  readonly photo = input.required<ParameterPhoto>();
  readonly points = input.required<Loaded<Option<number>[]>>();

  /**
   * A template reaches only members of its class, so the imported function needs this field.
   */
  protected readonly waitsForUpload = waitsForUpload;

  /**
   * `inject` works only during construction, so the element is fetched now and used later. `photo`
   * is a required input and cannot be read before it is set, which the wait for the first render
   * ensures. A row that already has a `FileName` ends the `||` early and does not scroll.
   */
  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // A new row comes last, often below the edge of the screen: "ADD" would seem to do nothing.
    afterNextRender(() => this.photo().FileName || element.scrollIntoView({ block: 'nearest' }));
  }
}
