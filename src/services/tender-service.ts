/*
 * Describes and transports projects that are still to be bid for. One request brings the option
 * lists for the form, others bring the projects, and the filled form goes back as an
 * `UpcomingProjectModel`. Rows and model share their fields but differ in what some names hold, so
 * a fetched row has to be converted before it is posted. The service itself keeps nothing.
 */
import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';
import { DocumentDetail } from './bd-service';

export interface City {
  ID: Id;
  CityName: string | null;
  StateID: Id | null;
}

/**
 * The lists are told apart only by their numbered names, so a mix-up shows in the field names
 * inside: `Table1` has `StateName`, `Table5` has `ClientName`.
 */
export interface UpcomingProjectMasterData {
  Table: City[];
  Table1: { ID: Id; StateName: string }[];
  /** Project types. */
  Table2: { ID: Id; UserTypeName: string }[];
  Table3: { ID: Id; ContractTypeName: string }[];
  Table4: { ID: Id; Remarks: string }[];
  Table5: { ID: Id; ClientName: string }[];
}

interface UpcomingProjectFields {
  ID: Id;
  ProjectName: string | null;
  ClientID: Id | null;
  ProjectLocation: string | null;
  StateID: Id | null;
  CityID: Id | null;
  CityName: string | null;
  ContactPerson: string | null;
  ContactNumber: string | number | null;
  ProjectTypeID: Id | null;
  ProjectDescription: string | null;
  TentativeStartDate: string | null;
  ProjectSize: string | number | null;
  ProjectCost: string | number | null;
  TentativeBidDate: string | null;
  ContractTypeID: Id | null;
  WithMaterial: number | null;
  WithServices: number | null;
  ProjectRemarkID: Id | null;
  /** 1 where the company is interested, else 0. */
  ProjectStatusID: number | null;
  TenderReceived: number | null;
  SubmissionBidDate: string | null;
}

export interface UpcomingProjectRow extends UpcomingProjectFields {
  ClientName: string | null;
}

/**
 * `ClientName` is a text in a row but an identifier here: with `ClientID` 14, `ClientName` is 14
 * as well. Copying a row over unchanged would post the text.
 */
export interface UpcomingProjectModel extends UpcomingProjectFields {
  /** The client's identifier once more. */
  ClientName: Id;
  StateName: string | null;
  /** The remark's identifier once more. */
  ProjectRemarks: Id;
  UserID: number;
  /**
   * `Rowstate` has a small s here, unlike `RowState` in the vendor and indent types, so document
   * rows cannot be shared between them.
   */
  DocumentDetails: (DocumentDetail & { UPIID: Id; Rowstate: number; UserID: number })[];
}

/** Takes the documents of leads, too. */
export const TENDER_UPLOAD = path`Tender/UploadUpcomingProjectInfoDocument`;

/** Projects that the company may bid for. */
@Injectable({ providedIn: 'root' })
export class TenderService {
  private readonly server = inject(ServerClient);

  getUpcomingProjectInfo() {
    return this.server.get('wholeError', path`Tender/GetUpcomingProjectInfo/`);
  }

  getUpcomingProjectByID(upcomingProjectId: Id) {
    return this.server.get('wholeError', path`Tender/GetUpcomingProjectByID/${upcomingProjectId}`);
  }

  getDataForUpcomingProjectInfo() {
    return this.server.get('wholeError', path`Tender/GetDataForUpcomingProjectInfo/`);
  }

  /**
   * Insert and update take the same model, and its `ID` is not examined here; the choice is the
   * caller's.
   */
  insertUpcomingProjectInfoMaster(model: UpcomingProjectModel) {
    return this.server.post('wholeError', path`Tender/InsertUpcomingProjectInfo/`, model);
  }

  updateUpcomingProjectInfoMaster(model: UpcomingProjectModel) {
    return this.server.post('wholeError', path`Tender/UpdateUpcomingProjectInfoMaster/`, model);
  }
}
