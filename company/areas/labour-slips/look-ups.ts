/*
 * Answers the look-up requests for labour slips from fixed lists. Lists that carry a ProjectID are
 * first cut down to the project in the address by ofProject, and the slip books are then turned
 * into printed ranges by rangeRow; the other lists go out whole. The answers differ in shape: most
 * pass through table, the search for the book of one slip number gives a bare array, and the units
 * stand in Table1 beside an empty Table. The exported lists also give the stored slips their
 * names.
 */
import { calls } from '../../model/calls';
import { table } from '../../server/replies';

/** The books of paper slips that were issued to the projects. */
const ranges = [
  { ID: 71, ProjectID: 101, from: 1001, to: 1100 },
  { ID: 72, ProjectID: 101, from: 1401, to: 1500 },
  { ID: 73, ProjectID: 102, from: 2001, to: 2100 },
  { ID: 74, ProjectID: 103, from: 3001, to: 3050 },
];

/**
 * A stored slip row copies the name from here; an ID that is not listed leaves that name null.
 */
export const labourCategories = [
  { ID: 1, CategoryFullName: 'Mason (Skilled)' },
  { ID: 2, CategoryFullName: 'Shuttering Carpenter (Skilled)' },
  { ID: 3, CategoryFullName: 'Bar Bender (Skilled)' },
  { ID: 4, CategoryFullName: 'Helper (Unskilled)' },
];

/**
 * Slips look a location up by its ID alone, without the project, so the IDs must differ across all
 * projects.
 */
export const workLocations = [
  { ID: 611, ProjectID: 101, LocationName: 'Tower A, 7th Floor' },
  { ID: 612, ProjectID: 101, LocationName: 'Basement Pump Room' },
  { ID: 621, ProjectID: 102, LocationName: 'Pier 114 to 118' },
  { ID: 622, ProjectID: 102, LocationName: 'Casting Yard' },
  { ID: 631, ProjectID: 103, LocationName: 'Outpatient Block' },
];

export const activityCategories = [
  { ID: 41, ItemCategoryName: 'Masonry' },
  { ID: 42, ItemCategoryName: 'Reinforcement' },
  { ID: 43, ItemCategoryName: 'Housekeeping' },
  { ID: 44, ItemCategoryName: 'Dewatering' },
];

/**
 * A slip row may go without a unit; it is then stored with UOMID 0 and no unit name.
 */
export const units = [
  { ID: 51, UOMShortName: 'Sqm' },
  { ID: 52, UOMShortName: 'Cum' },
  { ID: 53, UOMShortName: 'MT' },
];

/** Who stands in the daily progress reports; the other parties have no row. */
const manpower = [
  { ProjectID: 101, PartyID: 801, TotalManpower: 42, Skilled: 14, UnSkilled: 25, Mat: 3 },
  { ProjectID: 101, PartyID: 802, TotalManpower: 12, Skilled: null, UnSkilled: 7, Mat: 5 },
  { ProjectID: 102, PartyID: 801, TotalManpower: 18, Skilled: 4, UnSkilled: 13, Mat: 1 },
  { ProjectID: 102, PartyID: 803, TotalManpower: 64, Skilled: 38, UnSkilled: 22, Mat: 4 },
  { ProjectID: 103, PartyID: 804, TotalManpower: 9, Skilled: 6, UnSkilled: 3, Mat: 0 },
];

/**
 * The project comes from the address as text, so it is converted before the strict comparison. A
 * text that is no number becomes NaN, which equals nothing, and the list is empty.
 */
const ofProject = <Row extends { ProjectID: number }>(rows: Row[], projectId: string) =>
  rows.filter(({ ProjectID }) => ProjectID === Number(projectId));

/**
 * Book 71 becomes the range 1001-1100. Both ends belong to the book: in project 101 slip 1100
 * finds book 71, while 1101 finds none.
 */
const rangeRow = ({ ID, from, to }: (typeof ranges)[number]) => ({ ID, Range: `${from}-${to}` });

/** What a labour slip can name. */
export const labourSlipLookUps = calls({
  'GET DepartmentLabour/GetIssueSlipRangeByProjectID/{projectId}': ({ args }) =>
    table(ofProject(ranges, args.projectId).map(rangeRow)),
  'GET DepartmentLabour/GetDPRSlipRangeByProjectIDSlipNumberForMobile/{projectId}/{slipNumber}': ({ args }) =>
    ofProject(ranges, args.projectId)
      .filter(({ from, to }) => from <= Number(args.slipNumber) && Number(args.slipNumber) <= to)
      .map(rangeRow),
  'GET DepartmentLabour/GetLabourCategoryType/': () => table(labourCategories),
  'GET DepartmentLabour/GetLocationForLabourSlipDetails/{projectId}': ({ args }) =>
    table(ofProject(workLocations, args.projectId)),
  'GET DepartmentLabour/GetActivityCategoriesForLabourSlipDetails/': () => table(activityCategories),
  'GET DepartmentLabour/GetUOMForLabourSlipDetails/': () => ({ Table: [], Table1: units }),
  'GET DepartmentLabour/GetDPRManpowerByPartyID/{projectId}/{slipDate}/{partyId}': ({ args }) =>
    table(ofProject(manpower, args.projectId).filter(({ PartyID }) => PartyID === Number(args.partyId))),
});
