/*
 * Serves the work on non-conformities for safety and quality, and the dashboards that count the
 * unclosed ones. Both sides use the same handlers; factories such as rows, counts and counted bind
 * the side or the texts that differ. Records come from the site book: update writes findings,
 * documents and trail back to the stored record, and a new trail entry with the closing status
 * closes it. Overdue is not stored but worked out at each reading by unclosed, which feeds both
 * the totals and the lists behind them.
 */
import { calls } from '../../model/calls';
import { dayFirst, serverTime } from '../../model/clock';
import type { Company, Handler } from '../../model/company';
import { projectCodes } from '../../model/people';
import { ADDED, withId } from '../../model/rows';
import { list, table } from '../../server/replies';
import { codeOf, type NonConformity, placeOf, QUALITY, RAISES_NC, SAFETY, siteBook, typeName } from './book';

const rootCauses = [
  { ID: 21, Description: 'Poor workmanship', side: QUALITY },
  { ID: 22, Description: 'Material not as specified', side: QUALITY },
  { ID: 23, Description: 'Drawing not followed', side: QUALITY },
  { ID: 31, Description: 'Lack of training', side: SAFETY },
  { ID: 32, Description: 'Lack of supervision', side: SAFETY },
  { ID: 33, Description: 'Faulty equipment', side: SAFETY },
];

/**
 * A posted NCRStatusID counts from 1, so its text stands one place lower: 4 is 'Close' at index 3.
 * The order must match CLOSE.
 */
const STATUSES = ['Open', 'Re-Open', 'Resolved', 'Close'];
const CLOSE = 4;

const find = (company: Company, id: unknown) => withId(siteBook(company).nonConformities, id);

const ofSide = (company: Company, side: number) =>
  siteBook(company).nonConformities.filter(({ FunctionID }) => FunctionID === side);

/**
 * A record with a point counts as coming from a check list; without an observation its place names
 * are null.
 */
const headOf = (nc: NonConformity) => ({
  ID: nc.ID,
  ObservationNCRCode: codeOf('NC', nc),
  AuditDate: nc.AuditDate,
  AuditType: nc.point ? 'Routine Checklist' : 'Site Observation',
  ...placeOf(nc.observation),
  CheckListParameterName: nc.point?.ParameterName ?? null,
});

/**
 * The outer function binds the text that differs between the two sides. filter and map leave the
 * book untouched, so reverse can turn their result to show the newest first. Hours of 0 are sent
 * as null.
 */
const rows =
  (none: string): Handler<'userId' | 'projectId' | 'functionId'> =>
  ({ company, args }) =>
    list(
      ofSide(company, Number(args.functionId))
        .filter(({ ProjectID }) => ProjectID === Number(args.projectId))
        .map((nc) => ({
          ...headOf(nc),
          Status: nc.closed ? 'Closed' : 'Pending',
          NcrStatus: nc.state,
          ActionDuration: nc.hours || null,
          ClosingDate: nc.closed ? dayFirst(nc.closed) : ' ',
          IsCreator: Number(nc.creator === Number(args.userId)),
          IsResponsible: Number(nc.responsible.includes(Number(args.userId))),
        }))
        .reverse(),
      none,
    );

const details: Handler<'id'> = ({ company, args }) => {
  const nc = find(company, args.id);
  if (!nc) return 'No records found';
  const [first = 0, second = 0] = nc.responsible;
  const phoneOf = (userId: number) => company.person(userId)?.PlayerID ?? null;
  // Spread order matters: RCNID is 0 only until the findings bring their own. Month and year are
  // cut from the text of the date, so '2026-03-05' gives 3 and 2026; this needs AuditDate to start
  // with year and month in that form.
  const row = {
    ...headOf(nc),
    AuditTypeID: nc.point ? 2 : 1,
    ProjectID: nc.ProjectID,
    ProjectName: company.projectName(nc.ProjectID),
    DepartmentID: 3,
    MonthID: Number(nc.AuditDate.slice(5, 7)),
    Year: Number(nc.AuditDate.slice(0, 4)),
    CheckListID: nc.point?.CheckListID ?? 0,
    CheckListFor: nc.point?.CheckListFor ?? null,
    ParameterID: nc.point?.ParameterID ?? 0,
    ObservationTypeID: RAISES_NC,
    ObservationTypeName: typeName(RAISES_NC),
    NCCreatorID: nc.creator,
    NCCreator: company.nameOf(nc.creator),
    Responsible1: first,
    Responsible2: second,
    ResponsiblePerson1: company.nameOf(first),
    ResponsiblePerson2: company.nameOf(second),
    RCNID: 0,
    ...nc.findings,
    RootCause: withId(rootCauses, nc.findings.RCNID)?.Description ?? null,
    MRRemarks: null,
    IsClosed: !!nc.closed,
    ...(nc.FunctionID === SAFETY
      ? { NCCreatorPlayerID: phoneOf(nc.creator) }
      : {
          CreatorPlayerID: phoneOf(nc.creator),
          Responsible1PlayerID: phoneOf(first),
          Responsible2PlayerID: phoneOf(second),
        }),
  };
  const trail = nc.trail.map((entry) => ({
    ...entry,
    ObservationNCRID: nc.ID,
    UserName: company.nameOf(entry.UserID),
    Status: STATUSES[(entry.NCRStatusID ?? 0) - 1] ?? null,
  }));
  // Spreading false adds no key, so safety gets no Table5 at all rather than an empty one.
  return {
    Table: [row],
    Table1: nc.identified,
    Table2: nc.resolved,
    ...(nc.FunctionID === QUALITY && { Table5: trail }),
  };
};

const update: Handler = ({ company, body }) => {
  const book = siteBook(company);
  const nc = find(company, body.ID);
  if (!nc) return 0;
  const {
    DescriptionOfNonConfirmity,
    RCNID,
    RootCauseOfNonConfirmity,
    CorrectiveActions,
    CorrectiveActionsTaken,
  } = body;
  // Replaces the findings as a whole: a key left out of the body becomes undefined, so the caller
  // must send all five.
  nc.findings = {
    DescriptionOfNonConfirmity,
    RCNID,
    RootCauseOfNonConfirmity,
    CorrectiveActions,
    CorrectiveActionsTaken,
  };
  // Both lists must be posted in full; a document that is not sent is gone afterwards, and keep
  // needs an array.
  nc.identified = book.keep(body.DocumentDetails);
  nc.resolved = book.keep(body.DocumentDetailsForAuditee);
  // A save by a responsible user moves an unclosed record on; a save by somebody else leaves the
  // state. A closing entry in the same post still wins, as the loop runs afterwards.
  if (!nc.closed && nc.responsible.includes(body.UserID)) nc.state = 'InProcess';
  for (const { RowState, UserID, NCRStatusID, ResponseDescription } of body.NCRStatusDetails ?? []) {
    // A caller may send the whole trail back; only new entries are taken, which prevents doubles.
    if (RowState !== ADDED) continue;
    nc.trail.push({
      ID: book.nextId(),
      UserID,
      ResponseDate: serverTime(),
      NCRStatusID,
      ResponseDescription,
    });
    if (NCRStatusID === CLOSE) book.close(nc);
  }
  return nc.ID;
};

/** What the dashboards count: all that is not closed, and apart from the rest what has had its hours. */
const unclosed = (company: Company, side: number) =>
  ofSide(company, side)
    .filter(({ closed }) => !closed)
    .map((nc) => ({
      nc,
      ProjectCode: projectCodes[nc.ProjectID],
      state: nc.hours && nc.raised < serverTime(-nc.hours / 24) ? 'OverDue' : nc.state,
    }));

const counts =
  (side: number): Handler =>
  ({ company }) => {
    // unclosed has replaced the stored state by 'OverDue' where it applies, so a record falls into
    // just one column. With 48 hours it compares raised with serverTime(-2); with 0 hours a record
    // is never overdue.
    const all = unclosed(company, side);
    // A project appears only if it has an unclosed record, in the order of first occurrence.
    const perProject = [...new Set(all.map(({ ProjectCode }) => ProjectCode))].map((ProjectCode) => {
      const count = (state: string) =>
        all.filter((nc) => nc.ProjectCode === ProjectCode && nc.state === state).length;
      return { ProjectCode, Open: count('Open'), InProcess: count('InProcess'), OverDue: count('OverDue') };
    });
    return table(perProject, 'Data Not Found.');
  };

/**
 * Gives the records behind one figure of counts: the path must carry the same ProjectCode and
 * state, 'OverDue' included. date sets the name of the date field, which differs between the
 * sides.
 */
const counted =
  (side: number, date: 'AuditDate' | 'Date'): Handler<'projectCode' | 'state'> =>
  ({ company, args }) =>
    table(
      unclosed(company, side)
        .filter(({ ProjectCode, state }) => ProjectCode === args.projectCode && state === args.state)
        .map(({ nc, ProjectCode }) => ({
          ProjectCode,
          [date]: dayFirst(nc.AuditDate),
          ActivityName: placeOf(nc.observation).ActivityName ?? nc.point?.CheckListFor,
          DescriptionOfNonConfirmity: nc.findings.DescriptionOfNonConfirmity,
          NCRResponsible: company.nameOf(nc.responsible[0]),
        })),
      'Data Not Found.',
    );

/** The work on non-conformities, and the dashboards that count the open ones. */
export const nonConformities = calls(
  {
    'GET ISO/GetRootCausesForNCR/{functionId}': ({ args }) =>
      table(
        rootCauses
          .filter(({ side }) => side === Number(args.functionId))
          .map(({ ID, Description }) => ({ ID, Description })),
        'No records found',
      ),

    'GET Safety/NonConformity/GetSiteObservationNCRForSafety/{userId}/{projectId}/{functionId}':
      rows('No records found'),
    'GET Safety/NonConformity/GetNCRDetailsForSafetyByID/{id}': details,
    'POST Safety/NonConformity/UpdateObservationNCR': update,
    'GET Dashboard/GetSiteObservationNCRCountSafety/{companyId}/{userId}': counts(SAFETY),
    'GET Dashboard/GetSafetyOpenNCRDetailsByPRojectCode/{projectCode}/{state}/0': counted(SAFETY, 'Date'),

    'GET Quality/NonConformity/GetObservationNCRForQuality/{userId}/{projectId}/{functionId}':
      rows('No Records Found'),
    'GET Quality/NonConformity/GetNCRDetailsForQualityByID/{id}': details,
    'POST Quality/NonConformity/UpdateObservationNCRQuality': update,
    'GET Dashboard/GetSiteObservationNCRCountQC/{companyId}/{userId}': counts(QUALITY),
    'GET Dashboard/GetQualityOpenNCRDetailsByPRojectCode/{projectCode}/{state}/0': counted(
      QUALITY,
      'AuditDate',
    ),
  },
  grantToResponsible,
);

/** Those who are responsible for a non-conformity from the start find it on their homes. */
function grantToResponsible(company: Company) {
  // calls receives this function above its definition, which works because function declarations
  // are hoisted; a const arrow here would not be ready yet.
  company.grant('engineer', 'ManageObservationSafetyNCR', 'Safety');
  company.grant('engineer', 'ManageObservationQualityNCR', 'Quality');
  company.grant('newcomer', 'ManageObservationQualityNCR', 'Quality');
}
