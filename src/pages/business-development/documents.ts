import { Id } from '../../core/records';
import { DocumentDetail } from '../../services/bd-service';
import { fileOf, Photo } from '../../shared/files/photo-list';

/** An upload gives a photo another `FileName`; the document keeps the name under which it was taken. */
export const documentName = (photo: Photo<DocumentDetail>) =>
  photo.local?.name ?? photo.row?.DocumentName ?? null;

/** What leads, upcoming projects and vendors post alike of a document. */
export const documentFields = (photo: Photo<DocumentDetail>) => ({
  DocumentName: documentName(photo),
  ...fileOf(photo),
});

/**
 * The documents of a lead or an upcoming project, as they are posted. A new photo carries its record's identifier as
 * its own: posted as deleted, that could name another document, so it is left out.
 */
export const postedDocuments = <Key extends string>(
  photos: (Photo<DocumentDetail> & { RowState: number })[],
  recordKey: Key,
  { ID, UserID }: { ID: Id; UserID: number },
) =>
  photos
    .filter((photo) => photo.row || photo.state !== 'deleted')
    .map((photo) => ({
      ID: photo.row ? photo.row.ID : ID,
      ...({ [recordKey]: ID } as Record<Key, Id>),
      ...documentFields(photo),
      Rowstate: photo.RowState,
      UserID,
    }));
