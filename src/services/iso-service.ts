/*
 * Sends the requests of a site's quality work and returns the client's result as it comes. Three
 * groups share the one client: check lists with their approval steps, site observations, and
 * non-conformities. A check list is saved first, then moved on by an approval or a disapproval
 * that names its transaction; changing the approver is left to CommonService. The service holds no
 * records itself, so each step gets its identifiers and bodies from the caller.
 */
import { inject, Injectable } from '@angular/core';
import { path, remarksInPath } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';
import { CheckListRecord } from './check-list-records';
import { CommonService } from './common-service';
import { FunctionID, NonConformityRecord, SiteObservationRecord } from './site-records';

/** The places of one project. Observations get no parts. */
export interface ProjectLocationSet {
  /**
   * The tables are told apart by their number alone: activities, sections, floors, parts. Each is
   * optional, so a reader has to cope with one that is absent.
   */
  Table?: { ID: number; ActivityName: string }[];
  Table1?: { ID: number; SectionName: string }[];
  Table2?: { ID: number; FloorName: string }[];
  Table3?: { ID: number; PartName: string }[];
}

/** Where the photos of check lists, observations and non-conformities are uploaded. */
export const QUALITY_UPLOAD = path`ISO/UploadISODocument`;

/** The quality side of a site: check lists and their approvals, observations, non-conformities. */
@Injectable({ providedIn: 'root' })
export class ISOService {
  /**
   * Stays above updateRFIApprover, whose initialiser reads it while the service is being built.
   */
  private readonly common = inject(CommonService);
  private readonly server = inject(ServerClient);

  /**
   * Bound so that the shared method still finds CommonService as its `this` when it is called
   * through this service.
   */
  readonly updateRFIApprover = this.common.changeApprover.bind(this.common);

  // Check lists

  getLocationDetailsForProject(projectId: Id) {
    return this.server.get('fails', path`ISO/GetLocationsForQC/${projectId}`);
  }

  /**
   * The activity may be null by its type, as in getNextApprover and
   * changeApprovalForQualityCheckList, whereas the project is required.
   */
  getParametersForQualityCheckList(projectId: Id, activityId: Id | null) {
    return this.server.get('fails', path`ISO/GetParametersForQualityCheckList/${projectId}/${activityId}`);
  }

  getRFIApprovals(userId: Id) {
    return this.server.get('fails', path`ISO/GetRFIApprovals/${userId}`);
  }

  getQualityCheckListByID(checkListId: Id) {
    return this.server.get('fails', path`ISO/GetQualityCheckListByID/${checkListId}`);
  }

  getCheckLists(projectId: Id, userId: Id) {
    return this.server.get('fails', path`ISO/GetQualityCheckList/${projectId}/${userId}`);
  }

  /**
   * Check lists ask an endpoint of their own for the next approver, because the activity is sent
   * along with project, entity and user.
   */
  getNextApprover(projectId: Id, entityId: Id, userId: Id, activityId: Id | null) {
    return this.server.get(
      'fails',
      path`ISO/GetNextApprover/${projectId}/${entityId}/${userId}/${activityId}`,
    );
  }

  /** Answers the new check list's identifier. */
  addQualityCheckList(checkList: CheckListRecord) {
    return this.server.post('fails', path`ISO/AddQualityCheckList/`, checkList);
  }

  /** Answers true. */
  updateQualityCheckList(checkList: CheckListRecord) {
    return this.server.post('fails', path`ISO/UpdateQualityCheckList/`, checkList);
  }

  /**
   * Seven identifiers and the remarks go into the address by position; only the details are posted
   * as the body. Several neighbours share the type Id, so a swapped pair compiles and reaches the
   * server in the wrong place.
   */
  changeApprovalForQualityCheckList(
    transactionId: Id,
    projectId: Id,
    entityId: Id,
    approvalStatusId: number,
    remarks: string | null,
    actionedUserId: Id,
    nextApproverUserId: Id,
    activityId: Id | null,
    details: Pick<CheckListRecord, 'CheckListDetails'>,
  ) {
    // The remarks stand in the middle of the path, where a slash or an empty text could shift the
    // segments behind them, hence remarksInPath. With transaction 5, project 7, entity 2 and
    // status 3 the address runs 5/7/2/3, then the remarks, then both users and the activity.
    return this.server.post(
      'fails',
      path`ISO/ChangeApprovalForQualityCheckList/${transactionId}/${projectId}/${entityId}/${approvalStatusId}/${remarksInPath(remarks)}/${actionedUserId}/${nextApproverUserId}/${activityId}`,
      details,
    );
  }

  /**
   * Unlike the approval, this posts the whole check list and names its values in a query. There
   * the remarks cannot push another value out of place, so they go in without remarksInPath.
   */
  disApproveTransaction(
    transactionId: Id,
    entityId: Id,
    remarks: string | null,
    actionedBy: Id,
    checkList: CheckListRecord,
  ) {
    return this.server.post(
      'fails',
      path`ISO/DisApproveTransaction?ID=${transactionId}&EntityID=${entityId}&DisApprovalRemarks=${remarks}&ActionedBy=${actionedBy}`,
      checkList,
    );
  }

  /**
   * Remarks are fetched for one parameter of one check list, so a form with several parameters
   * needs a call for each.
   */
  getDisApproveRemarks(qualityCheckListId: Id, parameterId: Id) {
    return this.server.get('fails', path`ISO/GetDisApproveRemarks/${qualityCheckListId}/${parameterId}`);
  }

  /**
   * getSiteObservationProjects and getNonConformityProjects ask the same endpoint with other page
   * names. The lists may differ for one user, so one cannot stand in for another.
   */
  getQCProjects(companyId: Id, userId: Id) {
    return this.server.get(
      'fails',
      path`Common/GetProjectsByCompanywiseAndPagewiseUserID/${companyId}/${userId}/ManageQualityCheckList.aspx`,
    );
  }

  // Observations

  getObservationTypes() {
    // This and getDataForSiteObservation use addresses under Safety, while the observations
    // themselves are read and saved under Quality.
    return this.server.get('errorBody', path`Safety/SiteObservation/GetObservationTypes/`);
  }

  getDataForSiteObservation(projectId: Id, functionId: FunctionID) {
    return this.server.get(
      'errorBody',
      path`Safety/SiteObservation/GetDataForSiteObservation/${projectId}/${functionId}`,
    );
  }

  getSiteObservation(projectId: Id) {
    return this.server.get('errorBody', path`Quality/SiteObservation/GetSiteObservation/${projectId}`);
  }

  getSiteObservationByID(siteObservationId: Id) {
    return this.server.get(
      'errorBody',
      path`Quality/SiteObservation/GetSiteObservationByID/${siteObservationId}`,
    );
  }

  /** Answers the new observation's identifier. */
  addSiteObservation(observation: SiteObservationRecord) {
    return this.server.post('errorBody', path`Quality/SiteObservation/InsertSiteObservation`, observation);
  }

  /** Answers the observation's own identifier. */
  updateSiteObservation(observation: SiteObservationRecord) {
    return this.server.post('errorBody', path`Quality/SiteObservation/UpdateSiteObservation`, observation);
  }

  /**
   * Both dates are plain strings that go in as given, start first. Swapping them compiles.
   */
  getSiteObservationQuality(fromDate: string, toDate: string, projectId: Id | null, functionId: FunctionID) {
    return this.server.get(
      'errorBody',
      path`Quality/SiteObservation/GetSiteObservationQCReports/${fromDate}/${toDate}/${projectId}/${functionId}`,
    );
  }

  /** Takes the identifiers joined by commas. */
  GetSiteObservationQCReportDocumentForQuality(siteObservationIds: string) {
    // Identifiers 12 and 15 are passed as the single text "12,15", which fills one place in the
    // address.
    return this.server.get(
      'errorBody',
      path`Quality/SiteObservation/GetSiteObservationQCReportDocumentForQuality/${siteObservationIds}`,
    );
  }

  getSiteObservationProjects(companyId: Id, userId: Id) {
    return this.server.get(
      'errorBody',
      path`Common/GetProjectsByCompanywiseAndPagewiseUserID/${companyId}/${userId}/ManageSiteObservation.aspx`,
    );
  }

  // Non-conformities

  getNonConformityQuality(userId: Id, projectId: Id, functionId: FunctionID) {
    // The user comes before the project here, the reverse of getCheckLists. Both are of type Id,
    // so copying the order from there would go unnoticed.
    return this.server.get(
      'errorBody',
      path`Quality/NonConformity/GetObservationNCRForQuality/${userId}/${projectId}/${functionId}`,
    );
  }

  getNonConformityQualityDetailsByID(nonConformityId: Id) {
    return this.server.get(
      'errorBody',
      path`Quality/NonConformity/GetNCRDetailsForQualityByID/${nonConformityId}`,
    );
  }

  addObservationNCRQuality(nonConformity: NonConformityRecord) {
    return this.server.post('errorBody', path`Quality/NonConformity/AddObservationNCRQuality`, nonConformity);
  }

  /** Answers the non-conformity's own identifier. */
  updateObservationNCRQuality(nonConformity: NonConformityRecord) {
    return this.server.post(
      'errorBody',
      path`Quality/NonConformity/UpdateObservationNCRQuality`,
      nonConformity,
    );
  }

  /** Serves the safety side, too. */
  getRootCausesForNCR(functionId: FunctionID) {
    // Passes 'fails' to the client where the other non-conformity calls pass 'errorBody', so do
    // not assume that callers can treat a failure alike.
    return this.server.get('fails', path`ISO/GetRootCausesForNCR/${functionId}`);
  }

  getNonConformityProjects(companyId: Id, userId: Id) {
    return this.server.get(
      'errorBody',
      path`Common/GetProjectsByCompanywiseAndPagewiseUserID/${companyId}/${userId}/ManageObservationQualityNCR.aspx`,
    );
  }
}
