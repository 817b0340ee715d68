/*
 * Keeps the IT service requests of a company and answers the calls that list, raise and update
 * them. The stored requests hold identifiers only; names, code and status word are added each time
 * they are read, by one function that the lists share. Inserting appends to the stored list and
 * updating changes a request in place, so the next listing shows both. Departments, categories,
 * subcategories and helpers are fixed and go out together for the form.
 */
import { books, calls } from '../model/calls';
import { serverTime } from '../model/clock';
import { type Company } from '../model/company';
import { fullName, type Role } from '../model/people';
import { withId } from '../model/rows';
import { list } from '../server/replies';

const RESOLVED = 3;
/**
 * Two numbers share the word OPEN, so the word can't be turned back into a number; comparisons use
 * StatusID.
 */
const STATUS_WORDS: Record<number, string> = { 1: 'OPEN', 2: 'OPEN', [RESOLVED]: 'COMPLETED', 4: 'PENDING' };

/**
 * The three lists form a tree through their parent identifiers: subcategory 121 belongs to
 * category 12, and that to department 1.
 */
const departments = [
  { ID: 1, DepartmentName: 'IT Infrastructure' },
  { ID: 2, DepartmentName: 'ERP Support' },
  { ID: 3, DepartmentName: 'Telephony' },
];
const categories = [
  { ID: 11, PrimaryCategory: 'Hardware', DepartmentID: 1 },
  { ID: 12, PrimaryCategory: 'Network', DepartmentID: 1 },
  { ID: 21, PrimaryCategory: 'User Access', DepartmentID: 2 },
];
const subCategories = [
  { ID: 111, SubCategory: 'Laptop', PrimaryCategoryID: 11 },
  { ID: 112, SubCategory: 'Printer', PrimaryCategoryID: 11 },
  { ID: 121, SubCategory: 'Site Internet', PrimaryCategoryID: 12 },
  { ID: 211, SubCategory: 'New Login', PrimaryCategoryID: 21 },
  { ID: 212, SubCategory: 'Project Rights', PrimaryCategoryID: 21 },
];
/**
 * Who can be assigned, by department. The role is looked up among the company's people when the
 * form is requested.
 */
const helpers: [Role, DepartmentID: number][] = [
  ['bothWings', 1],
  ['administrator', 2],
];

const NO_FILE = { Attachment: null, AttachmentFileType: null };
const NO_CLOSURE = {
  ClosureRemarks: null,
  ClosureAttachment: null,
  ClosureAttachmentFileType: null,
  ClosureDate: null,
};

/**
 * Names the fields that must be present as numbers, because they are compared or looked up; other
 * fields may be text, number or null.
 */
type Request = Record<
  | 'ID'
  | 'ProjectID'
  | 'RequestType'
  | 'DepartmentID'
  | 'PrimaryCategoryID'
  | 'SubCategoryID'
  | 'AssignedPersonID'
  | 'StatusID'
  | 'CreatedBy',
  number
> &
  Record<string, string | number | null>;

/**
 * Oldest first with rising IDs. Both the numbering of new requests and the newest-first lists
 * depend on that order.
 */
const requests = books(({ people }): Request[] => {
  // Shared defaults, spread first in each request so that the fields after them win, such as the
  // attachment of request 41.
  const raised = (ID: number, daysAgo: number) => ({
    ID,
    ProjectID: 101,
    RequestDate: serverTime(-daysAgo),
    RequestType: 1,
    DepartmentID: 1,
    PriorityID: 2,
    Description: null,
    CreatedBy: people.secondApprover.user.UserID,
    AssignedPersonID: people.bothWings.user.UserID,
    ...NO_FILE,
    ...NO_CLOSURE,
  });
  return [
    {
      ...raised(41, 9),
      PrimaryCategoryID: 11,
      SubCategoryID: 112,
      Subject: 'Plotter prints stripes',
      Attachment: 'test print.png',
      AttachmentFileType: 'image/png',
      StatusID: RESOLVED,
      ClosureRemarks: 'Print head replaced',
      ClosureAttachment: 'service report.pdf',
      ClosureAttachmentFileType: 'application/pdf',
      ClosureDate: serverTime(-7),
    },
    {
      ...raised(42, 2),
      PrimaryCategoryID: 12,
      SubCategoryID: 121,
      Subject: 'No internet in the site office',
      Description: 'The line was cut while the drain was dug.',
      StatusID: 4,
      ClosureRemarks: 'The provider comes this week',
    },
  ];
});

/**
 * The filter yields a new array, so reversing it leaves the stored order alone. Request 41 of
 * project 101 gets the code "IT/101/0041". An identifier missing from the fixed lists leaves its
 * name undefined.
 */
const rowsOf = (company: Company, isWanted: (request: Request) => boolean) =>
  requests(company)
    .filter(isWanted)
    .reverse()
    .map((request) => ({
      ...request,
      RequestCode: `IT/${request.ProjectID}/${String(request.ID).padStart(4, '0')}`,
      ProjectName: company.projectName(request.ProjectID),
      RequestTypeName: request.RequestType === 1 ? 'Incident' : 'New Requirement',
      ServiceGroupName: withId(departments, request.DepartmentID)?.DepartmentName,
      PrimaryCategoryName: withId(categories, request.PrimaryCategoryID)?.PrimaryCategory,
      SubCategoryName: withId(subCategories, request.SubCategoryID)?.SubCategory,
      Creator: company.nameOf(request.CreatedBy),
      AssignedTo: company.nameOf(request.AssignedPersonID),
      Status: STATUS_WORDS[request.StatusID],
    }));

/** What people ask of the IT departments. */
export const itRequests = calls({
  'GET ITServiceRequest/GetITServiceRequestProjects/{userId}': ({ company }) => ({
    Table: company.projects,
    Table1: departments,
    Table2: categories,
    Table3: subCategories,
    Table4: helpers.map(([role, DepartmentID]) => {
      const { user, PlayerID } = company.people[role];
      return { UserID: user.UserID, Username: fullName(user), DepartmentID, PlayerID };
    }),
  }),
  'GET ITServiceRequest/GetITServiceRequests/{projectId}/{userId}': ({ company, args }) =>
    list(
      rowsOf(company, ({ ProjectID }) => ProjectID === Number(args.projectId)),
      'No records Found',
    ),
  'GET ITServiceRequest/GetITServiceRequestforDB/{userId}': ({ company, args }) => {
    const Table = rowsOf(company, ({ CreatedBy }) => CreatedBy === Number(args.userId));
    const Table1 = rowsOf(company, ({ AssignedPersonID }) => AssignedPersonID === Number(args.userId));
    // With nothing raised by the user and nothing assigned to them, the answer is a text instead
    // of tables.
    if (!Table.length && !Table1.length) return 'No records found';
    // Counts whatever is not completed, pending ones included: of requests 41 and 42, only 42
    // counts for the person they are assigned to.
    const unresolved = Table1.filter(({ StatusID }) => StatusID !== RESOLVED);
    return { Table, Table1, Table2: [{ AssignedServiceRequest: unresolved.length }] };
  },
  'POST ITServiceRequest/InsertITServiceRequest/': ({ company, body }) => {
    // These two are stored under other names, StatusID and CreatedBy. The values are not
    // converted, and the lists compare with ===, so the body has to bring its identifiers as
    // numbers.
    const { RepairStatusID, UserID, ...fields } = body;
    // Relies on the list never being empty, which holds because it starts with two requests and
    // nothing here removes any. The first new one gets 43.
    const ID = requests(company).at(-1)!.ID + 1;
    // The body's fields come first, so it can't set the ID, the date or a closure of its own.
    requests(company).push({
      ...fields,
      ...NO_CLOSURE,
      ID,
      RequestDate: serverTime(),
      StatusID: RepairStatusID,
      CreatedBy: UserID,
    });
    return ID;
  },
  'POST ITServiceRequest/UpdateITServiceRequest/': ({ company, body }) => {
    const request = withId(requests(company), body.ID);
    // 0 tells the caller that no such request exists; 1 below stands for success.
    if (!request) return 0;
    const { ClosureRemarks, ClosureAttachment, ClosureAttachmentFileType } = body;
    const StatusID = Number(body.RepairStatusID);
    // Any other status clears the date, so a reopened request no longer carries the day it was
    // closed.
    const ClosureDate = StatusID === RESOLVED ? serverTime() : null;
    // Changes the stored object itself. The closure fields are replaced even when the body leaves
    // them out, which wipes earlier remarks and attachments.
    Object.assign(request, {
      ClosureRemarks,
      ClosureAttachment,
      ClosureAttachmentFileType,
      StatusID,
      ClosureDate,
    });
    return 1;
  },
});
