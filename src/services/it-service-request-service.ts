import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';

export const RequestStatus = { open: 1, assigned: 2, resolved: 3, pending: 4 } as const;
export const RequestState = { unresolved: 2, resolved: 3 } as const;

export interface ITServiceRequestMasterData {
  Table: { ProjectID: number; ProjectName: string }[];
  Table1: { ID: number; DepartmentName: string }[];
  Table2: { ID: number; PrimaryCategory: string; DepartmentID: number }[];
  Table3: { ID: number; SubCategory: string; PrimaryCategoryID: number }[];
  /** One row for each department to whose requests a user can be assigned. */
  Table4: { UserID: number; Username: string; DepartmentID: number; PlayerID: string | null }[];
}

/** What a request is read and posted with alike. The two attachments are names of stored files. */
interface ITServiceRequestFields {
  ID: Id;
  ProjectID: Id | null;
  RequestCode: string | null;
  RequestDate: string | null;
  RequestType: Id | null;
  DepartmentID: Id | null;
  PrimaryCategoryID: Id | null;
  SubCategoryID: Id | null;
  Subject: string | null;
  PriorityID: Id | null;
  Description: string | null;
  AssignedPersonID: Id | null;
  Attachment: string | null;
  AttachmentFileType: string | null;
  ClosureRemarks: string | null;
  ClosureAttachment: string | null;
  ClosureAttachmentFileType: string | null;
}

export interface ITServiceRequestRow extends ITServiceRequestFields {
  ProjectName: string | null;
  RequestTypeName: string | null;
  /** The department. */
  ServiceGroupName: string | null;
  PrimaryCategoryName: string | null;
  SubCategoryName: string | null;
  AssignedTo: string | null;
  Creator: string | null;
  /** A `RequestStatus`. */
  StatusID: Id | null;
  /** "OPEN", "PENDING" or "COMPLETED". */
  Status: string | null;
  ClosureDate: string | null;
}

export interface ITServiceRequestModel extends ITServiceRequestFields {
  /** A `RequestStatus`. */
  RepairStatusID: Id | null;
  /** A `RequestState`. */
  StateID: number;
  UserID: number;
}

/** What the server takes in the closure fields of a new request, and may give back. */
export const NO_CLOSURE = 'string';
const CLOSURE = ['ClosureRemarks', 'ClosureAttachment', 'ClosureAttachmentFileType'] as const;

/** The row of a request without the closure that a new one is posted with. */
export const withoutPlaceholders = (row: ITServiceRequestRow): ITServiceRequestRow => ({
  ...row,
  ...Object.fromEntries(CLOSURE.filter((field) => row[field] === NO_CLOSURE).map((field) => [field, null])),
});

/** The server writes it with a capital F and without. */
export const isNoRecords = (reply: unknown) =>
  typeof reply === 'string' && reply.toLowerCase() === 'no records found';

/** IT service requests. */
@Injectable({ providedIn: 'root' })
export class ITServiceRequestService {
  private readonly server = inject(ServerClient);

  getProjectsForITServiceRequest(userId: number) {
    return this.server.get('wholeError', path`ITServiceRequest/GetITServiceRequestProjects/${userId}`);
  }

  getITServiceRequest(projectId: Id, userId: number) {
    return this.server.get('wholeError', path`ITServiceRequest/GetITServiceRequests/${projectId}/${userId}`);
  }

  getITServiceRequestForDB(userId: number) {
    return this.server.get('wholeError', path`ITServiceRequest/GetITServiceRequestforDB/${userId}`);
  }

  insertITServiceRequest(request: ITServiceRequestModel) {
    return this.server.post('wholeError', path`ITServiceRequest/InsertITServiceRequest/`, request);
  }

  updateITServiceRequest(request: ITServiceRequestModel) {
    return this.server.post('wholeError', path`ITServiceRequest/UpdateITServiceRequest/`, request);
  }
}
