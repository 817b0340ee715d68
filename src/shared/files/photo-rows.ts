import { booleanAttribute, Component, input } from '@angular/core';
import { FileLine } from './file-line';
import { FilePicture } from './file-picture';
import { Photo, PhotoList } from './photo-list';

/** A card for each photo of a `PhotoList`, with the buttons that upload and delete it. */
@Component({
  selector: 'photo-rows',
  imports: [FileLine, FilePicture],
  template: `
    @for (photo of photos() ?? of().shown(); track photo.local ?? photo.row) {
      <div class="card">
        <file-picture
          [source]="photo.local ?? photo.FilePath"
          [marksMissing]="marksMissing()"
          [enlarges]="enlarges()"
        />
        <file-line
          [mayUpload]="photo.state === 'waiting'"
          [mayDelete]="photo.state === 'waiting' || mayDelete()(photo)"
          (upload)="of().upload(photo)"
          (delete)="of().delete(photo)"
        >
          <span class="soft-label">{{ label() }} :</span>&ngsp;
          @if (photo.FilePath && open(); as open) {
            <button type="button" class="plain link" (click)="open(photo)">{{ nameOf()(photo) }}</button>
          } @else {
            {{ nameOf()(photo) }}
          }
        </file-line>
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 12px;
    }
    :host(:empty) {
      display: none;
    }
    .card {
      display: grid;
      gap: 10px;
      margin: 0;
    }
    .link {
      min-height: 44px;
      color: var(--ion-color-primary);
      text-decoration: underline;
    }
  `,
})
export class PhotoRows<Row> {
  readonly of = input.required<PhotoList<Row>>();
  /** Some of the list's photos, where a screen shows them in several places. */
  readonly photos = input<Photo<Row>[]>();
  readonly label = input('File Name');
  readonly nameOf = input((photo: Photo<Row>) => photo.local?.name ?? photo.FileName);
  /** Asked of the photos that the server has: a waiting one can always be removed. */
  readonly mayDelete = input<(photo: Photo<Row>) => boolean>(() => true);
  /** A tap on a picture shows it over the whole screen. */
  readonly enlarges = input(false, { transform: booleanAttribute });
  /** Makes the name of a photo that the server has a link. */
  readonly open = input<(photo: Photo<Row>) => void>();
  /** A placeholder stands for a picture that cannot be shown. */
  readonly marksMissing = input(true);
}
