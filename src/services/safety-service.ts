import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Flag, Id } from '../core/records';
import { ServerClient } from '../core/server-client';
import { DocumentDetail, FunctionID, NonConformityRecord, SiteObservationRecord } from './site-records';

/** A routine check list in the list of its project. */
export interface RoutineChecklistRow {
  ID: number;
  RoutineCheckListCode: string | null;
  ProjectID: number;
  AuditDate: string | null;
  CheckListID: number;
  CheckListFor: string | null;
  Remarks: string | null;
  RaisedNCRCount: number | null;
  CloseNCRCount: number | null;
}

/** What a parameter keeps on its way back. Its flags hold the text "false" until it is answered. */
interface AnsweredParameter {
  ID?: number | null;
  RoutineCheckListHeaderID?: number | null;
  ParameterID: number;
  ParameterName: string | null;
  IsYes: Flag | null;
  IsNo: Flag | null;
  IsNotApplicable: Flag | null;
  ObservationTypeID?: number | null;
  ConcernPersonID?: number | null;
  NCDuration?: number | string | null;
  Remarks?: string | null;
}

/** One point of a routine check list, new or stored. */
export interface RoutineChecklistParameter extends AnsweredParameter {
  ParameterType?: string | null;
  /** The concern person of a stored one. */
  EmployeeName?: string | null;
}

/** A photo of one parameter, as it is read and posted. */
export interface RoutineDocumentDetail extends DocumentDetail {
  RoutineCheckListHeaderID: number;
  NCRDocumentID: number;
  ParameterID: number;
  ParameterName: string | null;
}

export interface RoutineChecklistRecord {
  ID: number;
  RoutineCheckListCode: string | null;
  AuditDate: string | null;
  ProjectID: number | null;
  LocationID: 0;
  FunctionID: FunctionID;
  CheckListID: number | null;
  CheckListFor: string | null | undefined;
  DocumentName?: string | null;
  DocumentContentType?: string | null;
  DocumentPath?: string | null;
  Remarks: string | null;
  CompanyID: 1;
  StateID: 0;
  UserID: number;
  CheckListDetails: (AnsweredParameter & {
    ConcernPerson?: string | null;
    IsAdditional: null;
    CompanyID: 1;
    StateID: 0;
    RowState: number;
    UserID: number;
  })[];
  DocumentDetails: RoutineDocumentDetail[];
}

/** Where the photos of observations and non-conformities are uploaded. */
export const SAFETY_UPLOAD = path`Safety/SiteObservation/UploadSiteObservationDocument`;

/** The safety side of a site: observations, non-conformities and routine check lists. */
@Injectable({ providedIn: 'root' })
export class SafetyService {
  private readonly server = inject(ServerClient);

  // Observations

  getDataForSiteObservation(projectId: Id, functionId: FunctionID) {
    return this.server.get(
      'errorBody',
      path`Safety/SiteObservation/GetDataForSiteObservation/${projectId}/${functionId}`,
    );
  }

  getObservationTypes() {
    return this.server.get('errorBody', path`Safety/SiteObservation/GetObservationTypes/`);
  }

  /** Answers the new observation's identifier. */
  addSiteObservation(record: SiteObservationRecord) {
    return this.server.post('errorBody', path`Safety/SiteObservation/AddSiteObservation`, record);
  }

  /** Answers the observation's own identifier. */
  updateSiteObservation(record: SiteObservationRecord) {
    return this.server.post('errorBody', path`Safety/SiteObservation/UpdateSiteObservation`, record);
  }

  getSiteObservation(projectId: Id) {
    return this.server.get('errorBody', path`Safety/SiteObservation/GetSiteObservation/${projectId}`);
  }

  getSiteObservationByID(siteObservationId: Id) {
    return this.server.get(
      'errorBody',
      path`Safety/SiteObservation/GetSiteObservationByID/${siteObservationId}`,
    );
  }

  getSiteObservationProjects(companyId: Id, userId: Id) {
    return this.server.get(
      'errorBody',
      path`Common/GetProjectsByCompanywiseAndPagewiseUserID/${companyId}/${userId}/ManageSiteObservation.aspx`,
    );
  }

  // Non-conformities

  getNonConformitySafety(userId: Id, projectId: Id, functionId: FunctionID) {
    return this.server.get(
      'errorBody',
      path`Safety/NonConformity/GetSiteObservationNCRForSafety/${userId}/${projectId}/${functionId}`,
    );
  }

  getNonConformityDetailsByID(ncId: Id) {
    return this.server.get('errorBody', path`Safety/NonConformity/GetNCRDetailsForSafetyByID/${ncId}`);
  }

  addObservationNCR(record: NonConformityRecord) {
    return this.server.post('errorBody', path`Safety/NonConformity/AddObservationNCR`, record);
  }

  /** Answers the non-conformity's own identifier. */
  updateObservationNCR(record: NonConformityRecord) {
    return this.server.post('errorBody', path`Safety/NonConformity/UpdateObservationNCR`, record);
  }

  getNonConformityProjects(companyId: Id, userId: Id) {
    return this.server.get(
      'errorBody',
      path`Common/GetProjectsByCompanyWiseAndPagewiseUserID/${companyId}/${userId}/ManageObservationSafetyNCR.aspx`,
    );
  }

  // Routine check lists

  getRoutineCheckList(projectId: Id) {
    return this.server.get('errorBody', path`Safety/RoutineCheckList/GetRoutineCheckList/${projectId}`);
  }

  getRoutineCheckListByID(checkListId: Id) {
    return this.server.get('errorBody', path`Safety/RoutineCheckList/GetRoutineCheckListByID/${checkListId}`);
  }

  getEmployeesForRoutineCheckList(projectId: Id) {
    return this.server.get(
      'fails',
      path`Safety/RoutineCheckList/GetEmployeesForRoutineChecklist/${projectId}`,
    );
  }

  getCheckListForRoutineCheckList(projectId: Id) {
    return this.server.get(
      'errorBody',
      path`Safety/RoutineCheckList/GetCheckListForRoutineCheckList/${projectId}`,
    );
  }

  getParametersForRoutineCheckList(checkListId: Id, projectId: Id) {
    return this.server.get(
      'errorBody',
      path`Safety/RoutineCheckList/GetParametersForRoutineCheckList/${checkListId}/${projectId}`,
    );
  }

  /** Answers the new check list's identifier. */
  insertRoutineChecklist(record: RoutineChecklistRecord) {
    return this.server.post('errorBody', path`Safety/RoutineCheckList/InsertRoutineChecklist/`, record);
  }

  updateRoutineChecklist(record: RoutineChecklistRecord) {
    return this.server.post('errorBody', path`Safety/RoutineCheckList/UpdateRoutineChecklist/`, record);
  }

  getRoutineChecklistProjects(companyId: Id, userId: Id) {
    return this.server.get(
      'errorBody',
      path`Common/GetProjectsByCompanywiseAndPagewiseUserID/${companyId}/${userId}/ManageRoutineCheckList.aspx`,
    );
  }
}
