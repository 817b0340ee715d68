import { Id } from '../../core/records';
import { DocumentDetail } from '../../services/bd-service';
import { documentFields } from '../../shared/files/document-list';
import { Photo } from '../../shared/files/photo-list';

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
