/*
 * Serves products, parties, projects and employees to screens of several areas. Products and
 * parties are fixed lists, while projects and people are read from the company at each call, and
 * each answer picks just the fields it needs. One of the two project calls also looks at the page:
 * for ASSIGN_PAGE it answers an empty list unless mayAssign accepts the user, and for other pages
 * it gives the company's projects.
 */
import { calls } from '../model/calls';
import { fullName } from '../model/people';
import { ASSIGN_PAGE, mayAssign } from './service-requests/look-ups';

/**
 * The order matters: the first three are also sent as a separate table with the products for MRIS.
 */
export const products = [
  { ID: 301, ProductName: 'Cement OPC 53 Grade, 50 kg bag', ProductTypeID: 1, ProductCategoryID: 11 },
  { ID: 302, ProductName: 'TMT Bar Fe 500D, 12 mm', ProductTypeID: 1, ProductCategoryID: 12 },
  { ID: 303, ProductName: 'TMT Bar Fe 500D, 16 mm', ProductTypeID: 1, ProductCategoryID: 12 },
  { ID: 304, ProductName: 'River Sand, Coarse', ProductTypeID: 1, ProductCategoryID: 13 },
  { ID: 305, ProductName: 'Aggregate 20 mm', ProductTypeID: 1, ProductCategoryID: 13 },
  { ID: 306, ProductName: 'Fly Ash Brick 230 x 110 x 75', ProductTypeID: 1, ProductCategoryID: 14 },
  { ID: 307, ProductName: 'Shuttering Plywood 12 mm', ProductTypeID: 1, ProductCategoryID: 15 },
  { ID: 308, ProductName: 'Safety Helmet, Yellow', ProductTypeID: 2, ProductCategoryID: 16 },
  { ID: 309, ProductName: 'Safety Shoes, Size 9', ProductTypeID: 2, ProductCategoryID: 16 },
  { ID: 310, ProductName: 'Hydraulic Oil VG 68, 20 l', ProductTypeID: 3, ProductCategoryID: 17 },
];

/**
 * Sent both with the products for MRIS and as the answer for labour slips, so a change shows in
 * the two places.
 */
export const parties = [
  { ID: 801, PartyName: 'Shree Ganesh Labour Contractors' },
  { ID: 802, PartyName: 'Patil Brothers Masonry' },
  { ID: 803, PartyName: 'Sahyadri Bar Benders' },
  { ID: 804, PartyName: 'Konkan Electricals' },
];

/** The lists that the app keeps on the phone, and those that screens of every area ask for. */
export const lookUps = calls({
  'GET Store/GetProductsForApplication': () => ({
    Table: products.map(({ ID, ProductName, ProductTypeID }) => ({ ID, ProductName, ProductTypeID })),
  }),
  'GET MRIS/GetProductsForMRIS/{userId}': ({ company, args }) => {
    // The products for MRIS carry their category and leave out the type; the list for the whole
    // application does the reverse.
    const rows = products.map(({ ID, ProductName, ProductCategoryID }) => ({
      ID,
      ProductName,
      ProductCategoryID,
    }));
    // ID is the employee's number here, not the user's. Priority counts from 1 in the order in
    // which the company holds its people.
    const employees = Object.values(company.people).map(({ user }, index) => ({
      ID: user.EmployeeID,
      EmployeeName: fullName(user),
      Priority: index + 1,
    }));
    // Table1 repeats the first three products for a known user and is empty for an unknown one. In
    // Table2 every project carries the same list of employees, whichever people work there.
    return {
      Table: rows,
      Table1: company.person(args.userId) ? rows.slice(0, 3) : [],
      Table2: company.projects.map(({ ProjectID }) => ({ ProjectID, localData: employees })),
      Table3: parties,
    };
  },
  'GET DepartmentLabour/GetPartyForLabourSlip/{projectId}': () => parties,
  'GET Common/GetProjectsByCompanywiseAndPagewiseUserID/{companyId}/{userId}/{closureType}/{pageName}': ({
    company,
    args,
  }) => (args.pageName !== ASSIGN_PAGE || mayAssign(company.person(args.userId)) ? company.projects : []),
  'GET Common/GetProjectsByCompanywiseAndPagewiseUserID/{companyId}/{userId}/{pageName}': ({ company }) =>
    company.projects,
  'GET ServiceRequest/GetEmployeesForServiceRequest/': ({ company }) =>
    Object.values(company.people).map(({ user, PlayerID }) => ({
      ID: user.EmployeeID,
      UserID: user.UserID,
      PlayerID,
      EmployeeName: fullName(user),
    })),
  'GET User/GetUserNames/': ({ company }) =>
    Object.values(company.people).map(({ user }) => ({ UserID: user.UserID, UserName: fullName(user) })),
});
