/*
 * Gathers the requests that several areas share: projects, users, approvals, notifications and
 * figures for the home screens. Each method builds one address and hands it to `ServerClient`,
 * keeping no data in between; two of them go to outside services by way of `outside`. An approval
 * takes several calls, with `getNextApprovers` before `changeApprover`, or `disapproveTransaction`
 * alone, and the same transaction and entity identifiers must be passed along.
 */
import { inject, Injectable } from '@angular/core';
import { NUMBER_FACTS_SERVICE, QUOTE_SERVICE } from '../constants/settings';
import { path, remarksInPath } from '../core/path';
import { Flag, Id } from '../core/records';
import { ServerClient } from '../core/server-client';

export interface ProjectRow {
  ProjectID: number;
  ProjectName: string;
}

/** The latest version in the store, and whether the server is being maintained. */
export interface VersionRow {
  /**
   * A text, so versions must be compared part by part: as texts, "10.0" sorts before "9.0".
   */
  ANDROIDVERSION: string;
  Maintainenace: Flag;
  UpdateComplusory: Flag;
}

/** One entry of a user's notification list. */
export interface NotificationLogRow {
  ID: number;
  IsPending: Flag;
  NotificationCategory: string;
  NotificationContent: string;
}

interface NotificationLogEntry {
  /**
   * Separate from `UserID` below, so both have to be filled even where they are the same user.
   */
  AssignedTo: number;
  NotificationCategory: string;
  NotificationContent: string;
  UserID: number;
}

/** The calls that all areas share. */
@Injectable({ providedIn: 'root' })
export class CommonService {
  private readonly server = inject(ServerClient);

  getEmployeeById(employeeId: Id) {
    return this.server.get('wholeError', path`User/GetEmployeeByID/${employeeId}`);
  }

  /**
   * The company comes before the user here, while `getManpowerDetails` takes the user first; both
   * are of type `Id`, so a swap compiles.
   */
  getProjects(companyId: Id, userId: Id, closureType: number, pageName: string) {
    return this.server.get(
      'fails',
      path`Common/GetProjectsByCompanywiseAndPagewiseUserID/${companyId}/${userId}/${closureType}/${pageName}`,
    );
  }

  getAllProjectsForMobile() {
    return this.server.get('wholeError', path`Common/GetAllProjectsForMobileApp/`);
  }

  getStateNames(countryId: Id) {
    return this.server.get('fails', path`Common/GetStateNamesByCountryID/${countryId}`);
  }

  getEmployeeBySearchCriteria(searchText: string) {
    return this.server.get('wholeError', path`User/GetEmployeeBySearchCriteria/${searchText}`);
  }

  sendNotification1(notification: object) {
    return this.server.post('wholeError', path`Notification/SendNotification`, notification);
  }

  logoutUser(userId: Id) {
    return this.server.get('wholeError', path`User/LogoutUserByUserID/${userId}`);
  }

  /**
   * Passes no reader for the body, unlike `getDateFact`, and so relies on the way `outside` reads
   * a reply by default.
   */
  getThoughtOfTheDay() {
    return this.server.outside(QUOTE_SERVICE, path`qod.json`);
  }

  getDateFact(date: Date) {
    // `getMonth` counts from 0, hence the added 1: 31 January gives 0 + 1 and 31, so "1/31/date".
    // Both getters use the device's time zone, so the fact belongs to the user's local day.
    const day = path`${date.getMonth() + 1}/${date.getDate()}/date`;
    // The reader returns the body unchanged because the fact arrives as plain text.
    return this.server.outside(NUMBER_FACTS_SERVICE, day, (body) => body);
  }

  /**
   * Looks up the `entityId` that the approval and audit calls below need; a screen that knows just
   * its page name has to wait for this first.
   */
  getEntityId(pageName: string) {
    return this.server.get('fails', path`Common/GetEntityIDByPageName/${pageName}`);
  }

  /**
   * The type code comes before the transaction, though the other transaction calls here begin with
   * the transaction.
   */
  downloadDocument(documentTypeCode: number, transactionId: Id) {
    return this.server.get('fails', path`Common/DownloadDocument/${documentTypeCode}/${transactionId}`);
  }

  getTodaysBirthday() {
    return this.server.get('wholeError', path`Common/GetTodaysBirthday/`);
  }

  getHolidayList(fromDate: string, toDate: string, companyId: Id, employeeId: Id, userId: Id) {
    return this.server.get(
      'wholeError',
      path`Common/GetHolidayList/${fromDate}/${toDate}/${companyId}/${employeeId}/${userId}`,
    );
  }

  /**
   * Sends `month` as it is given, without the added 1 of `getDateFact`; a value straight from
   * `getMonth` would name the month before.
   */
  getSalarySlip(employeeId: Id, month: number, year: number, projectId: Id, userId: Id) {
    return this.server.get(
      'wholeError',
      path`User/GetSalarySlip/${employeeId}/${month}/${year}/${projectId}/${userId}`,
    );
  }

  /**
   * Its first three arguments are those of `changeApprover`, which takes the chosen person as
   * `nextApproverUserId`.
   */
  getNextApprovers(transactionId: Id, projectId: Id, entityId: Id, userId: Id) {
    return this.server.get(
      'fails',
      path`Common/GetNextApprover/${transactionId}/${projectId}/${entityId}/${userId}`,
    );
  }

  /**
   * Carries the whole decision in the address of a GET, so calling it is a write: a repeated call
   * sends the decision again.
   */
  changeApprover(
    transactionId: Id,
    projectId: Id,
    entityId: Id,
    approvalStatusId: number,
    remarks: string | null,
    actionedUserId: Id,
    nextApproverUserId: Id,
  ) {
    // The remarks stand between two other segments and may be null, so they pass through
    // `remarksInPath` before they are placed there.
    return this.server.get(
      'fails',
      path`Common/ChangeApprovalStatus/${transactionId}/${projectId}/${entityId}/${approvalStatusId}/${remarksInPath(remarks)}/${actionedUserId}/${nextApproverUserId}`,
    );
  }

  getAuditTrial(transactionId: Id, entityId: Id) {
    return this.server.get('fails', path`Common/GetAuditTrail/${transactionId}/${entityId}`);
  }

  getLatestAppVersion() {
    return this.server.get('wholeError', path`Common/GetLatestAppVersion/`);
  }

  getManpowerDetails(userId: Id, companyId: Id) {
    return this.server.get('wholeError', path`DailyProgress/GetManPowerrojectWise/${userId}/${companyId}`);
  }

  getManpowerTotal(userId: Id, companyId: Id) {
    return this.server.get('wholeError', path`DailyProgress/GetManPowerTotal/${userId}/${companyId}`);
  }

  GetManPowerTotalProjectWise(projectId: Id, userId: Id, companyId: Id) {
    return this.server.get(
      'wholeError',
      path`DailyProgress/GetManPowerTotalProjectWise/${projectId}/${userId}/${companyId}`,
    );
  }

  /**
   * Sends the remarks as a query value, not as a path segment, and therefore without
   * `remarksInPath`. Null is not accepted, so the caller needs a text.
   */
  disapproveTransaction(transactionId: Id, entityId: Id, remarks: string, actionedUserId: Id) {
    return this.server.get(
      'fails',
      path`Common/DisApproveTransaction?ID=${transactionId}&EntityID=${entityId}&DisApprovalRemarks=${remarks}&ActionedBy=${actionedUserId}`,
    );
  }

  getHRPolicyData(employeeId: Id) {
    return this.server.get('fails', path`User/GetHRPolicies/${employeeId}`);
  }

  getNotificationLog(userId: Id) {
    return this.server.get('fails', path`NotificationLog/GetMobileAppNotificationLog/${userId}`);
  }

  insertMobileAppNotificationLog(entry: NotificationLogEntry) {
    return this.server.post('fails', path`NotificationLog/InsertMobileAppNotificationLog/`, entry);
  }

  /**
   * Marks by the entry's own `ID`, which may also be a text here, although `NotificationLogRow`
   * has a number.
   */
  updateMobileAppNotificationLog(read: { ID: number | string; UserID: number }) {
    return this.server.post('fails', path`NotificationLog/UpdateMobileAppNotificationLog/`, read);
  }

  getNotificationLogCount(userId: Id) {
    return this.server.get('fails', path`NotificationLog/GetMobileNotificationLogCount/${userId}`);
  }

  getUserNames() {
    return this.server.get('fails', path`User/GetUserNames/`);
  }

  /**
   * The type of `zero` lets a caller pass nothing but 0, which fills the first segment of the
   * address and keeps the three identifiers in their places.
   */
  GetDepartmentwiseWorkFlowByProjectProgramandDepartmentID(
    zero: 0,
    programId: Id,
    projectId: Id,
    departmentId: Id,
  ) {
    return this.server.get(
      'fails',
      path`Common/GetDepartmentwiseWorkFlowByProjectProgramandDepartmentID/${zero}/${programId}/${projectId}/${departmentId}`,
    );
  }
}
