/*
 * Takes material purchase indents from the posted form through their approvals. Adding drafts a
 * transaction and updating finds an existing one, and both then pass through write, the one place
 * where a posted form becomes the stored fields, details and attachment. Ordinary and critical
 * indents are two families of the same approvals, so lists and codes take both together. The
 * reading calls go through rowOf, which puts the general approval row under the names used for
 * indents. The approval steps themselves are left to the shared handlers.
 */
import { approve, itemTable, nextApprovers, refer, referrers } from '../../model/approval-calls';
import type { Chain, Transaction } from '../../model/approvals';
import { calls } from '../../model/calls';
import { serverTime } from '../../model/clock';
import type { Company } from '../../model/company';
import { fullName, type Role } from '../../model/people';
import { withId } from '../../model/rows';
import { table } from '../../server/replies';
import { attachedFiles } from '../files';
import { available, categories, productOf, productTypes, unitsOf } from './look-ups';

/**
 * An indent can move from one family to the other when it is written again, so whatever looks for
 * indents in general has to ask for both.
 */
const FAMILIES = ['Indent', 'IndentCritical'] as const;

interface Item {
  ProductID: number;
  UOMID?: number;
  RequiredQuantity: number | string;
  Specification: string;
  RequiredOn?: string;
  Remarks?: string | null;
  EquipmentID?: number | null;
  EquipmentName?: string | null;
}

/** What the app posts, as far as the company reads it. */
interface Indent {
  ProjectID: number;
  ProductTypeID: number;
  ItemCategoryID: number;
  CriticalIndent: number;
  ApprovalStatusID: number;
  Version: number;
  ProductDetails: Item[];
  DocumentDetails?: { FileName: string | null; FilePath?: string }[];
}

/**
 * Only a body from the app has these three; the seed hands write a plain Indent.
 */
type Posted = Indent & { ID: number; UserId: number; IndentDate: string };

/** In Thane the first approver has a choice of two. */
const chain = (projectId: number): Chain =>
  projectId === 102
    ? [['approver'], ['secondApprover', 'thirdApprover']]
    : [['approver'], ['secondApprover'], ['thirdApprover']];

/** Material purchase indents, from their form to their last approver. */
export const indents = calls(
  {
    'GET Store/GetIndentApprovals/{userId}': ({ company, args }) => [
      company.approvals.waiting(args.userId, ...FAMILIES).map((indent) => rowOf(company, indent)),
    ],
    'GET Store/GetIndentApprovalDetails/{id}': itemTable,
    'GET Store/GetAuditTrailForIndent/{id}': ({ company, args }) => {
      // Each step of the history is repeated with the code, date and creator of the indent. An
      // unknown ID gives an empty table.
      const indent = company.approvals.find(args.id);
      if (!indent) return table([]);
      const { IndentCode, IndentDate, UserName1: CreatedBy } = rowOf(company, indent);
      return table(indent.history.map((step) => ({ ...step, IndentCode, IndentDate, CreatedBy })));
    },
    'GET Store/GetNextApproverForIndent/{projectId}/{userId}/{id}/{categoryId}':
      nextApprovers('Approver Not Found'),
    'GET Store/ChangeIndentApproval/{id}/{statusId}/{remarks}/{userId}/{nextApproverId}': approve,
    'GET Store/DisApproveIndent?OldIndentID&DisApprovalRemarks&ActionedBy': ({ company, args }) =>
      company.approvals.disapprove(args.OldIndentID, args.ActionedBy, args.DisApprovalRemarks),
    'GET Store/GetUsersForIndentApprovalTakeReference/{projectId}/{id}': referrers,
    'GET Store/DoTakeRefrenceApproval/{id}/{statusId}/{userId}/{referrerId}': refer,
    'GET Store/GetMaterialPurchaseIndents/{projectId}': ({ company, args }) =>
      table(
        company.approvals
          .all(...FAMILIES)
          .filter(({ ProjectID }) => ProjectID === Number(args.projectId))
          .map((indent) => listRowOf(company, indent))
          .reverse(),
      ),
    'POST Store/AddMaterialPurchaseIndent': ({ company, body }) => {
      const posted = body as Posted;
      const { UserId: by, ProjectID, IndentDate } = posted;
      // The date is cut to 19 characters, which leaves day and time without fractions or zone:
      // '2026-03-05T10:20:30.000Z' becomes '2026-03-05T10:20:30'.
      const seed = {
        TransactionCode: nextCode(company),
        TransactionDate: IndentDate.slice(0, 19),
        ProjectID,
        by,
      };
      // The draft always starts in the ordinary family; write moves it if the form says it is
      // critical.
      return write(company, company.approvals.draft('Indent', seed), posted);
    },
    'POST Store/UpdateMaterialPurchaseIndent/': ({ company, body }) => {
      const posted = body as Posted;
      const indent = company.approvals.find(posted.ID);
      // An unknown ID is answered with 0 and creates nothing.
      if (!indent) return 0;
      // A new version that does not wait for its creator begins its way anew.
      if (indent.turn !== posted.UserId)
        Object.assign(indent, { turn: 0, history: [], chain: chain(posted.ProjectID) });
      // While it is the poster's own turn, history and chain stay as they are and only the content
      // changes.
      return write(company, indent, posted);
    },
  },
  seed,
);

/**
 * Counts both families, so a change of family does not alter the count. The first code is
 * IND/2026/0240 and the next 0241. It has to be asked for before the new indent is added, or the
 * indent would count itself.
 */
const nextCode = ({ approvals }: Company) => `IND/2026/0${240 + approvals.all(...FAMILIES).length}`;

/**
 * The indent's names are laid over the approval row. UserName1 is the creator's full name, and
 * stays undefined when no creator is found.
 */
function rowOf({ approvals }: Company, indent: Transaction) {
  const creator = approvals.creator(indent);
  return {
    ...approvals.row(indent),
    IndentCode: indent.TransactionCode,
    IndentDate: indent.TransactionDate,
    UserName: indent.CreatedBy,
    UserName1: creator && fullName(creator.user),
  };
}

/**
 * The list wants other names and types than the approval calls: ProgramRowID becomes ID, and
 * CreatedBy is the creator's user ID here, not a name. It is set after the spread so that it wins
 * over a field of that name in the row.
 */
function listRowOf(company: Company, indent: Transaction) {
  const { ProgramRowID: ID, ...row } = rowOf(company, indent);
  const CreatedBy = company.approvals.creator(indent)?.user.UserID;
  return { ...row, ID, CreatedBy, ApprovalStatus: company.approvals.status(indent), IndentStatus: 'Open' };
}

/** The posted items take the place of the former ones, whatever their `RowState`. */
function write(company: Company, indent: Transaction, posted: Indent): number {
  const { ProjectID, ProductTypeID, ItemCategoryID, CriticalIndent, Version } = posted;
  const ProductType = withId(productTypes, ProductTypeID)?.Name;
  // The family follows the form at each write, so an update can turn an ordinary indent into a
  // critical one or back.
  indent.family = CriticalIndent ? 'IndentCritical' : 'Indent';
  // Set before the details are built, because they take their project name from the row of this
  // same indent.
  indent.ProjectID = ProjectID;
  indent.fields = {
    ProductTypeID,
    ProductTypeName: ProductType,
    ItemCategoryID,
    ItemCategoryName: withId(categories, ItemCategoryID)?.ItemCategoryName,
    CriticalIndent: CriticalIndent ? 'Yes' : 'No',
    StateID: posted.ApprovalStatusID,
    Version,
  };
  // Quantities posted as text become numbers. The day of need is cut to its date and set to
  // midnight; without one, it is ten days from now.
  indent.details = posted.ProductDetails.map((item) => {
    const units = unitsOf(item.ProductID);
    // A unit that is absent or does not belong to the product falls back to the first, the
    // product's own. The available stock below is worked out in the unit chosen here, so the two
    // quantities can be compared.
    const { UOMID, UOMShortName } = units.find((unit) => unit.UOMID === item.UOMID) ?? units[0];
    return {
      ProjectName: company.approvals.row(indent).ProjectName,
      ProductType,
      ProductID: item.ProductID,
      ProductName: productOf(item.ProductID)?.ProductName,
      Specification: item.Specification,
      UOMID,
      Unit: UOMShortName,
      RequiredQuantity: Number(item.RequiredQuantity),
      AvailableQuantity: available(ProjectID, item.ProductID, UOMID),
      RequiredOn: `${(item.RequiredOn ?? serverTime(10)).slice(0, 10)}T00:00:00`,
      Remarks: item.Remarks ?? '',
      EquipmentID: item.EquipmentID ?? null,
      EquipmentName: item.EquipmentName ?? null,
    };
  });
  const { FileName, FilePath } = posted.DocumentDetails?.[0] ?? {};
  // Only the first document is kept. When none with both name and path is posted, the former
  // attachment stays.
  if (FileName && FilePath) {
    // The greedy pattern drops everything up to the last forward slash, and only then are
    // backslashes turned: 'a/b/UploadedFiles\Indent\x.pdf' becomes '~/UploadedFiles/Indent/x.pdf'.
    // In the other order the folders would be lost, leaving '~/x.pdf'. A path with no forward
    // slash gets no '~/'.
    const stored = FilePath.replace(/^.*\//, '~/').replaceAll('\\', '/');
    attachedFiles(company).set(indent.ProgramRowID, [{ FileName, FilePath: stored }]);
  }
  return indent.ProgramRowID;
}

function seed(company: Company) {
  const { approvals } = company;
  // Both families share the chain rule, and are defined before the first indent is added.
  for (const family of FAMILIES) approvals.define(family, { chain });

  // Adds one sample indent by way of write, so that it has the same shape as a posted one. Type
  // and category come from the first product, so the items of one call should share them; head
  // overrides the usual values, and way says who made it, whom it waits for and by which chain.
  const add = (
    ProductDetails: Item[],
    head: Partial<Indent> = {},
    way: { by?: Role; waitsFor?: Role; chain?: Chain } = {},
  ) => {
    const { ProductTypeID, ProductCategoryID: ItemCategoryID } = productOf(ProductDetails[0].ProductID)!;
    const usual = { ProjectID: 101, CriticalIndent: 0, ApprovalStatusID: 2, Version: 1 };
    const posted = { ...usual, ProductTypeID, ItemCategoryID, ProductDetails, ...head };
    const indent = approvals.add('Indent', {
      TransactionCode: nextCode(company),
      ProjectID: posted.ProjectID,
      ...way,
    });
    write(company, indent, posted);
  };
  // Made by the referrer and waiting for the same person, the case in which an update keeps its
  // history.
  const own = { by: 'referrer', waitsFor: 'referrer' } as const;

  add([
    {
      ProductID: 301,
      RequiredQuantity: 600,
      Specification: 'IS 269, packed this month',
      Remarks: 'For the 9th floor slab',
    },
  ]);
  add(
    [
      { ProductID: 302, RequiredQuantity: 4500, UOMID: 6, Specification: 'IS 1786, 12 m lengths' },
      { ProductID: 303, RequiredQuantity: 8, Specification: 'IS 1786, with test certificate' },
    ],
    { Version: 2 },
    own,
  );
  add(
    [{ ProductID: 304, RequiredQuantity: 40, Specification: 'Zone II, washed' }],
    { ProjectID: 102, ApprovalStatusID: 1 },
    own,
  );
  // The critical one. It is added as 'Indent' like the others, and write changes its family.
  add(
    [
      {
        ProductID: 302,
        RequiredQuantity: 12,
        Specification: 'IS 1786, 12 m lengths',
        Remarks: 'Stock lasts two days',
      },
      { ProductID: 303, RequiredQuantity: 30, Specification: 'IS 1786, for pier caps' },
    ],
    { ProjectID: 102, CriticalIndent: 1 },
  );
  // Brings a chain of a single approver, so one approval is enough to finish it.
  add(
    [
      {
        ProductID: 310,
        RequiredQuantity: 4,
        Specification: 'Anti-wear',
        EquipmentID: 411,
        EquipmentName: 'OWN-TC-01 Tower Crane',
      },
    ],
    {},
    { chain: [['approver']] },
  );
}
