import { computed, inject, signal } from '@angular/core';
import { Option } from '../../../core/overlays';
import { path } from '../../../core/path';
import { ADDED_ROW, DELETED_ROW, isDeleted, STORED_ROW } from '../../../core/row-state';
import { RoutineDocumentDetail } from '../../../services/safety-service';
import { labelOf } from '../../../shared/fields/options';
import { PhotoCapture } from '../../../shared/files/photo-capture';
import { storedPath } from '../../../shared/files/stored-file';
import { Uploads } from '../../../shared/files/uploads';

/** A row exists before its picture, which has no `FilePath` until it is uploaded. */
export interface ParameterPhoto extends Omit<RoutineDocumentDetail, 'UserID'> {
  /** Stays the same while the row changes. */
  key: number;
  local?: File;
}

export const waitsForUpload = ({ local, FilePath }: ParameterPhoto) => !!local && !FilePath;

/** The photos of a routine check list, each of which may be tied to one parameter. */
export class ParameterPhotos {
  private readonly capture = inject(PhotoCapture);
  private readonly uploads = inject(Uploads);

  private readonly rows = signal<ParameterPhoto[]>([]);
  private keys = 0;

  readonly shown = computed(() => this.rows().filter((row) => !isDeleted(row)));
  readonly allUploaded = computed(() => !this.shown().some(waitsForUpload));

  /** Puts the stored rows before those that were added meanwhile. */
  setStored(stored: RoutineDocumentDetail[]) {
    this.rows.update((added) => [
      ...stored.map((row) => ({ ...row, key: ++this.keys, RowState: STORED_ROW })),
      ...added,
    ]);
  }

  add() {
    const row: ParameterPhoto = {
      key: ++this.keys,
      ID: null,
      RoutineCheckListHeaderID: 0,
      NCRDocumentID: 0,
      ParameterID: 0,
      ParameterName: 'Select Parameter',
      DocumentName: null,
      FileName: null,
      FileContentType: null,
      FilePath: null,
      RowState: ADDED_ROW,
    };
    this.rows.update((rows) => [...rows, row]);
  }

  change({ key }: ParameterPhoto, change: Partial<ParameterPhoto>) {
    this.rows.update((rows) => rows.map((row) => (row.key === key ? { ...row, ...change } : row)));
  }

  /** The row is still posted, as deleted. */
  delete(row: ParameterPhoto) {
    this.change(row, { RowState: DELETED_ROW });
  }

  async takePicture(row: ParameterPhoto) {
    const local = await this.capture.capture('photo');
    if (local) this.change(row, { local, FileName: local.name, FileContentType: local.type, FilePath: null });
  }

  async upload(row: ParameterPhoto) {
    const action = path`Safety/RoutineChecklist/UploadRoutineChecklistDocumentDetail`;
    const reply = row.local && (await this.uploads.uploadFile(row.local, action));
    if (!reply) return;
    const { FileName, FileContentType } = reply;
    this.change(row, { FileName, FileContentType, FilePath: storedPath(reply.path) });
  }

  /** A new photo whose parameter belongs to a check list that was picked before is tied to none. */
  createCheckListDocumentsModel(UserID: number, points: Option<number>[]): RoutineDocumentDetail[] {
    return this.rows().map((row) => ({
      ID: row.ID,
      RoutineCheckListHeaderID: row.RoutineCheckListHeaderID,
      NCRDocumentID: row.NCRDocumentID,
      ParameterID: row.ID || labelOf(points, row.ParameterID) ? row.ParameterID : 0,
      ParameterName: row.ParameterName,
      DocumentName: row.DocumentName,
      FileName: row.FileName,
      FileContentType: row.FileContentType,
      FilePath: row.FilePath,
      RowState: row.RowState,
      UserID,
    }));
  }
}
