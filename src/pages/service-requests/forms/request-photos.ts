/*
 * Creates the photo list for service request forms and turns its rows into the records that are
 * posted. `RowState` is taken over from each row, so deletions travel along with the additions.
 */
import { DELETE_IMAGE } from '../../../constants/texts/common';
import { path } from '../../../core/path';
import { Id } from '../../../core/records';
import { ServiceRequestDocument, StoredPhotoRow } from '../../../services/service-request-service';
import { PhotoList } from '../../../shared/files/photo-list';

/** What a posted photo belongs to. */
export const UploadType = { request: 1, report: 2 } as const;

/**
 * Returns a new list on each call, so two forms do not share their photos.
 */
export const requestPhotos = (uploading?: string) =>
  new PhotoList<StoredPhotoRow>({
    action: path`ServiceRequest/UploadServiceRequestDocument`,
    deleteQuestion: DELETE_IMAGE,
    uploading,
  });

/** Every photo is posted with the `ID` 0, the stored and the deleted ones too. */
export const createDocumentModel = (
  photos: PhotoList<StoredPhotoRow>,
  of: { requestId: Id; uploadType: number; userId: number },
): ServiceRequestDocument[] =>
  photos.posted().map(({ FileName, FileContentType, FilePath, RowState }) => ({
    ID: 0,
    ServiceRequestHeaderID: of.requestId,
    FileName,
    FileContentType,
    FilePath,
    UploadType: of.uploadType,
    RowState,
    UserID: of.userId,
  }));
