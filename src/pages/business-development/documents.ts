import { DELETE_IMAGE, DELETE_IMAGE_ALERT_MSG } from '../../constants/texts/common';
import { DocumentDetail } from '../../services/bd-service';
import { Photo, PhotoFile } from '../../shared/files/photo-list';

/** An upload gives a photo another `FileName`; the document keeps the name under which it was taken. */
export const documentName = (photo: Photo<DocumentDetail>) =>
  photo.local?.name ?? photo.row?.DocumentName ?? null;

export const fileOf = ({ FileName, FileContentType, FilePath }: PhotoFile): PhotoFile => ({
  FileName,
  FileContentType,
  FilePath,
});

/** What leads, upcoming projects and vendors post alike of a document. */
export const documentFields = (photo: Photo<DocumentDetail>) => ({
  DocumentName: documentName(photo),
  ...fileOf(photo),
});

export const ASKS_BEFORE_DELETING = { deleteTitle: DELETE_IMAGE, deleteQuestion: DELETE_IMAGE_ALERT_MSG };
