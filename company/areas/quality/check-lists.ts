/*
 * Answers the ISO calls for quality check lists: what can be picked for one, saving and reading
 * it, and taking it through approval. The handlers look a list up in the book and leave changes of
 * state to the list and to the company's approvals. The seed function handed to calls adds four
 * lists through the same addCheckList that a posted one takes, and then passes three of them on by
 * real approvals.
 */
import { calls } from '../../model/calls';
import { serverDay, serverTime } from '../../model/clock';
import type { Company } from '../../model/company';
import type { Role } from '../../model/people';
import { withId } from '../../model/rows';
import { table } from '../../server/replies';
import { floors, sections } from '../requisition-slips/look-ups';
import { addCheckList, type CheckList, checkListsOf, FAMILY, type PostedCheckList } from './book';
import { activities, activityOf, parts, pointsOf } from './look-ups';

const NONE = 'No records found';

/**
 * Gives undefined for an unknown id, and each caller turns that into its own answer: an update
 * says false, reading and approving say NONE.
 */
const find = (company: Company, id: string | number) => withId(checkListsOf(company), id);

/** Quality check lists, from the site to their last approver. */
export const checkLists = calls(
  {
    'GET ISO/GetLocationsForQC/{projectId}': ({ args }) => {
      // All four lists are narrowed to the asked project in one go. Activities are first cut down
      // to three fields, or their chains and points would go out with the reply.
      const [Table, Table1, Table2, Table3] = [
        activities.map(({ ID, ActivityName, ProjectID }) => ({ ID, ActivityName, ProjectID })),
        sections,
        floors,
        parts,
      ].map((rows) => rows.filter(({ ProjectID }) => ProjectID === Number(args.projectId)));
      return { Table, Table1, Table2, Table3 };
    },
    'GET ISO/GetParametersForQualityCheckList/{projectId}/{activityId}': ({ args }) => {
      // An unknown activity is treated like one without points: both hand an empty list to table,
      // along with the NONE text.
      const activity = activityOf(args.projectId, args.activityId);
      return table(activity ? pointsOf(activity) : [], NONE);
    },
    'POST ISO/AddQualityCheckList/': ({ company, body }) => addCheckList(company, body).ID,
    'POST ISO/UpdateQualityCheckList/': ({ company, body }) => !!find(company, body.ID)?.save(body),
    'GET ISO/GetQualityCheckListByID/{id}': ({ company, args }) => find(company, args.id)?.dataSet() ?? NONE,
    'GET ISO/GetQualityCheckList/{projectId}/{userId}': ({ company, args }) => {
      // Ownership goes by name: the transaction's CreatedBy is compared with a UserName, so the id
      // from the route is turned into a person first.
      const own = checkListsOf(company).filter(
        ({ transaction: { ProjectID, CreatedBy } }) =>
          ProjectID === Number(args.projectId) && CreatedBy === company.person(args.userId)?.user.UserName,
      );
      // The list added last comes first. The reversal works on a new array and leaves the order of
      // the book alone.
      return table(own.map((list) => list.registerRow()).reverse(), NONE);
    },
    'GET ISO/GetRFIApprovals/{userId}': ({ company, args }) => {
      // The route hands over text while turn is a number, and without the conversion the strict
      // comparison would find nothing.
      const waiting = checkListsOf(company).filter(
        ({ transaction }) => transaction.turn === Number(args.userId),
      );
      return table(
        waiting.map((list) => list.pendingRow()),
        NONE,
      );
    },
    'GET ISO/GetNextApprover/{projectId}/{entityId}/{userId}/{activityId}': ({ company, args }) => {
      // A chain that is a text is sent as it stands in place of a table, so activity 214 answers
      // 'Approval Workflow is not defined for this Activity'. An unknown activity counts as an
      // empty chain.
      const chain = activityOf(args.projectId, args.activityId)?.chain ?? [];
      return typeof chain === 'string' ? chain : table(company.approvals.nextIn(chain, args.userId));
    },
    'POST ISO/ChangeApprovalForQualityCheckList/{id}/{projectId}/{entityId}/{approvalStatusId}/{remarks}/{userId}/{nextApproverId}/{activityId}':
      ({ company, args: { id, userId, remarks, nextApproverId }, body }) => {
        // This call names the list by its own ID, but the approvals want the ProgramRowID of its
        // transaction. The disapproving call gets the ProgramRowID itself, which is why it
        // searches by transaction instead.
        const list = find(company, id);
        if (!list) return NONE;
        const reply = company.approvals.approve(
          list.transaction.ProgramRowID,
          userId,
          remarks,
          nextApproverId,
        );
        // The approver's answers are taken over only if the approval went through; after another
        // reply the points stay as they were.
        if (reply === 1) list.answer(body.CheckListDetails);
        return reply;
      },
    'POST ISO/DisApproveTransaction?ID&EntityID&DisApprovalRemarks&ActionedBy': ({ company, args, body }) =>
      checkListsOf(company)
        .find(({ transaction }) => transaction.ProgramRowID === Number(args.ID))
        ?.disapprove(args.ActionedBy, body.CheckListDetails) ?? NONE,
    'GET ISO/GetDisApproveRemarks/{id}/{parameterId}': ({ company, args }) =>
      table(
        (find(company, args.id)?.objections ?? [])
          .filter(({ CheckListPointID }) => CheckListPointID === Number(args.parameterId))
          .map(({ UserName, ApproverRemarks, DocumentPath1, DocumentPath2 }) => ({
            UserName,
            ApproverRemarks,
            DocumentPath1,
            DocumentPath2,
          })),
        NONE,
      ),
  },
  seedCheckLists,
);

type Place = Pick<PostedCheckList, 'ProjectID' | 'ActivityID' | 'BlockID' | 'FloorID' | 'PourID'>;

/**
 * Each place must name an activity that exists under its project, since the seed takes the result
 * of activityOf for granted. SLAB is Pour 1 on the 7th floor of Tower A.
 */
const SLAB: Place = { ProjectID: 101, ActivityID: 211, BlockID: 11, FloorID: 112, PourID: 311 };
const WALL: Place = { ProjectID: 101, ActivityID: 212, BlockID: 12, FloorID: 111, PourID: 313 };
const PIER: Place = { ProjectID: 102, ActivityID: 221, BlockID: 21, FloorID: 121, PourID: 321 };

function seedCheckLists(company: Company) {
  const { approvals, people } = company;
  const idOf = (role: Role) => people[role].user.UserID;
  // Sets up the family before the first list is drafted in it.
  approvals.define(FAMILY, { returnsToCreator: true });
  company.grant('engineer', 'ManageQualityCheckList', 'Quality');

  /** A check list of some days ago, with every point at YES but for the `open` one. */
  const add = (by: Role, daysAgo: number, place: Place, more: Partial<PostedCheckList>, open?: number) => {
    const day = serverDay(-daysAgo);
    // Builds the points as they would be posted, with ID 0 so that save numbers them. Points
    // without a type get type 0 and the name 'General'. When `open` is left out, no index equals
    // it and every point is at YES.
    const CheckListDetails = pointsOf(activityOf(place.ProjectID, place.ActivityID)!).map((point, index) => ({
      ID: 0,
      CheckListPointID: point.ParameterID,
      CheckListPointTypeID: point.ParameterTypeID ?? 0,
      PointName: point.ParameterName,
      PointTypeName: point.ParameterType || 'General',
      Date: index === open ? null : day,
      IsYes: index !== open,
      IsNo: index === open,
      IsNotApplicable: false,
      Remarks: index === 0 ? 'Checked with the foreman' : null,
    }));
    const texts = { Element: null, DrawingNo: null, Coverage: null, Remarks: null };
    const header = {
      ...place,
      ...texts,
      FromDate: day,
      ToDate: day,
      IsDuplicateAllow: null,
      StateID: 2,
      UserID: idOf(by),
    };
    // `more` is spread last and can replace parts of the header as well as the empty
    // DocumentDetails. The last argument dates the transaction back by the same number of days as
    // its points.
    return addCheckList(
      company,
      { ...header, CheckListDetails, DocumentDetails: [], ...more },
      serverTime(-daysAgo),
    );
  };
  /** Hands it from each of these people to the next; the last one's turn ends its way where that is 0. */
  const pass = ({ transaction }: CheckList, ...way: number[]) =>
    way
      .slice(1)
      .forEach((next, step) => approvals.approve(transaction.ProgramRowID, way[step], 'null', next));
  const [engineer, approver] = [idOf('engineer'), idOf('approver')];

  // Two approvals are made here: the engineer hands over to the approver, who then approves with 0
  // as the next person.
  pass(
    add('engineer', 12, WALL, { Element: 'Pump room wall', DrawingNo: 'AR-B1-014' }),
    engineer,
    approver,
    0,
  );

  const slab = {
    Element: 'Slab S7',
    DrawingNo: 'ST-A-207 R2',
    Coverage: 'Grid A1 to D4',
    Remarks: 'Pour starts at 6 am',
  };
  // With only two people on the way there is a single hand-over, so this list is left with the
  // approver.
  pass(add('engineer', 2, SLAB, slab), engineer, approver);

  // ParameterID 2111 is the second point of activity 211, from 211 * 10 + 1.
  const photo = {
    ID: 0,
    ParameterID: 2111,
    ParameterName: 'Cover blocks are tied in place',
    DocumentName: 'QC-CheckList-1790000000000.jpg',
    FileName: 'cover blocks.jpg',
    FileContentType: 'image/jpeg',
    FilePath: '~/UploadedFiles/ISO/cover blocks.jpg',
    RowState: 2,
  };
  const draft = { ...slab, Coverage: 'Grid D4 to G8', Remarks: 'East bay is not ready', StateID: 1 };
  // Never passed on, so it stays a draft. The open index 1 puts the second point at NO without a
  // date, and that is the point the photo belongs to.
  add('engineer', 1, { ...SLAB, PourID: 312 }, { ...draft, DocumentDetails: [photo] }, 1);

  const pier = add('newcomer', 1, PIER, { Element: 'Pier cap cage', DrawingNo: 'VD-P14-031' });
  // Set on the transaction itself, because a posted header has no such field.
  pier.transaction.fields = { Mandatory: 'NonMandatory' };
  pass(pier, idOf('newcomer'), approver);
}
