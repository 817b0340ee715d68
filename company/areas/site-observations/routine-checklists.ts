/*
 * Keeps the filled-in safety check lists of each company and answers the calls that list, open,
 * insert and update them. A blank form comes from the fixed check lists through parametersOf; the
 * completed form returns to store, which files it by ID and hands each parameter marked RAISES_NC
 * to the site book. Routines and non-conformities are tied only by the routine ID in the
 * non-conformity's point, and the raised and closed counts are worked out from that tie at every
 * listing. The seed goes through the same store, so its failed point raises a non-conformity as a
 * posted one would.
 */
import { books, calls } from '../../model/calls';
import { serverTime, storedDay } from '../../model/clock';
import type { Company, Handler } from '../../model/company';
import { withId } from '../../model/rows';
import { employees } from '../requisition-slips/look-ups';
import { type PostedDocument, RAISES_NC, SAFETY, siteBook } from './book';

/**
 * Each point is a pair of its text and its parameter type, which may be null. The projects decide
 * who is offered the list: 101 gets both, 102 only the scaffolding one.
 */
const checkLists = [
  {
    CheckListID: 41,
    CheckListFor: 'Scaffolding',
    projects: [101, 102],
    points: [
      ['Base plates rest on firm ground', 'Critical'],
      ['Guard rails and toe boards stand on every working platform', 'Critical'],
      ['The inspection tag is valid', null],
    ],
  },
  {
    CheckListID: 42,
    CheckListFor: 'Electrical Safety',
    projects: [101],
    points: [
      ['Every board has an earth leakage breaker', 'Critical'],
      ['Cables run overhead', null],
    ],
  },
];

/**
 * What store and stored read of a filled-in point. NCDuration may arrive as text, so store
 * converts it before use.
 */
interface Parameter {
  ParameterID: number;
  ParameterName: string;
  ObservationTypeID?: number | null;
  ConcernPersonID?: number | null;
  NCDuration?: number | string | null;
  Remarks?: string | null;
}

interface Routine {
  ID: number;
  ProjectID: number;
  AuditDate: string;
  CheckListID: number;
  CheckListFor: string;
  Remarks: string | null;
  DocumentName?: string;
  DocumentPath?: string;
  UserID: number;
  CheckListDetails: Parameter[];
  DocumentDetails: PostedDocument[];
}

/**
 * Builds the blank points of a check list, or an empty list for an unknown ID. The ParameterID is
 * derived from the position: the third point of list 41 gets 41 * 10 + 2 + 1 = 413. A list has
 * room for ten points, since an eleventh in list 41 would get 421, the first of list 42.
 * Reordering points therefore changes their IDs.
 */
const parametersOf = (checkListId: number) =>
  (checkLists.find(({ CheckListID }) => CheckListID === checkListId)?.points ?? []).map(
    ([name, ParameterType], i) => ({
      ID: 0,
      RoutineCheckListHeaderID: 0,
      ParameterID: checkListId * 10 + i + 1,
      ParameterName: name!,
      ParameterType,
      IsYes: 'false',
      IsNo: 'false',
      IsNotApplicable: 'false',
      ObservationTypeID: null,
      ConcernPersonID: null,
      NCDuration: null,
      Remarks: null,
    }),
  );

/**
 * Keyed by routine ID. A Map keeps the place of a key that is set again, so an update does not
 * move a routine in the list.
 */
const routines = books(() => new Map<number, ReturnType<typeof stored>>());

/**
 * Non-conformities without a point are passed over, because their routine is undefined and matches
 * no ID.
 */
const raisedBy = (company: Company, id: number) =>
  siteBook(company).nonConformities.filter(({ point }) => point?.routine === id);

/**
 * Splits a posted routine into the three parts that GetRoutineCheckListByID returns as tables. The
 * blank points are paired with the posted ones by position, and posted fields win over the blank
 * ones. The row ID comes after both spreads so that a posted ID cannot replace it: in routine 601
 * the rows are 60100, 60101 and so on.
 */
function stored(company: Company, { CheckListDetails, DocumentDetails, ...header }: Routine) {
  const book = siteBook(company);
  const RoutineCheckListHeaderID = header.ID;
  return {
    header: { ...header, RoutineCheckListCode: `RCL/${header.ID}`, AuditDate: storedDay(header.AuditDate) },
    parameters: CheckListDetails.map((parameter, i) => ({
      ...parametersOf(header.CheckListID)[i],
      ...parameter,
      ID: header.ID * 100 + i,
      RoutineCheckListHeaderID,
      EmployeeName: withId(employees, parameter.ConcernPersonID)?.EmployeeName ?? null,
    })),
    documents: book.keep(DocumentDetails).map((document) => ({ ...document, RoutineCheckListHeaderID })),
  };
}

/** Stores a check list, with a non-conformity for each parameter of that type. */
function store(company: Company, routine: Routine): number {
  const book = siteBook(company);
  const { ID, ProjectID, CheckListID, CheckListFor } = routine;
  // The former header is spread first, so header fields that an update leaves out keep their
  // values. For a new routine it is undefined, which spreads to nothing.
  routines(company).set(ID, stored(company, { ...routines(company).get(ID)?.header, ...routine }));
  for (const { ParameterID, ParameterName, ...parameter } of routine.CheckListDetails) {
    if (parameter.ObservationTypeID !== RAISES_NC) continue;
    // The point is what raisedBy searches by later, so it has to carry both the routine and the
    // parameter. A duration of '48' gives 48 hours; null or text that is no number gives 0.
    const found = {
      FunctionID: SAFETY,
      ProjectID,
      AuditDate: storedDay(routine.AuditDate),
      point: { routine: ID, CheckListID, CheckListFor, ParameterID, ParameterName },
      creator: routine.UserID,
      responsible: [company.employee(parameter.ConcernPersonID)?.user.UserID],
      hours: Number(parameter.NCDuration) || 0,
      findings: { DescriptionOfNonConfirmity: parameter.Remarks ?? null },
    };
    // The second argument is the non-conformity this routine already has for the same parameter,
    // or undefined when there is none, so that raise can tell a repeat from a first report.
    book.raise(
      found,
      raisedBy(company, ID).find(({ point }) => point?.ParameterID === ParameterID),
    );
  }
  return ID;
}

/**
 * The new ID overrides any in the body. Counting works because routines are never removed here:
 * with the seeded 601 in the map, the next is 601 + 1 = 602.
 */
const insert: Handler = ({ company, body }) => store(company, { ...body, ID: 601 + routines(company).size });

/**
 * One routine with two passed points and one failed. The failed point names the engineer and 48
 * hours, and the picture is tied to it by ParameterID.
 */
function seed(company: Company) {
  const [firm, railed, tagged] = parametersOf(41);
  const yes = { IsYes: true, IsNo: false, IsNotApplicable: false };
  const fault = {
    IsYes: false,
    IsNo: true,
    IsNotApplicable: false,
    ObservationTypeID: RAISES_NC,
    NCDuration: 48,
  };
  const { UserID } = company.people.approver.user;
  const FileName = 'scaffold-tag.png';
  const picture = {
    DocumentName: 'Expired tag',
    FileName,
    FileContentType: 'image/png',
    FilePath: `~/UploadedFiles/RoutineChecklist/${FileName}`,
  };
  const tie = { NCRDocumentID: 0, ParameterID: tagged.ParameterID, ParameterName: tagged.ParameterName };
  store(company, {
    ID: 601,
    ProjectID: 101,
    AuditDate: serverTime(-1),
    CheckListID: 41,
    CheckListFor: 'Scaffolding',
    Remarks: 'East face of Tower A',
    DocumentName: 'east-face.png',
    DocumentPath: '~/UploadedFiles\\RoutineChecklist\\east-face.png',
    UserID,
    CheckListDetails: [
      { ...firm, ...yes },
      { ...railed, ...yes },
      {
        ...tagged,
        ...fault,
        ConcernPersonID: company.people.engineer.user.EmployeeID,
        Remarks: 'The tag expired last week',
      },
    ],
    DocumentDetails: [{ ...picture, ...tie, RowState: 2, UserID }],
  });
}

/** The routine safety check lists of the projects. */
export const routineChecklists = calls(
  {
    'GET Safety/RoutineCheckList/GetCheckListForRoutineCheckList/{projectId}': ({ args }) =>
      checkLists
        .filter(({ projects }) => projects.includes(Number(args.projectId)))
        .map(({ CheckListID, CheckListFor }) => ({ CheckListID, CheckListFor })),
    'GET Safety/RoutineCheckList/GetEmployeesForRoutineChecklist/{projectId}': ({ args }) =>
      employees.filter(({ ProjectID }) => ProjectID === Number(args.projectId)),
    'GET Safety/RoutineCheckList/GetParametersForRoutineCheckList/{checkListId}/{projectId}': ({ args }) =>
      parametersOf(Number(args.checkListId)),
    'GET Safety/RoutineCheckList/GetRoutineCheckList/{projectId}': ({ company, args }) =>
      [...routines(company).values()]
        .filter(({ header }) => header.ProjectID === Number(args.projectId))
        .map(({ header }) => ({
          ...header,
          RaisedNCRCount: raisedBy(company, header.ID).length,
          CloseNCRCount: raisedBy(company, header.ID).filter(({ closed }) => closed).length,
        }))
        .reverse(),
    'GET Safety/RoutineCheckList/GetRoutineCheckListByID/{id}': ({ company, args }) => {
      // An unknown ID is answered with a plain text instead of the tables.
      const routine = routines(company).get(Number(args.id));
      return routine
        ? { Table: [routine.header], Table1: routine.parameters, Table2: routine.documents }
        : 'No records found';
    },
    'POST Safety/RoutineCheckList/InsertRoutineChecklist/': insert,
    'POST Safety/RoutineCheckList/UpdateRoutineChecklist/': ({ company, body }) =>
      routines(company).has(body.ID) ? store(company, body) : 0,
  },
  seed,
);
