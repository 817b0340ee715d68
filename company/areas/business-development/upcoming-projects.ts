/*
 * Keeps the projects that a company may bid for, and answers the calls that list, open, add and
 * change them. The list call leaves the documents out and adds the names of client and city; the
 * documents come with the call for one project. Adding and changing both end in save(), which
 * works on the stored object. Clients are shared with the business development companies, so a
 * client added there can be chosen here.
 */
import { books, calls } from '../../model/calls';
import { serverTime } from '../../model/clock';
import { ADDED, inState, withId } from '../../model/rows';
import { clients } from './companies';
import { named, nextId, picture, revised, type Row, states } from './records';

/**
 * The number beside each city is its StateID, while its own ID follows from its place: Nagpur is
 * city 2 in state 1.
 */
const cities = Object.entries({ Pune: 1, Nagpur: 1, Kolhapur: 1, Surat: 2, Mysuru: 3, Panaji: 4 }).map(
  ([CityName, StateID], index) => ({ ID: index + 1, CityName, StateID }),
);

type Project = Row & { documents: Row[] };

/**
 * The dates are counted in days from when the book is made up: bid in 20, submission in 25, start
 * in 90.
 */
const projects = books((): Project[] => [
  {
    ID: 1,
    ProjectName: 'Hingna Bus Depot',
    ClientID: 1,
    ProjectLocation: 'Hingna Road',
    StateID: 1,
    CityID: 2,
    ContactPerson: 'Leela Thakre',
    ContactNumber: '9820020011',
    ProjectTypeID: 2,
    ProjectDescription: 'Workshop sheds and parking for 120 buses',
    TentativeStartDate: serverTime(90),
    ProjectSize: 48000,
    ProjectCost: 310000000,
    TentativeBidDate: serverTime(20),
    ContractTypeID: 1,
    WithMaterial: 1,
    WithServices: 0,
    ProjectRemarkID: 0,
    ProjectStatusID: 1,
    TenderReceived: 1,
    SubmissionBidDate: serverTime(25),
    documents: [picture('Tender', 'plot.png')],
  },
]);

/**
 * Stored documents stay unless they are posted in state 4, so leaving one out of the post does not
 * remove it, unlike with leads. If document 1 is posted in state 4 beside an added one, just the
 * added one remains, with ID 2.
 */
function save(project: Project, { DocumentDetails, ...fields }: Row & { DocumentDetails: Row[] }) {
  const documents = revised(
    project.documents,
    ({ ID }) => !withId(inState(DocumentDetails, 4), ID),
    inState(DocumentDetails, ADDED),
  );
  Object.assign(project, fields, { ID: project.ID, documents });
  return true;
}

/** Projects that the company may bid for. */
export const upcomingProjects = calls({
  'GET Tender/GetDataForUpcomingProjectInfo/': ({ company }) => ({
    Table: cities,
    Table1: states,
    Table2: named('UserTypeName', 'Residential', 'Infrastructure', 'Hospital'),
    Table3: named('ContractTypeName', 'Item Rate', 'Lump Sum', 'Design and Build'),
    Table4: named('Remarks', 'Too small', 'Too far from our sites', 'Payment terms'),
    Table5: clients(company),
  }),
  'GET Tender/GetUpcomingProjectInfo/': ({ company }) =>
    projects(company).map((project) => ({
      ...project,
      documents: undefined,
      ClientName: withId(clients(company), project['ClientID'])?.['ClientName'] ?? null,
      CityName: withId(cities, project['CityID'])?.CityName ?? null,
    })),
  'GET Tender/GetUpcomingProjectByID/{id}': ({ company, args }) => ({
    Table1: withId(projects(company), args.id)?.documents ?? [],
  }),
  'POST Tender/InsertUpcomingProjectInfo/': ({ company, body }) => {
    // save() needs the ID and a document list to start from, even an empty one.
    const project = { ID: nextId(projects(company)), documents: [] };
    projects(company).push(project);
    return save(project, body);
  },
  'POST Tender/UpdateUpcomingProjectInfoMaster/': ({ company, body }) => {
    const project = withId(projects(company), body.ID);
    return !!project && save(project, body);
  },
});
