/*
 * Describes the records of leads, planned activities and client companies, and sends each request
 * through `ServerClient` to a route under `BD/`. Reads take at most one identifier, while writes
 * post a whole model. The service keeps no data and names no reply type, so matching a reply with
 * a row type, and judging a write with `isSaved`, is up to the caller. Rows and posted models
 * differ in shape, so a row has to be converted before it can be sent back.
 */
import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';

/** A photographed document of a lead, an upcoming project or a vendor. */
export interface DocumentDetail {
  ID: Id;
  DocumentName: string | null;
  FileName: string | null;
  FileContentType: string | null;
  FilePath: string | null;
}

/**
 * Shared by the row that is read and the model that is posted: a field added here becomes required
 * in both.
 */
interface LeadProfileFields {
  ID: Id;
  LeadCode: string | null;
  Name: string | null;
  Designation: string | null;
  SectorID: Id | null;
  LeadTypeID: Id | null;
  ClientCompanyID: Id | null;
  CompanyAddress: string | null;
  ReferredBy: string | null;
  SourceID: Id | null;
}

/**
 * Holds contact number, email and head as single texts, where `LeadProfileModel` takes a list of
 * records for each.
 */
export interface LeadProfileRow extends LeadProfileFields {
  ClientCompanyName: string | null;
  LeadTypeName: string | null;
  SectorName: string | null;
  ContactNo: string | null;
  Email: string | null;
  HeadName: string | null;
}

/**
 * The table names say nothing of their content, so the position counts: sectors, lead types,
 * clients, sources. Mixing two of them up shows only in the differently named text field.
 */
export interface LeadMasterData {
  Table: { ID: Id; SectorName: string }[];
  Table1: { ID: Id; LeadTypeName: string }[];
  Table2: { ID: Id; ClientName: string }[];
  Table3: { ID: Id; SourceName: string }[];
}

/**
 * Numbered independently of `LeadMasterData`: `Table1` holds contact numbers here and lead types
 * there. A plain `Table` is not declared.
 */
export interface LeadDetails {
  Table1: { ContactNo: string | null }[];
  Table2: { Email: string | null }[];
  Table3: { HeadName: string | null }[];
  Table4: DocumentDetail[];
}

/**
 * Adds the keys of a lead's child record to the given fields: `OfLead<{ Email: string | null }>`
 * has `Email`, `ID`, `LeadProfileID` and `UserID`.
 */
type OfLead<Fields> = Fields & { ID: Id; LeadProfileID: Id; UserID: number };

export interface LeadProfileModel extends LeadProfileFields {
  UserID: number;
  ContactNoDetails: OfLead<{ ContactNo: string | null }>[];
  EmailDetails: OfLead<{ Email: string | null }>[];
  ClientCompanyHeadDetails: OfLead<{ HeadName: string | null }>[];
  /**
   * Unlike the three lists above, each document also has to carry a `Rowstate`.
   */
  DocumentDetails: OfLead<DocumentDetail & { Rowstate: number }>[];
}

/** What really happened at a planned activity. */
export interface Actuals {
  ActualDate: string | null;
  ActualFromTime: string | null;
  ActualToTime: string | null;
  ActivityTypeID: Id | null;
  InformationShared: string | null;
  InformationCollected: string | null;
  LeadStatusID: Id | null;
  DueDate: string | null;
  Remarks: string | null;
}

/**
 * Joins the plan and its outcome in one record; the inherited `ActualFromTime` and `ActualToTime`
 * stand beside the planned `FromTime` and `ToTime`.
 */
export interface LeadPlanningEntry extends Actuals {
  ID: Id;
  LeadID: Id | null;
  /** The activity's title. */
  LeadName: string | null;
  LeadProfileName: string | null;
  Designation: string | null;
  ClientCompanyName: string | null;
  ContactNo: string | null;
  Email: string | null;
  FromTime: string | null;
  ToTime: string | null;
  ReminderRequired: unknown;
  /** Users' identifiers, joined by commas. */
  AssginToIDs: string | null;
  AssignedTo: string | null;
  UserColor: string | null;
  /** The day key of `FromTime`, added on the phone. */
  EventDate?: string;
}

export interface LeadPlanningAssignment {
  /**
   * The literal type admits no other number, so an existing assignment's identifier cannot be
   * passed here.
   */
  ID: 0;
  /** The entry's `LeadID`, not its `ID`. */
  LeadPlanningID: Id | null;
  AssginTOID: string;
  UserID: number;
}

/**
 * An entry does not fit this type as it is: the planned times are called `StartTime` and `EndTime`
 * here, and the assigned users form a list of records.
 */
export interface LeadPlanningUpdate extends Actuals {
  ID: Id;
  LeadID: Id | null;
  Description: string | null;
  ReminderRequired: unknown;
  StartTime: string | null;
  EndTime: string | null;
  /**
   * Accepts undefined, which is what reading an entry's optional `EventDate` can give; null is not
   * accepted.
   */
  PlanningDate: string | undefined;
  UserID: number;
  /**
   * Replaces the comma-joined text of an entry: "7,12" becomes two records, with `AssginTOID` "7"
   * and "12".
   */
  assginmentDetails: LeadPlanningAssignment[];
}

export interface ClientTypeRow {
  ID: Id;
  ClientTypeName: string | null;
}

export interface ClientCompanyRow {
  ID: Id;
  ClientName: string | null;
  ClientTypeID: Id | null;
  ClientTypeName: string | null;
}

export interface CompanyMasterModel {
  ID: Id;
  /**
   * Called `ClientName` in `ClientCompanyRow`, so copying a row by spreading it would leave this
   * field unset.
   */
  CompanyName: string | null;
  ClientTypeID: Id | null;
  CompanyLocation: string | null;
  ContactPerson: string | null;
  ContactNumber: string | null;
  CompanyEmail: string | null;
  UserID: number;
}

/** The writes of business development and tenders have succeeded on true alone: not on 1, nor on "true". */
export const isSaved = (reply: unknown) => reply === true;

/** Business development: leads, their planned activities, and client companies. */
@Injectable({ providedIn: 'root' })
export class BDService {
  private readonly server = inject(ServerClient);

  getBDLeadProfileForMobile() {
    return this.server.get('wholeError', path`BD/GetBDLeadProfileForMobile/`);
  }

  getDataForBD() {
    return this.server.get('wholeError', path`BD/GetDataForBD/`);
  }

  getLeadProfileByID(leadProfileId: Id) {
    return this.server.get('wholeError', path`BD/GetLeadProfileByID/${leadProfileId}`);
  }

  /**
   * Returns the reply unjudged; a caller that skips `isSaved` would take a reply of false for
   * success.
   */
  insertLeadProfile(model: LeadProfileModel) {
    return this.server.post('wholeError', path`BD/InsertLeadProfile/`, model);
  }

  updateLeadProfile(model: LeadProfileModel) {
    return this.server.post('wholeError', path`BD/UpdateLeadProfile/`, model);
  }

  getLeadProfilePlanning(userId: number) {
    return this.server.get('wholeError', path`BD/GetLeadProfilePlanningByUserID/${userId}`);
  }

  getLeadProfilePlanningByID(planningId: Id) {
    return this.server.get('wholeError', path`BD/GetLeadProfilePlanningByID/${planningId}`);
  }

  updateLeadPlanning(model: LeadPlanningUpdate) {
    return this.server.post('wholeError', path`BD/UpdateLeadPlanning/`, model);
  }

  getClientTypes() {
    return this.server.get('wholeError', path`BD/GetClientTypes/`);
  }

  insertLeadCompanyMaster(model: CompanyMasterModel) {
    return this.server.post('wholeError', path`BD/InsertLeadCompanyMaster/`, model);
  }

  updateLeadCompanyMaster(model: CompanyMasterModel) {
    return this.server.post('wholeError', path`BD/UpdateLeadCompanyMaster/`, model);
  }

  getClientMaster() {
    return this.server.get('wholeError', path`BD/GetClientMaster/`);
  }
}
