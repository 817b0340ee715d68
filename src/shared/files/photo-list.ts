import { computed, inject, signal } from '@angular/core';
import { DELETE_IMAGE, DELETE_IMAGE_ALERT_MSG } from '../../constants/texts/common';
import { Path } from '../../core/path';
import { Questions } from '../../core/questions';
import { ADDED_ROW, DELETED_ROW, STORED_ROW } from '../../core/row-state';
import { PhotoCapture } from './photo-capture';
import { storedPath } from './stored-file';
import { Uploads } from './uploads';

/** A photo as the server's records name it. */
export interface PhotoFile {
  FileName: string | null;
  FileContentType: string | null;
  FilePath: string | null;
}

/** The file that a stored row names, without the rest of the row. */
export const fileOf = ({ FileName, FileContentType, FilePath }: PhotoFile): PhotoFile => ({
  FileName,
  FileContentType,
  FilePath,
});

/** Waiting for its upload; uploaded on this screen; loaded with the record; deleted after either of the last two. */
type PhotoState = 'waiting' | 'added' | 'stored' | 'deleted';

type RowStates = Partial<Record<Exclude<PhotoState, 'waiting'>, number>>;

export interface Photo<Row = unknown> extends PhotoFile {
  state: PhotoState;
  /** The picture, where it was taken on this screen. It keeps its own name when the server gives it another. */
  local?: File;
  /** When that was, in milliseconds. */
  takenAt?: number;
  /** The server's row, where it was loaded with the record. */
  row?: Row;
}

export interface PhotoListSettings {
  action: Path;
  /** What the record holds of the full path that the upload answers; without it, `storedPath`. */
  pathOf?: (fullPath: string) => string;
  /** Covers the screen during an upload, in place of the usual text. */
  uploading?: string;
  /** Asked before a photo that the server has is deleted; without it, that goes at once. */
  deleteQuestion?: string;
  /** Stands above that question. */
  deleteTitle?: string;
}

/** The usual question before a photo that the server has is deleted. */
export const ASKS_BEFORE_DELETING = { deleteTitle: DELETE_IMAGE, deleteQuestion: DELETE_IMAGE_ALERT_MSG };

/**
 * The photos of a form. Its "Add Image" calls `add`, `<photo-rows [of]="photos" />` draws them, and it saves
 * only when `allUploaded()`:
 *
 *   photos = new PhotoList({ action: QUALITY_UPLOAD });
 *
 *   documents: this.photos.posted().map(({ FilePath, RowState }) => …)
 */
export class PhotoList<Row = unknown> {
  private readonly capture = inject(PhotoCapture);
  private readonly questions = inject(Questions);
  private readonly uploads = inject(Uploads);

  private readonly photos = signal<Photo<Row>[]>([]);

  /** The deleted ones too. */
  readonly all = this.photos.asReadonly();
  readonly shown = computed(() => this.inState('waiting', 'added', 'stored'));
  readonly waiting = computed(() => this.inState('waiting'));
  readonly uploaded = computed(() => this.inState('added', 'stored'));
  readonly allUploaded = computed(() => !this.waiting().length);

  constructor(private readonly settings: PhotoListSettings) {}

  /** Puts the record's photos before those that were taken meanwhile, in place of any loaded earlier. */
  load(rows: Row[], fileOf: (row: Row) => PhotoFile) {
    const stored = rows.map((row): Photo<Row> => ({ ...fileOf(row), state: 'stored', row }));
    this.photos.update((photos) => [...stored, ...photos.filter(({ local }) => local)]);
  }

  async add() {
    const local = await this.capture.capture('photo');
    if (!local) return;
    const file = { FileName: local.name, FileContentType: local.type, FilePath: null };
    this.photos.update((photos) => [...photos, { ...file, state: 'waiting', local, takenAt: Date.now() }]);
  }

  async upload(photo: Photo<Row>) {
    const { action, uploading, pathOf = storedPath } = this.settings;
    const reply = photo.local && (await this.uploads.uploadFile(photo.local, action, uploading));
    if (!reply) return;
    const { FileName, FileContentType, path } = reply;
    this.change(photo, { state: 'added', FileName, FileContentType, FilePath: pathOf(path) });
  }

  /** A waiting photo leaves no trace; one that the server has stays in the list as deleted. */
  async delete(photo: Photo<Row>) {
    const { deleteQuestion, deleteTitle = '' } = this.settings;
    if (photo.state === 'waiting') {
      const yes = await this.questions.confirm(DELETE_IMAGE, DELETE_IMAGE_ALERT_MSG);
      if (yes) this.photos.update((photos) => photos.filter((other) => other !== photo));
    } else if (!deleteQuestion || (await this.questions.confirm(deleteTitle, deleteQuestion))) {
      this.change(photo, { state: 'deleted' });
    }
  }

  /**
   * The photos to post, each with its state as a `RowState`. Some calls number the states in their own way: a state
   * that has no number there is left out.
   */
  posted(numbers: RowStates = { added: ADDED_ROW, stored: STORED_ROW, deleted: DELETED_ROW }) {
    return this.photos().flatMap((photo) => {
      const RowState = photo.state === 'waiting' ? undefined : numbers[photo.state];
      return RowState === undefined ? [] : [{ ...photo, RowState }];
    });
  }

  private inState(...states: PhotoState[]) {
    return this.photos().filter(({ state }) => states.includes(state));
  }

  private change(photo: Photo<Row>, change: Partial<Photo<Row>>) {
    this.photos.update((photos) =>
      photos.map((other) => (other === photo ? { ...photo, ...change } : other)),
    );
  }
}
