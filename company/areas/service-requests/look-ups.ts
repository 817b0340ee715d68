/*
 * Supplies the fixed lists behind the service request forms and answers the calls that fetch them.
 * The lists are linked by number: a machine points to its product through item and to its site
 * through project, and a product names the projects where it is offered. The handlers filter these
 * arrays by the path arguments and cut the rows down to what a form shows, while requests.ts looks
 * up the same rows by ID to turn stored numbers into names.
 */
import { calls } from '../../model/calls';
import type { Person } from '../../model/people';
import { list } from '../../server/replies';

export const ASSIGN_PAGE = 'AssignMechanic.aspx';

/** Who holds the page holds it on every project. */
export const mayAssign = (person: Person | undefined) =>
  !!person?.rights.some(({ PageName }) => PageName === ASSIGN_PAGE);

/**
 * The numbers carry meaning in requests.ts: from 3 upwards a request closes on assignment, and 1
 * and 2 share one table of assignees while 3 and 4 have their own. Renumbering would change both.
 */
export const types = [
  { ID: 1, TypeName: 'Breakdown' },
  { ID: 2, TypeName: 'Maintenance' },
  { ID: 3, TypeName: 'Manpower' },
  { ID: 4, TypeName: 'Machinery' },
];

export const items = [
  { ID: 351, ProductName: 'Tower Crane', projects: [101] },
  { ID: 352, ProductName: 'Concrete Pump, Stationary, 46 cum per hour', projects: [101] },
  { ID: 353, ProductName: 'Piling Rig', projects: [102] },
  { ID: 354, ProductName: 'Mobile Crane', projects: [101, 102] },
];

export const equipment = [
  { ID: 411, EquipmentName: 'Tower Crane 1', EquipmentCode: 'OWN-TC-01', item: 351, project: 101 },
  { ID: 413, EquipmentName: 'Tower Crane 2', EquipmentCode: 'OWN-TC-03', item: 351, project: 101 },
  { ID: 412, EquipmentName: 'Concrete Pump 2', EquipmentCode: 'HIRE-CP-02', item: 352, project: 101 },
  { ID: 421, EquipmentName: 'Piling Rig 4', EquipmentCode: 'OWN-PR-04', item: 353, project: 102 },
  { ID: 422, EquipmentName: 'Mobile Crane 7', EquipmentCode: 'HIRE-MC-07', item: 354, project: 102 },
];

export const designations = [
  { ID: 61, DesignationName: 'Crane Operator' },
  { ID: 62, DesignationName: 'Rigger' },
  { ID: 63, DesignationName: 'Welder' },
];

export const categories = [
  { ID: 71, CategoryName: 'Cranes' },
  { ID: 72, CategoryName: 'Concreting' },
  { ID: 73, CategoryName: 'Earth Moving' },
];

/** The status that closes a request. */
export const REPAIRED = 3;

/**
 * REPAIRED is used as the ID here, so the choice a form offers and the test that closes a request
 * cannot drift apart.
 */
export const repairStatuses = [
  { ID: 1, RepairType: 'Under Repair' },
  { ID: 2, RepairType: 'Waiting for Spares' },
  { ID: REPAIRED, RepairType: 'Repaired' },
];

const NONE = 'No records Found';

const named = ({ ID, EquipmentName }: (typeof equipment)[number]) => ({ ID, EquipmentName });

/** What the forms of the service requests offer, and whom they tell. */
export const serviceRequestLookUps = calls(
  {
    'GET ServiceRequest/GetServiceRequestTypes/': () => ({ Table: types }),
    'GET ServiceRequest/GetProductsForServiceRequest/{projectId}': ({ args }) => {
      // Path arguments are text and includes compares strictly, so without Number no project would
      // match. Project 102 gives 353 and 354.
      const rows = items.filter(({ projects }) => projects.includes(Number(args.projectId)));
      return list(
        rows.map(({ ID, ProductName }) => ({ ID, ProductName })),
        NONE,
      );
    },
    'GET ServiceRequest/GetEquipmentByItemCategoryID/{itemId}/{projectId}': ({ args }) => {
      // Both must match: 351 on 101 gives machines 411 and 413, while 354 on 101 gives none,
      // though the product is offered there, because its one machine stands on 102.
      const rows = equipment.filter(
        ({ item, project }) => item === +args.itemId && project === +args.projectId,
      );
      return list(rows.map(named), NONE);
    },
    'GET ServiceRequest/GetEquipmentsForServiceRequest': () => equipment.map(named),
    'GET ServiceRequest/GetDesignations?CompanyID': () => designations,
    'GET PlantMachinery/GetEquipmentCategory/{categoryType}': () => categories,
    'GET ServiceRequest/GetRepairStatusTypes/': () => repairStatuses,
    'GET Common/GetUsersByProjectAndPagewise/{projectId}/{pageName}': ({ company, args }) =>
      Object.values(company.people)
        .filter(({ rights }) => rights.some(({ PageName }) => PageName === args.pageName))
        .map(({ user, PlayerID }) => ({ UserID: user.UserID, PlayerID })),
  },
  (company) => company.grant('engineer', 'ServiceRequest', 'P & M'),
);
