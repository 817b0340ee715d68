/*
 * Holds a company's observations and the non-conformities that grow out of them, with the rules
 * for numbering, raising and closing. record stores an observation and passes it to raiseIfDue,
 * which raises a non-conformity for the NCR type or refreshes the one raised before. The two stay
 * linked by object reference, so an observation must be changed in place and not replaced.
 * Observations name employees and non-conformities name users; raiseIfDue translates between them.
 */
import { books } from '../../model/calls';
import { serverTime } from '../../model/clock';
import type { Company } from '../../model/company';
import { CHANGED, DELETED, withId } from '../../model/rows';
import { activities, floors, sections } from '../requisition-slips/look-ups';

export const SAFETY = 3;
export const QUALITY = 2;
/**
 * The same number as QUALITY but of another field: this one is compared with ObservationTypeID,
 * that one with FunctionID.
 */
export const RAISES_NC = 2;

export const observationTypes = [
  { ID: 1, Name: 'Good Practise' },
  { ID: RAISES_NC, Name: 'NCR' },
  { ID: 4, Name: 'Improvement Opportunity' },
];

export interface Document {
  ID: number;
  DocumentName: string | null;
  FileName: string | null;
  FileContentType: string | null;
  FilePath: string | null;
  CreatedBy: number;
}

export interface PostedDocument extends Omit<Document, 'ID' | 'CreatedBy'> {
  ID?: number | string | null;
  RowState: number;
  UserID: number;
}

/** An observation under the names by which it is posted. It names employees. */
export interface Observation {
  ID: number;
  FunctionID: number;
  ProjectID: number;
  AuditDate: string;
  ActivityID: number;
  ProjectSectionID: number;
  FloorID: number;
  ObservationTypeID: number;
  ResponsiblePersonID1: number | null;
  ResponsiblePersonID2?: number | null;
  Observation: string;
  SafetyTypeID?: number | null;
  NCRTypeID?: number | null;
  ActionDuration: number;
  ActionTaken: string | null;
  MaterialCost?: number | string | null;
  LabourCost?: number | string | null;
  ReworkCost?: number | string | null;
  ClosedRemarks?: string | null;
  creator: number;
  modified: string;
  documents: Document[];
}

/** A non-conformity names users. It comes from an observation or from a parameter of a check list. */
export interface NonConformity {
  ID: number;
  FunctionID: number;
  ProjectID: number;
  AuditDate: string;
  observation?: Observation;
  point?: {
    routine: number;
    CheckListID: number;
    CheckListFor: string;
    ParameterID: number;
    ParameterName: string;
  };
  creator: number;
  /**
   * User numbers in the order first, second. An entry is undefined when no employee was found, so
   * the places do not shift.
   */
  responsible: (number | undefined)[];
  /**
   * 'OverDue' is not among these, as it is worked out from raised and hours whenever the
   * dashboards ask.
   */
  state: 'Open' | 'InProcess' | 'Close';
  raised: string;
  hours: number;
  closed?: string;
  findings: {
    DescriptionOfNonConfirmity: string | null;
    RCNID?: number;
    RootCauseOfNonConfirmity?: string;
    CorrectiveActions?: string | null;
    CorrectiveActionsTaken?: string;
  };
  identified: Document[];
  resolved: Document[];
  trail: {
    ID: number;
    UserID: number;
    ResponseDate: string;
    NCRStatusID?: number;
    ResponseDescription?: string;
  }[];
}

/** The observations and non-conformities of both sides. */
export class SiteBook {
  readonly observations: Observation[] = [];
  readonly nonConformities: NonConformity[] = [];
  private lastRow = 9000;

  constructor(private readonly company: Company) {}

  /** A number for a document or an entry of a trail. */
  nextId = () => ++this.lastRow;

  record(entered: Omit<Observation, 'ID' | 'modified'>): Observation {
    // Observations are added here and not taken out, so the length gives a fresh number: the first
    // is 7001, the third 7003.
    const observation = { ...entered, ID: 7001 + this.observations.length, modified: serverTime() };
    this.observations.push(observation);
    this.raiseIfDue(observation);
    return observation;
  }

  raiseIfDue(observation: Observation): void {
    // An observation whose type is later changed away from NCR ends here too, and a non-conformity
    // raised earlier stays as it is.
    if (observation.ObservationTypeID !== RAISES_NC) return;
    const { FunctionID, ProjectID, AuditDate, creator, ResponsiblePersonID1, ResponsiblePersonID2 } =
      observation;
    const found = {
      FunctionID,
      ProjectID,
      AuditDate,
      observation,
      creator,
      responsible: [ResponsiblePersonID1, ResponsiblePersonID2].map(
        (id) => this.company.employee(id)?.user.UserID,
      ),
      hours: observation.ActionDuration,
      findings: {
        DescriptionOfNonConfirmity: observation.Observation,
        CorrectiveActions: observation.ActionTaken,
      },
    };
    this.raise(found, this.ncOf(observation));
  }

  /** Where one was raised before, it takes the people and the hours that were chosen since, until it is closed. */
  raise(
    found: Omit<NonConformity, 'ID' | 'state' | 'raised' | 'identified' | 'resolved' | 'trail'>,
    before?: NonConformity,
  ): void {
    if (before) {
      // Findings are left alone, since they may have been edited on the non-conformity itself.
      if (!before.closed) Object.assign(before, { responsible: found.responsible, hours: found.hours });
      return;
    }
    // identified starts as the very array of the observation. The two part later, because updates
    // on either side put in a new array and do not alter the old one.
    this.nonConformities.push({
      ...found,
      ID: 8001 + this.nonConformities.length,
      state: 'Open',
      raised: serverTime(),
      identified: found.observation?.documents ?? [],
      resolved: [],
      trail: [],
    });
  }

  close(nc: NonConformity | undefined): void {
    if (nc) Object.assign(nc, { state: 'Close', closed: serverTime() });
  }

  ncOf = (observation: Observation) => this.nonConformities.find((nc) => nc.observation === observation);

  /** What is stored of posted documents: all that are not deleted. */
  keep(posted: PostedDocument[]): Document[] {
    // A row keeps its number only if it is CHANGED and the number is usable: '9004' stays 9004,
    // while null gives 0 and so a fresh one. Other rows get a fresh number even if they bring one.
    return posted
      .filter(({ RowState }) => RowState !== DELETED)
      .map((row) => ({
        ...row,
        ID: (row.RowState === CHANGED && Number(row.ID)) || this.nextId(),
        CreatedBy: row.UserID,
      }));
  }
}

export const siteBook = books((company) => new SiteBook(company));

/**
 * A function other than SAFETY counts as Q: observation 7001 of safety is SO/S/7001,
 * non-conformity 8001 of quality is NC/Q/8001.
 */
export const codeOf = (kind: 'SO' | 'NC', { FunctionID, ID }: { FunctionID: number; ID: number }) =>
  `${kind}/${FunctionID === SAFETY ? 'S' : 'Q'}/${ID}`;

export const placeOf = (observation: Observation | undefined) => ({
  ActivityName: withId(activities, observation?.ActivityID)?.ActivityName ?? null,
  SectionName: withId(sections, observation?.ProjectSectionID)?.SectionName ?? null,
  FloorName: withId(floors, observation?.FloorID)?.FloorName ?? null,
});

export const typeName = (id: number) => withId(observationTypes, id)?.Name ?? null;
