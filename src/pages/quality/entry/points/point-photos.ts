import { isAboveZero, sameId } from '../../../../core/reply';
import { ADDED_ROW, DELETED_ROW } from '../../../../core/row-state';
import { DocumentDetail } from '../../../../services/check-list-records';
import { QUALITY_UPLOAD } from '../../../../services/iso-service';
import { ASKS_BEFORE_DELETING, Photo, PhotoList } from '../../../../shared/files/photo-list';
import { storedPath } from '../../../../shared/files/stored-file';
import { CheckPoint } from '../check-list-content';

/** The photos of one point while it is edited. The check list's documents stay as they are meanwhile. */
export class PointPhotos extends PhotoList<DocumentDetail> {
  constructor() {
    super({
      action: QUALITY_UPLOAD,
      // These records hold no "~", and keep the server's back slashes.
      pathOf: (fullPath) => fullPath.slice(Math.max(0, fullPath.lastIndexOf('/UploadedFiles'))),
      ...ASKS_BEFORE_DELETING,
    });
  }

  takeFrom(documents: DocumentDetail[], point: CheckPoint) {
    const shown = documents.filter((row) => isOf(point, row) && row.RowState !== DELETED_ROW);
    this.load(shown, (row) => ({ ...row, FilePath: row.FilePath && storedPath(row.FilePath) }));
  }

  /** The documents of the other points, then those of this one. */
  mergedInto(documents: DocumentDetail[], point: CheckPoint, UserID: number): DocumentDetail[] {
    const isDeleted = (row: DocumentDetail) =>
      this.all().some((photo) => photo.row === row && photo.state === 'deleted');
    // Only of a stored photo must the server hear that it is gone.
    const earlier = documents
      .filter((row) => isOf(point, row) && (isAboveZero(row.ID) || !isDeleted(row)))
      .map((row) => ({
        ...row,
        FilePath: row.FilePath?.replace(/^~/, '') ?? null,
        RowState: isDeleted(row) ? DELETED_ROW : row.RowState,
      }));
    const added = this.all().filter(({ state }) => state === 'added');
    return [
      ...documents.filter((row) => !isOf(point, row)),
      ...earlier,
      ...added.map((photo) => newDocument(photo, point, UserID)),
    ];
  }
}

const isOf = (point: CheckPoint, row: DocumentDetail) => sameId(row.ParameterID, point.ParameterID);

const newDocument = (photo: Photo, point: CheckPoint, UserID: number): DocumentDetail => ({
  ID: 0,
  QualityCheckListHeaderID: point.QualityCheckListID || 0,
  ParameterID: point.ParameterID,
  ParameterName: point.ParameterName,
  DocumentName: `QC-CheckList-${photo.takenAt}.jpg`,
  FileName: photo.local!.name,
  FileContentType: photo.FileContentType,
  FilePath: photo.FilePath,
  RowState: ADDED_ROW,
  UserID,
});
