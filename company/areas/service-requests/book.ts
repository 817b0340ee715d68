/*
 * Defines the shape of service requests and fills the book that holds them with five examples.
 * Each request carries its own photos, assignees and reports, so whatever concerns it is found in
 * one object. Small builders supply the defaults, and the examples state only what differs. Dates
 * are reckoned from the server time at the moment the book is filled.
 */
import { books } from '../../model/calls';
import { serverTime } from '../../model/clock';
import { REPAIRED } from './look-ups';

/**
 * The two values of StateID used here; the builder below starts a request as OPEN unless its
 * details say otherwise.
 */
export const [OPEN, CLOSED] = [2, 3];

export interface Photo {
  FileName: string;
  FileContentType: string;
  FilePath: string;
  UserID: number;
}

export interface Assignee {
  AOID: number;
  /**
   * Holds an EmployeeID, whereas the OperatorID of a report holds a UserID, so the two must not be
   * compared directly.
   */
  OperatorID?: number | null;
  ManpowerID?: number | null;
  MachineryID?: number | null;
  EmployeeName?: string;
  EquipmentName?: string;
  Remarks: string | null;
  IsRemoved: number;
  AssignedDate: string;
}

export interface Report {
  /** A user. */
  OperatorID: number;
  RepairStatus: number;
  StartTime: string;
  EndTime: string;
  RepairDate: string;
  /**
   * Hours and minutes with a dot between, not a decimal fraction: from 09:30 to 12:10 is 2 hours
   * and 40 minutes, written '2.40'.
   */
  RepairDuration: string;
  Remarks: string | null;
  CreatedDate: string;
}

export interface ServiceRequest {
  ID: number;
  ProjectID: number;
  ServiceTypeID: number;
  StateID: number;
  UserID: number;
  CreatedDate: string;
  Remarks?: string | null;
  /**
   * Which of these optional fields are filled goes with the service type. In the examples types 1
   * and 2 name a product and an equipment, type 3 a designation, type 4 an equipment category, and
   * the last two also give Numbers.
   */
  ProductID?: number | null;
  EquipmentID?: number | null;
  RequiredDate?: string | null;
  DesignationID?: number | null;
  EquipmentCategoryID?: number | null;
  Numbers?: number | null;
  photos: Photo[];
  assignees: Assignee[];
  reports: Report[];
  /**
   * Belongs to the request as a whole; nothing ties a photo to one report.
   */
  reportPhotos: Photo[];
}

/** Every request, the oldest first. */
export const requestBook = books<ServiceRequest[]>(({ people: { engineer, mechanic, bothWings } }) => {
  // The details are spread last and so replace the defaults. The empty lists are made anew for
  // each call, so no two requests share one.
  const request = (ID: number, daysAgo: number, details: Partial<ServiceRequest>): ServiceRequest => ({
    ID,
    ProjectID: 101,
    ServiceTypeID: 1,
    StateID: OPEN,
    UserID: engineer.user.UserID,
    CreatedDate: serverTime(-daysAgo),
    photos: [],
    assignees: [],
    reports: [],
    reportPhotos: [],
    ...details,
  });
  const photo = (FileName: string, UserID: number): Photo => ({
    FileName,
    FileContentType: 'image/png',
    FilePath: `~/UploadedFiles/ServiceRequest/${FileName}`,
    UserID,
  });
  // Gives the mechanic's EmployeeID, not the UserID that the reports and photos use.
  const assigned = (AOID: number, daysAgo: number, Remarks: string): Assignee => ({
    AOID,
    OperatorID: mechanic.user.EmployeeID,
    EmployeeName: 'Ganesh More',
    Remarks,
    IsRemoved: 0,
    AssignedDate: serverTime(-daysAgo),
  });
  const report = (daysAgo: number, RepairStatus: number, Remarks: string): Report => ({
    OperatorID: mechanic.user.UserID,
    RepairStatus,
    StartTime: '09:30',
    EndTime: '12:10',
    RepairDate: serverTime(-daysAgo),
    RepairDuration: '2.40',
    Remarks,
    CreatedDate: serverTime(-daysAgo),
  });

  // IDs rise while ages fall from 12 days to 1, which keeps the oldest first; a further request
  // belongs at the end. Reports within a request run the same way: 211 is CLOSED and its last
  // report is REPAIRED, while 212 has a report of status 1 and stays OPEN.
  return [
    request(211, 12, {
      StateID: CLOSED,
      ProductID: 352,
      EquipmentID: 412,
      Remarks: 'Pump loses pressure after ten minutes; oil is leaking at the left delivery cylinder',
      photos: [photo('oil leak.png', engineer.user.UserID)],
      assignees: [assigned(9001, 12, 'Take the seal kit along')],
      reports: [report(11, 2, 'Piston seal is torn'), report(9, REPAIRED, 'Seal replaced, trial run done')],
      reportPhotos: [photo('torn seal.png', mechanic.user.UserID)],
    }),
    request(212, 4, {
      ServiceTypeID: 2,
      ProductID: 351,
      EquipmentID: 413,
      RequiredDate: serverTime(3),
      Remarks: '500 hours service',
      assignees: [assigned(9002, 3, 'Before the slab casting')],
      reports: [report(2, 1, 'Slew ring greased')],
      reportPhotos: [photo('slew ring.png', mechanic.user.UserID)],
    }),
    request(213, 2, { ServiceTypeID: 3, DesignationID: 62, Numbers: 2, Remarks: 'For the night shift' }),
    request(214, 1, { ServiceTypeID: 4, EquipmentCategoryID: 71, Numbers: 1, Remarks: 'To unload steel' }),
    request(215, 1, { ProjectID: 102, UserID: bothWings.user.UserID, ProductID: 353, EquipmentID: 421 }),
  ];
});
