/*
 * Keeps service requests from entry to closing and serves them to the screens as joined rows. A
 * request is pushed to the company's request book, gets assignees or repair reports, and is closed
 * either by an assignment or by a report with the repaired status. The handlers find the stored
 * object and change it in place, so later reads see the change. On the way out, row turns its
 * numbers into names through the look-ups.
 */
import { calls } from '../../model/calls';
import { serverTime } from '../../model/clock';
import type { Company, Handler } from '../../model/company';
import { ADDED, DELETED, inState, withId } from '../../model/rows';
import { list } from '../../server/replies';
import { type Assignee, CLOSED, OPEN, type Photo, requestBook, type ServiceRequest } from './book';
import {
  categories,
  designations,
  equipment,
  items,
  mayAssign,
  REPAIRED,
  repairStatuses,
  types,
} from './look-ups';

type PostedPhoto = Photo & { RowState: number };

const find = (company: Company, id: unknown) => withId(requestBook(company), id);
/**
 * reverse works in place, so it runs on a copy; turning the book itself round would break the
 * numbering of new requests, which reads the last entry.
 */
const latestFirst = (company: Company) => [...requestBook(company)].reverse();
const staying = ({ assignees }: ServiceRequest) => assignees.filter(({ IsRemoved }) => !IsRemoved);
const employeeOf = ({ OperatorID, ManpowerID }: Assignee) => OperatorID ?? ManpowerID;

function row(company: Company, request: ServiceRequest) {
  const { ID, ProjectID, ServiceTypeID, StateID, UserID, CreatedDate } = request;
  // Just the latest report shows in the row. Without reports at(-1) gives undefined and the repair
  // fields become null.
  const report = request.reports.at(-1);
  return {
    ID,
    ProjectID,
    ProjectName: company.projectName(ProjectID),
    RequestCode: `SR/${ProjectID}/0${ID}`,
    RequestDate: CreatedDate,
    ServiceTypeID,
    TypeName: withId(types, ServiceTypeID)?.TypeName,
    StateID,
    ProductName: withId(items, request.ProductID)?.ProductName ?? null,
    EquipmentName: withId(equipment, request.EquipmentID)?.EquipmentName ?? null,
    Remarks: request.Remarks ?? null,
    CreatedBy: UserID,
    CreatedBy1: company.nameOf(UserID),
    CreatedDate,
    RepairStatusName: withId(repairStatuses, report?.RepairStatus)?.RepairType ?? null,
    RepairDate: report?.RepairDate ?? null,
    RepairDuration: report?.RepairDuration ?? null,
    RequiredDate: request.RequiredDate ?? null,
    DesignationName: withId(designations, request.DesignationID)?.DesignationName ?? null,
    Numbers: request.Numbers ?? null,
    CategoryName: withId(categories, request.EquipmentCategoryID)?.CategoryName ?? null,
  };
}

const history = (company: Company, { reports }: ServiceRequest) =>
  reports.map(({ OperatorID, RepairStatus, StartTime, EndTime, RepairDuration, Remarks, CreatedDate }) => ({
    OperatorName: company.nameOf(OperatorID),
    RepairType: withId(repairStatuses, RepairStatus)?.RepairType,
    StartTimeForMobile: StartTime,
    EndTimeForMobile: EndTime,
    RepairDuration,
    Remarks,
    CreatedDate,
  }));

/**
 * The ID is the place in the list, counted from 1, so it can shift when a photo is deleted;
 * deletion goes by FilePath instead.
 */
const photoRows = (photos: Photo[]) =>
  photos.map(({ FileName, FileContentType, FilePath, UserID }, index) => ({
    ID: index + 1,
    FileName,
    fileType: FileContentType,
    FilePath,
    CreatedBy: UserID,
  }));

/** Both calls take the whole list: a row with an identifier is updated, one without is added. */
const assign: Handler = ({ company, body }) => {
  // The first row decides the request for the whole post; an empty body or an unknown request ends
  // in 0.
  const request = find(company, body[0]?.ServiceRequestID);
  if (!request) return 0;
  for (const posted of body) {
    const stored = request.assignees.find(({ AOID }) => AOID === posted.ID);
    // Counts the assignees of all requests, so it must be worked out again in each round: with 4
    // stored, the first new row gets 9005 and the next 9006. Removed ones are marked but still
    // count, which keeps the number from falling back.
    const AOID = 9001 + requestBook(company).flatMap(({ assignees }) => assignees).length;
    // Of a known assignee only the removal mark changes; other posted values are ignored.
    if (stored) stored.IsRemoved = posted.IsRemoved;
    else request.assignees.push({ ...posted, AOID, AssignedDate: serverTime() });
  }
  // Manpower and machinery requests are done once they are assigned, whereas breakdown and
  // maintenance stay open for repair reports.
  if (request.ServiceTypeID >= 3) request.StateID = CLOSED;
  return body.length;
};

/** Service requests for plant and machinery, with their assignees, reports and photos. */
export const serviceRequests = calls({
  'POST ServiceRequest/InsertServiceRequest/': ({ company, body }) => {
    const book = requestBook(company);
    // Takes the book to hold at least one request, with the highest number last; on an empty book
    // reading ID would throw.
    const ID = book.at(-1)!.ID + 1;
    const photos = inState<PostedPhoto>(body.documentDetails, ADDED);
    // The body is spread first so that the number, the time and the lists set here win over posted
    // values of the same name.
    book.push({
      ...body,
      ID,
      CreatedDate: serverTime(),
      photos,
      assignees: [],
      reports: [],
      reportPhotos: [],
    });
    return ID;
  },
  'GET ServiceRequest/GetServiceRequestByProject/{projectId}': ({ company, args }) => ({
    Table: latestFirst(company)
      .filter(({ ProjectID }) => ProjectID === Number(args.projectId))
      .map((request) => row(company, request)),
  }),
  'GET Dashboard/GetUnassignedServiceRequest/{userId}': ({ company, args }) => {
    // A request whose assignees have all been removed counts as waiting again, if it is still
    // open.
    const waiting = latestFirst(company).filter(
      (request) => request.StateID === OPEN && !staying(request).length,
    );
    const rows = mayAssign(company.person(args.userId))
      ? waiting.map((request) => row(company, request))
      : [];
    return list(rows, 'No records found');
  },
  'GET ServiceRequest/GetAssignedServiceRequest/{employeeId}': ({ company, args }) => [
    latestFirst(company).flatMap((request) =>
      staying(request)
        .filter((assignee) => employeeOf(assignee) === Number(args.employeeId))
        .map(({ AOID, AssignedDate }) => ({
          ...row(company, request),
          ID: AOID,
          ID1: request.ID,
          EquipmentCode: withId(equipment, request.EquipmentID)?.EquipmentCode ?? null,
          AssignedDate,
        })),
    ),
  ],
  'GET ServiceRequest/GetServiceRequestByID/{id}': ({ company, args }) => {
    const request = find(company, args.id);
    if (!request) return { Table: [] };
    // Hands out the assignees only when the request is of one of the given types, so just one of
    // the three tables can be filled: type 2 fills Table1. Removed ones are included and labelled.
    const assignees = (...ofTypes: number[]) =>
      (ofTypes.includes(request.ServiceTypeID) ? request.assignees : []).map(
        ({ EmployeeName, EquipmentName, Remarks, IsRemoved }) => ({
          EmployeeName,
          EquipmentName,
          Remarks,
          Removed: IsRemoved ? 'Removed' : 'Assigned',
        }),
      );
    return {
      Table: [row(company, request)],
      Table1: assignees(1, 2),
      Table2: assignees(3),
      Table3: assignees(4),
      Table4: history(company, request),
      Table5: photoRows(request.photos),
      Table6: photoRows(request.reportPhotos),
    };
  },
  'GET ServiceRequest/GetServiceRequestOperators/{id}': ({ company, args }) => {
    const request = find(company, args.id);
    return {
      Table: (request ? staying(request) : []).map((assignee) => {
        const person = company.employee(employeeOf(assignee));
        return { ...assignee, UserID: person?.user.UserID ?? null, PlayerID: person?.PlayerID ?? null };
      }),
    };
  },
  'POST ServiceRequest/InsertServiceRequestOperators/': assign,
  'POST ServiceRequest/UpdateServiceRequestOperator/': assign,
  'GET ServiceRequest/GetServiceRequestRepairHistory/{id}': ({ company, args }) => {
    const request = find(company, args.id);
    return request
      ? { Table: history(company, request), Table1: photoRows(request.reportPhotos) }
      : { Table: [] };
  },
  'POST ServiceRequest/InsertServiceRequestRepairHistory/': ({ company, body }) => {
    const request = find(company, body.ServiceRequestID);
    // An unknown request has an undefined state, so it gets this answer as well. The check comes
    // before anything is stored.
    if (request?.StateID !== OPEN) return 'Service Request is already closed.';
    request.reports.push({ ...body, CreatedDate: serverTime() });
    const deleted = inState<PostedPhoto>(body.documentDetails, DELETED).map(({ FilePath }) => FilePath);
    // Deleted paths are dropped before the new photos are added, so a photo deleted and added
    // again in one post under the same path survives.
    request.reportPhotos = [
      ...request.reportPhotos.filter(({ FilePath }) => !deleted.includes(FilePath)),
      ...inState<PostedPhoto>(body.documentDetails, ADDED),
    ];
    if (body.RepairStatus === REPAIRED) request.StateID = CLOSED;
    return 1;
  },
});
