/*
 * Keeps the quality check lists of a company, each with its posted header, points and photos next
 * to the transaction that carries its approval. A new list is drafted with the approvals first and
 * then filled by the same save that later updates use. What approvers answer replaces stored
 * points by their ID, and disapprovals also leave objections behind. The other methods turn this
 * state into reply rows, which share one private row for the header.
 */
import type { Transaction } from '../../model/approvals';
import { books } from '../../model/calls';
import { serverTime } from '../../model/clock';
import type { Company } from '../../model/company';
import { fullName } from '../../model/people';
import { ADDED, DELETED, withId } from '../../model/rows';
import { floors, sections } from '../requisition-slips/look-ups';
import { activityOf, parts } from './look-ups';

export const FAMILY = 'RFI Approvals';

type Flag = boolean | string;

export interface PostedPoint {
  /**
   * Numbers the stored row; 0 marks a point that save has yet to add.
   */
  ID: number;
  CheckListPointID: number;
  CheckListPointTypeID: number | null;
  PointName: string;
  PointTypeName: string;
  Date: string | null;
  IsYes: Flag;
  IsNo: Flag;
  IsNotApplicable: Flag;
  Remarks: string | null;
  ApproverRemarks?: string;
  DocumentPath1?: string | null;
  DocumentPath2?: string | null;
}

interface Photo {
  ID: number;
  ParameterID: number;
  ParameterName: string;
  DocumentName: string;
  FileName: string;
  FileContentType: string;
  FilePath: string;
}

interface Header {
  ProjectID: number;
  ActivityID: number;
  BlockID: number;
  FloorID: number;
  PourID: number;
  FromDate: string;
  ToDate: string;
  Element: string | null;
  DrawingNo: string | null;
  Coverage: string | null;
  Remarks: string | null;
  IsDuplicateAllow: boolean | null;
  StateID: number;
  UserID: number;
}

export interface PostedCheckList extends Header {
  CheckListDetails: PostedPoint[];
  DocumentDetails: (Photo & { RowState: number })[];
}

/** What the company keeps of one check list, beside its transaction. */
export class CheckList {
  points: PostedPoint[] = [];
  photos: Photo[] = [];
  readonly objections: (PostedPoint & { UserName: string })[] = [];
  /**
   * Counts the points and photos numbered so far, and never goes down, so the ID of a deleted
   * photo is not given out again.
   */
  private rows = 0;

  constructor(
    private readonly company: Company,
    readonly ID: number,
    readonly transaction: Transaction,
    private header: Header,
  ) {}

  /** Rows that are posted as new are added, also when the same have come before. */
  save({ CheckListDetails, DocumentDetails, ...header }: PostedCheckList): this {
    // The header is replaced as a whole, so a field left out of a later post is gone, not kept
    // from before.
    this.header = header;
    this.answer(CheckListDetails);
    // New points get their ID here: the first row of list 701 becomes 70101. Points already stored
    // were dealt with by answer and are filtered out.
    this.points.push(
      ...CheckListDetails.filter(({ ID }) => !ID).map((point) => ({ ...point, ID: this.nextRow() })),
    );
    // RowState decides what happens to a photo, and a row in some other state changes nothing. An
    // added photo gets a fresh ID in place of the posted one.
    for (const { RowState, ...photo } of DocumentDetails) {
      if (RowState === ADDED) this.photos.push({ ...photo, ID: this.nextRow() });
      if (RowState === DELETED) this.photos = this.photos.filter(({ ID }) => ID !== photo.ID);
    }
    return this;
  }

  /** Takes over what is said of the stored points. */
  answer(posted: PostedPoint[]) {
    // A posted point takes the place of the stored one entirely, not field by field, so it has to
    // carry its names and remarks too. Stored points that were not posted stay, and posted ones
    // with an unknown ID are passed over.
    this.points = this.points.map((point) => withId(posted, point.ID) ?? point);
  }

  disapprove(userId: string | number, posted: PostedPoint[]): 1 | string {
    // The approvals decide first. Any reply but 1 goes straight back, before points or objections
    // are touched.
    const reply = this.company.approvals.disapprove(this.transaction.ProgramRowID, userId, 'null');
    if (reply !== 1) return reply;
    const UserName = this.company.nameOf(userId)!;
    this.answer(posted);
    // Only points at NO become objections, each with the name of who disapproved. They add up over
    // several rounds, and saving the list again does not clear them.
    this.objections.push(
      ...posted.filter(({ IsNo }) => isSet(IsNo)).map((point) => ({ ...point, UserName })),
    );
    return 1;
  }

  /**
   * Table holds the single header row, Table1 the points and Table2 the photos; the last two refer
   * back to the list by its ID. Flags leave as real booleans, however they were posted.
   */
  dataSet() {
    return {
      Table: [this.row()],
      Table1: this.points.map((point) => ({
        ID: point.ID,
        QualityCheckListID: this.ID,
        ParameterID: point.CheckListPointID,
        ParameterName: point.PointName,
        ParameterTypeID: point.CheckListPointTypeID,
        ParameterType: point.PointTypeName,
        IsYes: isSet(point.IsYes),
        IsNo: isSet(point.IsNo),
        IsNotApplicable: isSet(point.IsNotApplicable),
        Remarks: point.Remarks,
        Date: point.Date && stored(point.Date),
        CreatedDate: this.transaction.TransactionDate,
      })),
      Table2: this.photos.map((photo) => ({ ...photo, QualityCheckListHeaderID: this.ID })),
    };
  }

  registerRow() {
    const { approvals } = this.company;
    const status = approvals.status(this.transaction);
    // A disapproved list counts as a draft only once its header has been saved with StateID 1.
    // With StateID 2 it is neither draft nor approved, and so shows as 'Pending'.
    const isDraft = status === 'Draft' || (status === 'DisApproved' && this.header.StateID === 1);
    const awaited = this.company.person(this.transaction.turn)?.user;
    return {
      ...this.row(),
      BlockName: this.sectionName(),
      DrawingNo: this.header.DrawingNo,
      remarks: this.header.Remarks,
      UserName: fullName(approvals.creator(this.transaction)!.user),
      ApprovalStatus: isDraft ? 'Draft' : status === 'Approved' ? 'Approved' : 'Pending',
      AwaitingApproval: awaited ? fullName(awaited) : null,
    };
  }

  /**
   * The order of the spreads matters: a Mandatory in the approvals' row replaces the default, and
   * fields of the list's own row, such as ID, win over both.
   */
  pendingRow() {
    return {
      Mandatory: 'Mandatory',
      ...this.company.approvals.row(this.transaction),
      ...this.row(),
      SectionName: this.sectionName(),
      DrawingNumber: this.header.DrawingNo,
      Remarks: this.header.Remarks,
    };
  }

  /**
   * Names are looked up anew at each call, since the header holds ids only; an id without a match
   * leaves its name undefined.
   */
  private row() {
    const { ProjectID, ActivityID, BlockID, FloorID, PourID, Element, Coverage, IsDuplicateAllow } =
      this.header;
    return {
      ID: this.ID,
      QualityCheckListCode: this.transaction.TransactionCode,
      CreatedDate: this.transaction.TransactionDate,
      ProjectID,
      ActivityID,
      ActivityName: activityOf(ProjectID, ActivityID)?.ActivityName,
      BlockID,
      FloorID,
      FloorName: withId(floors, FloorID)?.FloorName,
      PartID: PourID,
      PartName: withId(parts, PourID)?.PartName,
      FromDate: stored(this.header.FromDate),
      ToDate: stored(this.header.ToDate),
      Element,
      Coverage,
      IsDuplicateAllow,
    };
  }

  private sectionName() {
    return withId(sections, this.header.BlockID)?.SectionName;
  }

  /**
   * The list's ID times 100 plus the running count, so list 702 numbers its rows 70201, 70202 and
   * so on. The numbers of two lists stay apart as long as neither passes 100 rows.
   */
  private nextRow() {
    return this.ID * 100 + ++this.rows;
  }
}

export const checkListsOf = books((): CheckList[] => []);

export function addCheckList(company: Company, posted: PostedCheckList, createdOn = serverTime()): CheckList {
  const all = checkListsOf(company);
  // The first list gets 701 and the next 702. Counting the book works because nothing here takes a
  // list out of it.
  const ID = 701 + all.length;
  // The chain may also be a text, or missing for an unknown activity; the transaction then gets an
  // empty chain.
  const chain = activityOf(posted.ProjectID, posted.ActivityID)?.chain;
  const transaction = company.approvals.draft(FAMILY, {
    ID,
    TransactionCode: `QC/2026/0${ID}`,
    TransactionDate: createdOn,
    ProjectID: posted.ProjectID,
    by: posted.UserID,
    chain: Array.isArray(chain) ? chain : [],
  });
  // The list must exist before it can be saved, as save numbers the rows from its ID. Until then
  // its header is the whole posted object; save puts the header without points and photos in its
  // place.
  all.push(new CheckList(company, ID, transaction, posted));
  return all.at(-1)!.save(posted);
}

/**
 * Needed because the text 'false' would pass as true in a plain condition.
 */
const isSet = (flag: Flag) => flag === true || flag === 'true';

/** The server keeps the figures of a date as they come, and drops its zone. */
const stored = (date: string) => `${date}T00:00:00`.slice(0, 19);
