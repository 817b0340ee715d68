/*
 * Describes travel claims and sends the requests that create, list, decide and report them. For a
 * new claim, the projects and travel modes are fetched first, then the distance between two
 * projects, and the finished record is posted. An approver's path runs from the pending list
 * through `getConveyanceApprovers` to `updateConveyanceApprover`, or to `disapproveConveyance`.
 * The service stores nothing and calculates nothing: distances, rate and amount are sent as the
 * caller has filled them in.
 */
import { inject, Injectable } from '@angular/core';
import { path, remarksInPath } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';

/**
 * Compare with care: `Id` admits texts too, and a `TypeID` of "1" is not strictly equal to 1.
 */
export const ClaimType = { projectToProject: 1, other: 2 } as const;

/** The modes of travel that the app knows; the server may offer more. */
export const TravelMode = { bike: 1, car: 2, bus: 3 } as const;

/** What a claim is inserted and updated with. What the employee has typed travels as a text. */
export interface ConveyanceClaim {
  /**
   * Required for an insert as well, since `AddConveyance` and `UpdateConveyance` share this type.
   */
  ID: number;
  EmployeeID: number | undefined;
  TypeID: Id | null;
  FromProjectID: Id | null;
  ToProjectID: Id | null;
  FromProject: string | null;
  ToProject: string | null;
  MappedKM: number;
  /**
   * May be a text, so convert it before adding: 10 + "5" gives "105", not 15.
   */
  ExtraKM: number | string | null;
  TotalKM: number;
  ModeID: Id | null;
  Purpose: string | null;
  Rate: number;
  Amount: number | string | null;
  Remarks: string | null;
  VisitDate: string | null;
  StateID: number;
  UserID: number;
  /**
   * Fixed at 0 by its type, so neither inserting nor updating can send a claim as disapproved.
   */
  IsDisapproved: 0;
  DocumentName: string | null;
  DocumentContentType: string | null;
  DocumentPath: string | null;
}

export interface ConveyanceProjectRow {
  ID: Id;
  ProjectName: string;
}

export interface ProjectDistanceRow {
  /** 0 where no distance is mapped. */
  KM: number | null;
}

export interface TransportModeRow {
  ID: Id;
  Name: string;
  /** Per km. */
  Rate: number | null;
}

/** What every row of a claim tells of its trip. */
export interface Trip {
  EmployeeName: string | null;
  VisitDate: string | null;
  TypeID: Id | null;
  /**
   * A place can come in this pair of names or in `FromProject` and `ToProject` below. All four may
   * be null, so a display has to choose the pair that is filled.
   */
  FromProjectName: string | null;
  ToProjectName: string | null;
  FromProject: string | null;
  ToProject: string | null;
  ModeID: Id | null;
  TransportMode: string | null;
  TotalKM: number | null;
  Amount: number | null;
}

export interface OwnConveyanceRow extends Trip {
  ID: Id;
  CreatedDate: string | null;
}

/** A claim that waits for the user: for a decision, or for its creator's correction. */
export interface PendingConveyance extends Trip {
  /**
   * Stands where `OwnConveyanceRow` has `ID`; code that handles both kinds of row cannot read one
   * common key.
   */
  ProgramRowID: Id;
  EntityID: Id;
  EmployeeID: Id | null;
  /**
   * The employee's own project, not one of the trip's, which are `FromProjectID` and
   * `ToProjectID`.
   */
  EmployeeProjectID: Id;
  EmpCode: string | null;
  /** A user name. */
  CreatedBy: string | null;
  FromProjectID: Id | null;
  ToProjectID: Id | null;
  Purpose: string | null;
  MappedKM: number | null;
  ExtraKM: number | null;
  Rate: number | null;
  Remarks: string | null;
  DocumentName: string | null;
  DocumentPath: string | null;
  DocumentContentType: string | null;
}

/** Where an employee punched in or out. */
export interface VisitAttendanceRow {
  ProjectCode: string | null;
  AttDate: string | null;
}

/** One claim of a month, worded by the server. */
export type ConveyanceReportRow = Record<
  | 'VisitDate'
  | 'EmployeeProject'
  | 'Month'
  | 'ConveyanceType'
  | 'FromProjectName'
  | 'ToProjectName'
  | 'MappedKM'
  | 'ExtraKM'
  | 'TotalKM'
  | 'TransportationMode'
  | 'Rate'
  | 'Amount'
  | 'Remark'
  | 'Purpose'
  | 'Status',
  string | number | null
>;

/** What employees claim for their trips. */
@Injectable({ providedIn: 'root' })
export class ConveyanceService {
  private readonly server = inject(ServerClient);

  getProjectsForConveyance() {
    return this.server.get('wholeError', path`EmployeeConveyance/GetProjectsForConveyance/`);
  }

  getTransportationModeForConveyance() {
    return this.server.get('wholeError', path`EmployeeConveyance/GetTransportationModeForConveyance/`);
  }

  /**
   * The order gives the direction: from project 3 to project 8 the address ends in "3/8", and for
   * the way back in "8/3".
   */
  getConveyanceDataForMobile(fromProjectId: Id, toProjectId: Id) {
    return this.server.get(
      'wholeError',
      path`EmployeeConveyance/GetConveyanceDataForMobile/${fromProjectId}/${toProjectId}`,
    );
  }

  AddConveyance(claim: ConveyanceClaim) {
    return this.server.post('fails', path`EmployeeConveyance/InsertEmployeeConveyance`, claim);
  }

  /**
   * Posts the same full record as an insert; the route alone makes it an update, so unchanged
   * fields must be filled too.
   */
  UpdateConveyance(claim: ConveyanceClaim) {
    return this.server.post('fails', path`EmployeeConveyance/UpdateEmployeeConveyance`, claim);
  }

  /**
   * Has the arguments of `getNextApprovers` in `CommonService`, but asks a route that belongs to
   * conveyance.
   */
  getConveyanceApprovers(transactionId: Id, projectId: Id, entityId: Id, userId: Id) {
    return this.server.get(
      'fails',
      path`EmployeeConveyance/GetNextApproverForConveyance/${transactionId}/${projectId}/${entityId}/${userId}`,
    );
  }

  /**
   * Takes seven values in the order of the shared `changeApprover`. The user who acts comes before
   * the next approver, and swapping them still compiles.
   */
  updateConveyanceApprover(
    transactionId: Id,
    projectId: Id,
    entityId: Id,
    approvalStatusId: number,
    remarks: string | null,
    actionedUserId: Id,
    nextApproverUserId: Id,
  ) {
    return this.server.get(
      'fails',
      path`EmployeeConveyance/ChangeApprovalForConveyance/${transactionId}/${projectId}/${entityId}/${approvalStatusId}/${remarksInPath(remarks)}/${actionedUserId}/${nextApproverUserId}`,
    );
  }

  /**
   * The type lets undefined through to `path` unchecked, so a caller should know the employee
   * before asking.
   */
  getEmployeeConveyance(employeeId: number | undefined) {
    return this.server.get('wholeError', path`EmployeeConveyance/GetEmployeeConveyance/${employeeId}`);
  }

  getConveyanceApprovalListData(userId: Id) {
    return this.server.get('wholeError', path`EmployeeConveyance/GetConveyanceApprovals/${userId}`);
  }

  /**
   * Builds the same address as `disapproveTransaction` in `CommonService`, although approving has
   * its own route here; a change of that address has to be made in both places.
   */
  disapproveConveyance(transactionId: Id, entityId: Id, remarks: string, actionedBy: Id) {
    return this.server.get(
      'fails',
      path`Common/DisApproveTransaction?ID=${transactionId}&EntityID=${entityId}&DisApprovalRemarks=${remarks}&ActionedBy=${actionedBy}`,
    );
  }

  /**
   * Needs a date, whereas a claim's `VisitDate` may be null, so the caller has to rule that out
   * first.
   */
  getAttendanceForConveyanceApproval(employeeId: Id, visitDate: string) {
    return this.server.get(
      'fails',
      path`EmployeeConveyance/GetAttendanceForConveyanceApproval/${employeeId}/${visitDate}`,
    );
  }

  /**
   * Takes no claim and asks the same route as `getUserNames`, so the request is the same whichever
   * claim is open.
   */
  takeLabourConveyanceReference() {
    return this.server.get('fails', path`User/GetUserNames/`);
  }

  /**
   * Needs neither project nor entity, so the status comes second here, not fourth as in
   * `updateConveyanceApprover`.
   */
  applyConveyanceTakeReference(transactionId: Id, approvalStatusId: number, userId: Id, referrerUserId: Id) {
    return this.server.get(
      'fails',
      path`User/DoTakeReferenseForConveyanceAuthorizationApproval/${transactionId}/${approvalStatusId}/${userId}/${referrerUserId}`,
    );
  }

  getEmployees(userId: number) {
    return this.server.get('wholeError', path`EmployeeConveyance/GetEmployees/${userId}`);
  }

  /**
   * The asking user comes before the employee, and the month before the year: user 5, employee 9,
   * month 3 of 2024 ends in "5/9/3/2024".
   */
  GetConveyanceReportPreview(userId: number, employeeId: number | undefined, month: number, year: number) {
    return this.server.get(
      'fails',
      path`EmployeeConveyance/GetConveyanceReportPreview/${userId}/${employeeId}/${month}/${year}`,
    );
  }
}
