/** A flag as the server sends it: 1, true or "1"; read it with `isOne`. */
export type Flag = number | boolean | string;

/** An identifier as the server sends it: a number or a text; compare it with `sameId`. */
export type Id = number | string;

/** The signed-in user as the server knows him; the password is kept as a digest only. */
export interface UserContext {
  UserID: number;
  UserName: string;
  Password?: string;
  CompanyID: number;
  ProjectID: number;
  EmployeeID?: number;
  EmpCode: string;
  FirstName: string;
  LastName: string;
  DesignationID: number;
  DesignationName: string;
  Email: string;
  Mobile: string;
  BirthDate: string;
  ImageInfoFileName?: string;
  LoginDepartmentID: number;
  LoginEmpChannelID: number;
  LocationID: number;
  SupervisorID: number;
  SupervisorPlayerId: string;
  IsAdministrator: Flag;
  ERPUser: Flag;
  HRMSUser: Flag;
}

/** The user's rights on one page of the server. */
export interface PermissionRow {
  PageName?: string;
  ModuleName: string;
  CanView: Flag;
  CanAdd: Flag;
  CanEdit: Flag;
}

export interface DashboardPermissionRow {
  SectionName: string;
}

/** An employee whom the user may report on. */
export interface ReportEmployeeRow {
  ID: number;
  EmpName: string;
}

/** How the push service knows this device. */
export interface DevicePushIds {
  userId: string;
  pushToken: string;
}
