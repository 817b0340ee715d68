import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';

type Text = string | null;
/** A whole number from 0 to 10; empty until somebody has rated. */
export type Rating = number | string | null | undefined;

export interface ConfirmationEmployeeRow {
  ID: number;
  EmpCode: Text;
  EmployeeName: Text;
  DesignationID: number;
  DesignationName: Text;
  GradeCodeID: number;
  GradeName: Text;
  Qualification: Text;
  JoinDate: Text;
  /** The day on which the confirmation is due. */
  ConfirmationDate: Text;
  Remarks: Text;
}

/** Where an employee has worked during probation, and on how many days. */
export interface AttendanceSummaryRow {
  DepartmentID: number;
  Department: Text;
  ProjectID: number;
  ProjectName: Text;
  DeployedProject: Text;
  PresentDay: number | null;
  LeaveDays: number | null;
}

export interface TrainingRow {
  ID: number;
  TrainingName: Text;
}

export interface PendingConfirmation {
  /** The confirmation's identifier. */
  ProgramRowID?: number | null;
  ProgramID: number;
  EmployeeID: number;
  EmployeeName: Text;
  ConfirmationDate: Text;
  ApprovalLevel?: Id | null;
  ApprovalLeave?: number | null;
}

/** The header comes once for each required training. */
export interface ConfirmationHeaderRow {
  TrainingName: Text;
  Strength: Text;
  Weekness: Text;
  TotalParameterRating: number | null;
  ReceivedParameterRating: number | null;
  ApprovalLevel: number | null;
}

export interface ConfirmationTaskRow {
  ID: number | null;
  Task: Text;
  Rating: Rating;
  ManagerRemarks: Text;
}

export interface ConfirmationParameterRow {
  ID: number;
  ParameterTypeID: number;
  Typename: Text;
  ParameterID: number;
  Parameter: Text;
  PointRating: Rating;
  RatingEndRange: Rating;
}

/** A decision that a reviewer has taken. */
export interface ConfirmationAuditRow {
  UserName: Text;
  DecisionStatus: Text;
  StatusRemarks: Text;
}

export interface ConfirmationDetailSet {
  Table: ConfirmationHeaderRow[];
  Table1: ConfirmationTaskRow[];
  Table2: ConfirmationParameterRow[];
  Table4: ConfirmationAuditRow[];
}

/** What the entry and the two reviews post, each the fields that are its own. The spellings are the server's. */
export interface EmployeeConfirmationModel {
  ID: number;
  TrancationDate?: string;
  EmployeeID?: number;
  DepartmentID?: number;
  ProjectID?: number;
  DesignationID?: number;
  GradeID?: number;
  Qualification?: Text;
  ReceivedParameterRating?: number;
  TotalParameterRating?: number;
  Strength?: Text;
  Weekness?: Text;
  OtherTraining?: Text;
  AddComments?: Text;
  Comments?: Text;
  ConfirmationDecisionID?: number | null;
  StatusRemarks?: Text;
  ConfirmationDate: Text;
  DeployedProject?: Text;
  TotalPresentDays?: number | null;
  AvailLeaves?: number | null;
  Remarks?: Text;
  /** The level of approval at which a review is posted. */
  ApprovalLeave?: number | null;
  ProgramID?: number;
  ActionedBy: number;
  TaskDetails?: {
    ID: number;
    EmployeeConfirmationID: number;
    Task: Text;
    Rating: number | '';
    ManagerRemarks: string;
    Rowstate: number;
  }[];
  TrainingDetails?: { ID: number }[];
  ParameterDetails?: {
    EmployeeConfirmationID: number;
    ParameterTypeID: number;
    ParameterID: number;
    Parameter: Text;
    Rating: Rating;
  }[];
}

/** The confirmation of employees at the end of their probation. */
@Injectable({ providedIn: 'root' })
export class EmployeeConfirmationService {
  private readonly server = inject(ServerClient);

  /** Answers 1 when the employee is due for confirmation, 0 when not. */
  GetEmployeesByID(employeeId: number | undefined) {
    return this.server.get('wholeError', path`EmployeeConfirmation/GetEmployeesByID/${employeeId}`);
  }

  getEmployeeDetails(employeeId: number | undefined) {
    return this.server.get('wholeError', path`EmployeeConfirmation/GetEmployeeDetailsByID/${employeeId}`);
  }

  getEmployeeAttendanceDetails(employeeId: number | undefined) {
    return this.server.get(
      'wholeError',
      path`EmployeeConfirmation/GetEmployeeAttendanceDetailByID/${employeeId}`,
    );
  }

  /** Answers with a text when the employee has a confirmation for that day ("2026-03-05") already. */
  GetEmployeeConfirmationByEmpIDandConfirmationDate(
    employeeId: number | undefined,
    confirmationDate: string,
    confirmationId: number,
  ) {
    return this.server.get(
      'fails',
      path`EmployeeConfirmation/GetEmployeeConfirmationByEmpIDandConfirmationDate/${employeeId}/${confirmationDate}/${confirmationId}`,
    );
  }

  /** Answers a number above 0, or a message. */
  insertEmployeeConfirmation(model: EmployeeConfirmationModel) {
    return this.server.post('fails', path`EmployeeConfirmation/InsertEmployeeConfirmation`, model);
  }

  GetEmployeeConfirmationApprovalsByUserID(userId: number) {
    return this.server.get(
      'wholeError',
      path`EmployeeConfirmation/GetEmployeeConfirmationApprovalsByUserID/${userId}`,
    );
  }

  GetEmployeeConfirmationDetailsByID(confirmationId: number) {
    return this.server.get(
      'wholeError',
      path`EmployeeConfirmation/GetEmployeeConfirmationDetailsByID/${confirmationId}`,
    );
  }

  GetTrainingMaster(companyId: number) {
    return this.server.get('wholeError', path`EmployeeConfirmation/GetTrainingMaster/${companyId}`);
  }

  /** The review of level one. */
  updateEmployeeConfirmation(model: EmployeeConfirmationModel) {
    return this.server.post('fails', path`EmployeeConfirmation/UpdateEmployeeConfirmation`, model);
  }

  /** The review of every later level. */
  UpdateEmployeeConfirmationForMobileApp(model: EmployeeConfirmationModel) {
    return this.server.post(
      'fails',
      path`EmployeeConfirmation/UpdateEmployeeConfirmationForMobileApp`,
      model,
    );
  }
}
