/** The user record as the server gives it at sign-in. */
export interface UserRow {
  UserID: number;
  UserName: string;
  Password: string;
  CompanyID: number;
  ProjectID: number;
  /**
   * Runs in a range of its own, so an identifier of the wrong kind finds nobody: Company.person(7)
   * gives user 7, while Company.employee(7) gives undefined.
   */
  EmployeeID: number;
  EmpCode: string;
  FirstName: string;
  LastName: string;
  DesignationID: number;
  DesignationName: string;
  Email: string;
  Mobile: string;
  BirthDate: string;
  /**
   * The key is missing, not null, for people without a picture: person() spreads `false` into the
   * record there, which adds nothing.
   */
  ImageInfoFileName?: string;
  LoginDepartmentID: number;
  LoginEmpChannelID: number;
  LocationID: number;
  /**
   * An employee identifier, not a user identifier: 510 stands for user 10. Look it up with
   * Company.employee, as Company.person(510) finds nobody.
   */
  SupervisorID: number;
  SupervisorPlayerId: string;
  IsAdministrator: boolean;
  /**
   * A number where IsAdministrator is a boolean. This flag and HRMSUser both come from `wings`:
   * 'both' sets the two to 1 and 'none' leaves the two at 0.
   */
  ERPUser: number;
  HRMSUser: number;
}

/**
 * Page and module together tell a right, since everyRight holds ManageSiteObservation.aspx under
 * Safety and again under Quality. One row there has no PageName, so code that reads the page must
 * allow for undefined.
 */
export interface PermissionRow {
  PageName?: string;
  ModuleName: string;
  CanView: number;
  CanAdd: number;
  CanEdit: number;
}

/** One of the company's people: the user record, and what the server knows beside it. */
export interface Person {
  user: UserRow;
  /** The push service's name for this person's phone. */
  PlayerID: string;
  /**
   * Can be the same array as another person's. Company copies the people with structuredClone,
   * which keeps such sharing inside the copy, so a push here would give the right to everyone who
   * holds the list. Assign a new array instead, as Company.grant does.
   */
  rights: PermissionRow[];
  /** The dashboard sections that the person may see. */
  sections: string[];
  mustChangePassword: boolean;
}

export const PASSWORD = 'site';

/**
 * person() falls back to project 101 and some people name 102, so those two must stay.
 * projectCodes is keyed by the same numbers and needs an entry for each project added here.
 */
export const projects = [
  { ProjectID: 101, ProjectName: 'Lakeview Towers, Pune' },
  { ProjectID: 102, ProjectName: 'Metro Line 4, Thane' },
  { ProjectID: 103, ProjectName: 'City Hospital, Nashik' },
];

/** The short names of the projects. */
export const projectCodes: Record<number, string> = { 101: 'LVT-PUNE', 102: 'ML4-THANE', 103: 'CH-NASHIK' };

/**
 * Takes the page without its ending: right('LeadPlanner', 'BD') yields "LeadPlanner.aspx". The
 * three flags are fixed at 1, so a weaker right has to be written out as a literal, like the last
 * row of everyRight.
 */
export const right = (page: string, ModuleName: string): PermissionRow => ({
  PageName: `${page}.aspx`,
  ModuleName,
  CanView: 1,
  CanAdd: 1,
  CanEdit: 1,
});

/**
 * This row and the next two have names because shorter lists below use them again. The lists hold
 * the same objects, so a change to a row in place shows in each of them.
 */
const labourSlips = right('ManageDailyDepartmentalLabourSlip', 'DepartmentalLabour');
const requisitionSlips = right('MaterialRequisitionIssueSlip', 'Store');
const logBooks = right('ManageOperatorLog', 'P & M');

const everyRight = [
  labourSlips,
  requisitionSlips,
  logBooks,
  right('ManageActivityActual', 'Planning'),
  right('ManageQualityCheckList', 'Quality'),
  right('ServiceRequest', 'P & M'),
  right('AssignMechanic', 'P & M'),
  right('ManageSiteObservation', 'Safety'),
  right('ManageSiteObservation', 'Quality'),
  right('ManageObservationSafetyNCR', 'Safety'),
  right('ManageObservationQualityNCR', 'Quality'),
  right('ManageRoutineCheckList', 'Safety'),
  right('VendorDirectory', 'SubContract'),
  right('ITServiceRequest', 'Admin'),
  right('LeadProfile', 'BD'),
  right('LeadPlanner', 'BD'),
  right('UpcomingProjectsInfo', 'BD'),
  right('CompanyMaster', 'BD'),
  right('MaterialPurchaseIndent', 'Store'),
  right('ReportMaterialStock', 'Store'),
  right('ReportMasterStockStatement', 'Store'),
  right('ReportSparableMaterialDetails', 'Store'),
  right('RptSiteObservationQC', 'Quality'),
  { ModuleName: 'Store', CanView: 1, CanAdd: 0, CanEdit: 0 },
];

/**
 * Five people hold this one array, so giving a single person another section takes a new array,
 * not a push.
 */
const everySection = [
  'Summary Dashboard(Mobile)',
  'Delay/Ahead Snapshot(Mobile)',
  'Activity Milestone(Mobile)',
  'Open NCR against Site Observation',
  'Man Power Planning',
  'Quarterly Sales Bill Amount',
  'Quarterly Labour Bill Amount',
  'Quarterly Expense Bill Amount',
  'Quarterly Composite Bill Amount',
];

/** Head of HR: the supervisor whom most people name. */
const SUPERVISOR = 10;

/**
 * What person() cannot work out from the number. The defaults apply through `??`, so an empty list
 * or a 0 that is given stays as given.
 */
interface Details {
  name: string;
  designation: string;
  born: string;
  wings: 'ERP' | 'HRMS' | 'both' | 'none';
  project?: number;
  /** Projects, where nothing else is said. */
  department?: number;
  rights?: PermissionRow[];
  sections?: string[];
  administrator?: boolean;
  /**
   * Missing means yes, the reverse of the two flags around it, which default to false.
   */
  picture?: boolean;
  mustChangePassword?: boolean;
}

/**
 * Pads the number to the twelve digits of a UUID's last group: 7 gives
 * 00000000-0000-4000-8000-000000000007. The same number gives the same text, so a
 * SupervisorPlayerId equals the PlayerID of that supervisor.
 */
const playerId = (number: number) => `00000000-0000-4000-8000-${String(number).padStart(12, '0')}`;

/** `number` gives a person's identifiers: 7 is user 7, employee 507, code OSK-0507. */
function person(number: number, details: Details): Person {
  // A name must be exactly two words with one space between them. A third word would be dropped,
  // and a single one would leave LastName undefined and put "undefined" into the email address.
  const [FirstName, LastName] = details.name.split(' ');
  // Nobody is their own supervisor: number 10 gets number 1, so SupervisorID 501, and everybody
  // else gets 510.
  const supervisor = number === SUPERVISOR ? 1 : SUPERVISOR;
  return {
    user: {
      UserID: number,
      UserName: FirstName.toLowerCase(),
      Password: PASSWORD,
      CompanyID: 1,
      ProjectID: details.project ?? 101,
      EmployeeID: 500 + number,
      EmpCode: `OSK-0${500 + number}`,
      FirstName,
      LastName,
      DesignationID: 20 + number,
      DesignationName: details.designation,
      Email: `${FirstName}.${LastName}@oskra.example`,
      Mobile: `98200100${String(number).padStart(2, '0')}`,
      BirthDate: `${details.born}T00:00:00`,
      ...(details.picture !== false && { ImageInfoFileName: `${FirstName}.png` }),
      LoginDepartmentID: 3,
      LoginEmpChannelID: details.department ?? 2,
      LocationID: 1,
      SupervisorID: 500 + supervisor,
      SupervisorPlayerId: playerId(supervisor),
      IsAdministrator: details.administrator ?? false,
      ERPUser: details.wings === 'ERP' || details.wings === 'both' ? 1 : 0,
      HRMSUser: details.wings === 'HRMS' || details.wings === 'both' ? 1 : 0,
    },
    PlayerID: playerId(number),
    rights: details.rights ?? [],
    sections: details.sections ?? [],
    mustChangePassword: details.mustChangePassword ?? false,
  };
}

/** The people of the company by the part they play. Each signs in with the first name in small letters. */
export const people = {
  administrator: person(1, {
    name: 'Anita Deshmukh',
    designation: 'ERP Administrator',
    born: '1979-02-11',
    wings: 'ERP',
    sections: everySection,
    administrator: true,
  }),
  approver: person(2, {
    name: 'Meera Kulkarni',
    designation: 'Project Manager',
    born: '1982-07-23',
    wings: 'ERP',
    rights: everyRight,
    sections: everySection,
  }),
  secondApprover: person(3, {
    name: 'Rajesh Iyer',
    designation: 'General Manager (Projects)',
    born: '1974-11-05',
    wings: 'ERP',
    rights: everyRight,
    sections: everySection,
  }),
  thirdApprover: person(4, {
    name: 'Kavita Menon',
    designation: 'Director (Operations)',
    born: '1969-04-30',
    wings: 'ERP',
    rights: everyRight,
    sections: everySection,
  }),
  referrer: person(5, {
    name: 'Suresh Patil',
    designation: 'Purchase Manager',
    department: 3,
    born: '1980-09-14',
    wings: 'ERP',
    rights: [requisitionSlips],
    picture: false,
  }),
  engineer: person(6, {
    name: 'Arjun Pawar',
    designation: 'Site Engineer',
    born: '1994-01-19',
    wings: 'ERP',
    rights: [labourSlips, requisitionSlips, logBooks],
  }),
  withoutRights: person(7, {
    name: 'Imran Shaikh',
    designation: 'Trainee Engineer',
    born: '2000-06-02',
    wings: 'ERP',
    picture: false,
  }),
  bothWings: person(8, {
    name: 'Priya Nair',
    designation: 'Planning Engineer',
    born: '1990-12-08',
    wings: 'both',
    project: 102,
    rights: everyRight,
    sections: everySection,
  }),
  employee: person(9, {
    name: 'Rohan Joshi',
    designation: 'Accounts Executive',
    department: 5,
    born: '1992-03-27',
    wings: 'HRMS',
  }),
  supervisor: person(SUPERVISOR, {
    name: 'Sunita Rao',
    designation: 'Head of Human Resources',
    department: 1,
    born: '1977-08-16',
    wings: 'HRMS',
  }),
  newcomer: person(11, {
    name: 'Farah Khan',
    designation: 'Quality Engineer',
    department: 4,
    born: '1997-10-21',
    wings: 'ERP',
    rights: [right('ManageQualityCheckList', 'Quality')],
    mustChangePassword: true,
  }),
  withoutWing: person(12, {
    name: 'Vikram Singh',
    designation: 'Consultant',
    born: '1985-05-13',
    wings: 'none',
    project: 102,
  }),
  mechanic: person(13, {
    name: 'Ganesh More',
    designation: 'Senior Mechanic',
    born: '1983-02-17',
    wings: 'ERP',
  }),
  secondMechanic: person(14, {
    name: 'Salim Ansari',
    designation: 'Auto Electrician',
    born: '1991-09-03',
    wings: 'ERP',
    picture: false,
  }),
};

/**
 * Taken from the keys above, so a new entry there becomes a role that Company.grant accepts.
 * Entries must stay plain data, because structuredClone throws on a function.
 */
export type Role = keyof typeof people;

export const fullName = ({ FirstName, LastName }: UserRow) => `${FirstName} ${LastName}`;
