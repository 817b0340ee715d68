/*
 * Builds the addresses for departmental labour slips and sends them through ServerClient, handing
 * back the client's result without looking into it. Lists, lookups and the check for duplicate
 * numbers are reads, while saving a slip and uploading its document post a body. Finding
 * approvers, changing one and disapproving are borrowed from CommonService. Nothing is kept
 * between calls, so the caller passes the identifiers each time.
 */
import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';
import { CommonService } from './common-service';
import { LabourSlipRecord } from './labour-slip-records';

/** The server's page of labour slips: rights and projects are granted for it. */
export const LABOUR_SLIP_PAGE = 'ManageDailyDepartmentalLabourSlip.aspx';

/** Where a slip's document is sent as a file. */
export const LABOUR_SLIP_UPLOAD = path`DepartmentLabour/UploadLeaveDocument`;

/** Departmental labour slips. They go through the workflow that most transactions share. */
@Injectable({ providedIn: 'root' })
export class DepartmentalLabourService {
  /**
   * Has to stay above the three bound fields, because field initialisers run from top to bottom
   * and those read it.
   */
  private readonly common = inject(CommonService);
  private readonly server = inject(ServerClient);

  /**
   * Without bind, a call through this service would run the shared method with this service as its
   * `this`, not CommonService.
   */
  readonly getDLSApprovers = this.common.getNextApprovers.bind(this.common);
  readonly updateDLSApprover = this.common.changeApprover.bind(this.common);
  readonly disapproveDLS = this.common.disapproveTransaction.bind(this.common);

  getDepartmentLabourSlipApprovals(userId: Id) {
    return this.server.get('wholeError', path`DepartmentLabour/GetDepartmentLabourSlipApprovals/${userId}`);
  }

  getDLSApprovalDetail(slipId: Id) {
    return this.server.get(
      'wholeError',
      path`DepartmentLabour/GetDepartmentLabourSlipApprovalDetails/${slipId}`,
    );
  }

  getDLS(projectId: Id, userId: Id) {
    return this.server.get(
      'fails',
      path`DepartmentLabour/GetDailyDepartmentalLabourSlips/${projectId}/${userId}`,
    );
  }

  getDLSSlipRange(projectId: Id) {
    return this.server.get('fails', path`DepartmentLabour/GetIssueSlipRangeByProjectID/${projectId}`);
  }

  getDPRSlipRangeByProjectIDSlipNumber(projectId: Id, slipNumber: Id | null) {
    return this.server.get(
      'wholeError',
      path`DepartmentLabour/GetDPRSlipRangeByProjectIDSlipNumberForMobile/${projectId}/${slipNumber}`,
    );
  }

  /** Project "0" gives the parties of all projects. */
  getPartyForLabourSlip(projectId: Id) {
    return this.server.get('fails', path`DepartmentLabour/GetPartyForLabourSlip/${projectId}`);
  }

  getLabourCategoryType() {
    return this.server.get('fails', path`DepartmentLabour/GetLabourCategoryType/`);
  }

  getLocationForLabourSlipDetails(projectId: Id) {
    return this.server.get('fails', path`DepartmentLabour/GetLocationForLabourSlipDetails/${projectId}`);
  }

  getUOMForLabourSlipDetails() {
    return this.server.get('fails', path`DepartmentLabour/GetUOMForLabourSlipDetails/`);
  }

  getActivityCategoriesForLabourSlipDetails() {
    return this.server.get('fails', path`DepartmentLabour/GetActivityCategoriesForLabourSlipDetails/`);
  }

  /** Answers 1 where another slip of the project has the number. */
  checkDuplicateSlipNumber(projectId: Id, slipNumber: Id, slipId: Id, companyId: Id) {
    // The four parameters share one type, so the compiler does not notice a swap. Project 7,
    // number 120, slip 5 and company 3 have to end the address as 7/120/5/3.
    return this.server.get(
      'fails',
      path`DepartmentLabour/CheckDuplicateSlipNumByProjectID/${projectId}/${slipNumber}/${slipId}/${companyId}`,
    );
  }

  /**
   * LABOUR_SLIP_UPLOAD names the same endpoint without the closing slash, so a change of address
   * concerns both.
   */
  uploadDocument(document: unknown) {
    return this.server.post('fails', path`DepartmentLabour/UploadLeaveDocument/`, document);
  }

  /** Both saves answer the slip's identifier, or a message. */
  addDLS(slip: LabourSlipRecord) {
    return this.server.post('fails', path`DepartmentLabour/AddDepartmentalLabourSlip/`, slip);
  }

  /**
   * Takes the same record type as addDLS, so the compiler cannot tell a new slip from a saved one.
   * The caller sets DPRSlipIssueID to 0 here.
   */
  updateDLS(slip: LabourSlipRecord) {
    return this.server.post('fails', path`DepartmentLabour/UpdateDepartmentalLabourSlip/`, slip);
  }

  getDLSProjects(companyId: Id, userId: Id) {
    // The page name is the last segment, so the same user can get other projects here than for
    // another page.
    return this.server.get(
      'fails',
      path`Common/GetProjectsByCompanywiseAndPagewiseUserID/${companyId}/${userId}/${LABOUR_SLIP_PAGE}`,
    );
  }

  getDPRManpowerByPartyID(projectId: Id, slipDate: string, partyId: Id) {
    return this.server.get(
      'fails',
      path`DepartmentLabour/GetDPRManpowerByPartyID/${projectId}/${slipDate}/${partyId}`,
    );
  }
}
