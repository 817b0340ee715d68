import { Component, computed, effect, inject, input, model, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { DELETE_IMAGE, DELETE_IMAGE_ALERT_MSG } from '../../constants/texts/common';
import { Overlays } from '../../core/overlays';
import { Path } from '../../core/path';
import { AppIcon } from '../icons/app-icon';
import { PhotoCapture } from './photo-capture';
import { storedFile, storedPath } from './stored-file';
import { UploadReply, Uploads } from './uploads';

/** A file that waits on the phone for its upload, or one that the server has stored. */
export type AttachedFile = PickedFile | StoredFile;

export interface PickedFile {
  state: 'picked';
  name: string;
  content: File;
}

export interface StoredFile {
  state: 'stored';
  name: string;
  type?: string | null;
  path: string;
}

/**
 * The one document or photo of a form: added from the library or the camera, uploaded, deleted.
 *
 *   document = signal<AttachedFile | undefined>(undefined);
 *
 *   <single-attachment [(file)]="document" [action]="uploadAction" [canAdd]="form.valid" />
 *
 * A form that already has a stored document starts with it. Only a stored file is posted with the form; one that
 * is still "picked" has to be uploaded first.
 */
@Component({
  selector: 'single-attachment',
  imports: [AppIcon, IonButton],
  templateUrl: './single-attachment.html',
  styleUrl: './single-attachment.css',
})
export class SingleAttachment {
  private readonly overlays = inject(Overlays);
  private readonly capture = inject(PhotoCapture);
  private readonly uploads = inject(Uploads);

  readonly file = model.required<AttachedFile | undefined>();
  readonly action = input.required<Path>();
  /** What the library offers. */
  readonly kind = input<'photo' | 'file'>('file');
  readonly label = input('File Name');
  readonly canAdd = input(true);
  readonly canDelete = input(true);
  /** What the form keeps of a stored file. */
  readonly keep = input(keepStored);

  /** The address of a preview; nothing of what turns out to be no picture. */
  protected readonly picture = signal<string | undefined>(undefined);
  protected readonly mayDelete = computed(() => this.canDelete() && this.file()?.state === 'stored');

  constructor() {
    effect((onCleanup) => {
      const file = this.file();
      if (file?.state !== 'picked') return this.picture.set(storedFile(file?.path));
      const local = URL.createObjectURL(file.content);
      this.picture.set(local);
      onCleanup(() => URL.revokeObjectURL(local));
    });
  }

  /** Takes the place of a file that was added before. */
  protected async add() {
    const content = await this.capture.capture(this.kind());
    if (content) this.file.set({ state: 'picked', name: content.name, content });
  }

  protected async upload({ content }: PickedFile) {
    const reply = await this.uploads.uploadFile(content, this.action());
    if (reply) this.file.set(this.keep()(reply));
  }

  /** The server keeps its copy; the form lets go of it. */
  protected async deleteImage() {
    const yes = await this.overlays.confirm(DELETE_IMAGE, DELETE_IMAGE_ALERT_MSG);
    if (yes) this.file.set(undefined);
  }
}

const keepStored = ({ FileName, FileContentType, path }: UploadReply): StoredFile => ({
  state: 'stored',
  name: FileName,
  type: FileContentType,
  path: storedPath(path),
});
