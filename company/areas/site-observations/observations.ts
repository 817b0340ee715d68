/*
 * Stores and lists what is observed on site for safety and quality, and builds the quality report.
 * A posted body goes through entered, which picks the known keys and rebuilds date and documents;
 * add hands the result to the site book, while update merges it into the stored observation.
 * Either way the book may raise or refresh a non-conformity. Reading goes through rowOf, which
 * joins the observation with its non-conformity, so status and closing date are shown from there
 * and not kept on the observation.
 */
import { calls } from '../../model/calls';
import { dayFirst, serverTime, storedDay } from '../../model/clock';
import type { Company, Handler } from '../../model/company';
import { withId } from '../../model/rows';
import { list, table } from '../../server/replies';
import { activities, floors, sections } from '../requisition-slips/look-ups';
import {
  codeOf,
  type Observation,
  observationTypes,
  placeOf,
  QUALITY,
  SAFETY,
  siteBook,
  typeName,
} from './book';
import { seedObservations } from './seed';

/** What the server keeps of a posted observation as it comes. A key that was left out changes nothing. */
const KEPT = [
  'FunctionID',
  'ProjectID',
  'ActivityID',
  'ProjectSectionID',
  'FloorID',
  'ObservationTypeID',
  'ResponsiblePersonID1',
  'ResponsiblePersonID2',
  'Observation',
  'SafetyTypeID',
  'NCRTypeID',
  'ActionDuration',
  'ActionTaken',
  'MaterialCost',
  'LabourCost',
  'ReworkCost',
  'ClosedRemarks',
] as const;

/**
 * Tests with in and not by value, so a posted null does overwrite while a missing key is skipped.
 * Serves both posted bodies and stored observations.
 */
const kept = (record: Observation) =>
  Object.fromEntries(KEPT.filter((key) => key in record).map((key) => [key, record[key]])) as Pick<
    Observation,
    (typeof KEPT)[number]
  >;

const find = (company: Company, id: unknown) => withId(siteBook(company).observations, id);

function rowOf(company: Company, observation: Observation) {
  const book = siteBook(company);
  const nc = book.ncOf(observation);
  const { SafetyTypeID, NCRTypeID, creator, modified } = observation;
  // NCRTypeID counts from 1: 1 is Internal, 2 is Client, and a missing or zero one gives a null
  // name.
  return {
    ...kept(observation),
    ID: observation.ID,
    AuditDate: observation.AuditDate,
    ...placeOf(observation),
    SiteObservationCode: codeOf('SO', observation),
    ResponsiblePerson1: company.nameOf(company.employee(observation.ResponsiblePersonID1)?.user.UserID),
    ResponsiblePerson2: company.nameOf(company.employee(observation.ResponsiblePersonID2)?.user.UserID),
    ObservationType: typeName(observation.ObservationTypeID),
    SafetyType: SafetyTypeID ?? null,
    NCRType: NCRTypeID ?? null,
    NCRTypeName: NCRTypeID ? ['Internal', 'Client'][NCRTypeID - 1] : null,
    NCCode: nc ? codeOf('NC', nc) : null,
    NCRStatus: nc?.state ?? null,
    ClosingDate: nc?.closed ? dayFirst(nc.closed) : null,
    IsClosed: nc?.closed ? 1 : 0,
    Creator: company.nameOf(creator),
    LastModifiedDate: modified,
    CompanyID: 1,
  };
}

/**
 * projectId comes as text and is turned into a number for the strict comparison. reverse acts on
 * the array made by map, so the book keeps its order.
 */
const rows = (company: Company, side: number, projectId: string) =>
  siteBook(company)
    .observations.filter(
      ({ FunctionID, ProjectID }) => FunctionID === side && ProjectID === Number(projectId),
    )
    .map((observation) => rowOf(company, observation))
    .reverse();

const byId: Handler<'id'> = ({ company, args }) => {
  const observation = find(company, args.id);
  if (!observation) return 'No records found';
  const resolved = siteBook(company).ncOf(observation)?.resolved ?? [];
  return { Table: [rowOf(company, observation)], Table1: observation.documents, Table2: resolved };
};

/**
 * Unlike the kept keys, date and documents are set on each call, so an update must post the
 * complete document list, or those left out are dropped.
 */
const entered = ({ company, body }: Parameters<Handler>[0]) => ({
  ...kept(body),
  AuditDate: storedDay(body.AuditDate),
  documents: siteBook(company).keep(body.DocumentDetails),
});

const add: Handler = (request) =>
  siteBook(request.company).record({ ...entered(request), creator: request.body.UserID }).ID;

const update: Handler = (request) => {
  const { company, body } = request;
  const book = siteBook(company);
  const observation = find(company, body.ID);
  if (!observation) return 0;
  // Merged into the stored object itself, since ncOf recognises the observation by identity; a new
  // object would lose its non-conformity and raise a second one. The creator stays.
  Object.assign(observation, entered(request), { modified: serverTime() });
  book.raiseIfDue(observation);
  // Comes after raiseIfDue so that a non-conformity raised by this very post can be closed too.
  // Without one, close does nothing.
  if (body.IsClosed) book.close(book.ncOf(observation));
  return observation.ID;
};

/** "2026-3-5" as "2026-03-05". */
const padded = (day: string) => day.replace(/\b\d\b/g, '0$&');

/** What is found on site, for safety and for quality, and the report of the quality side. */
export const siteObservations = calls(
  {
    'GET Safety/SiteObservation/GetObservationTypes/': () => observationTypes,
    'GET Safety/SiteObservation/GetDataForSiteObservation/{projectId}/{functionId}': ({ args }) => {
      const isHere = ({ ProjectID }: { ProjectID: number }) => ProjectID === Number(args.projectId);
      return {
        Table: activities.filter(isHere),
        Table1: sections.filter(isHere),
        Table2: floors.filter(isHere),
      };
    },

    'GET Safety/SiteObservation/GetSiteObservation/{projectId}': ({ company, args }) =>
      list(rows(company, SAFETY, args.projectId), 'No records found'),
    'GET Safety/SiteObservation/GetSiteObservationByID/{id}': byId,
    'POST Safety/SiteObservation/AddSiteObservation': add,
    'POST Safety/SiteObservation/UpdateSiteObservation': update,

    'GET Quality/SiteObservation/GetSiteObservation/{projectId}': ({ company, args }) =>
      rows(company, QUALITY, args.projectId),
    'GET Quality/SiteObservation/GetSiteObservationByID/{id}': byId,
    'POST Quality/SiteObservation/InsertSiteObservation': add,
    'POST Quality/SiteObservation/UpdateSiteObservation': update,

    'GET Quality/SiteObservation/GetSiteObservationQCReports/{from}/{to}/{projectId}/{functionId}': ({
      company,
      args,
    }) => {
      // The text 'null' in the path stands for all projects. Going through rows project by project
      // lets each row take its ProjectName. Days are compared as text, so both bounds are padded
      // first: unpadded, '2026-3-5' would sort after '2026-10-01'. The end is compared with the
      // first ten characters only, so that a date stored with a time on the last day still counts.
      const found = company.projects
        .filter(({ ProjectID }) => args.projectId === 'null' || ProjectID === Number(args.projectId))
        .flatMap(({ ProjectID, ProjectName }) =>
          rows(company, Number(args.functionId), String(ProjectID)).map((row) => ({
            ...row,
            ProjectName,
            ResponsiblePerson: row.ResponsiblePerson1,
            Status: row.NCRStatus ?? 'Noted',
            CreatedBy: row.Creator,
          })),
        )
        .filter(
          ({ AuditDate }) => padded(args.from) <= AuditDate && AuditDate.slice(0, 10) <= padded(args.to),
        );
      return table(found, 'Data Not Found.');
    },
    'GET Quality/SiteObservation/GetSiteObservationQCReportDocumentForQuality/{ids}': ({ company, args }) =>
      table(
        args.ids.split(',').flatMap((id) =>
          (find(company, id)?.documents ?? []).map(({ FileName, FilePath }) => ({
            SiteObservationID: Number(id),
            FileName,
            FilePath,
          })),
        ),
      ),
  },
  seedObservations,
);
