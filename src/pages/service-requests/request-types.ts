import { MECHANIC_ALREADY_ADDED } from '../../constants/texts/service-requests';
import { Id } from '../../core/records';

/** Who or what is assigned to a request. */
export interface AssigneeKind {
  caption: string;
  source: 'employees' | 'equipment';
  idField: 'OperatorID' | 'ManpowerID' | 'MachineryID';
  nameField: 'EmployeeName' | 'EquipmentName';
  /** Where the details of a request list them. */
  table: 'Table1' | 'Table2' | 'Table3';
  alreadyAdded: string;
}

/** The fields of a new request that only some types have. */
export const TYPE_FIELDS = [
  'item',
  'equipment',
  'requiredDate',
  'designation',
  'category',
  'number',
] as const;

export interface RequestType {
  name: string;
  /** A repair stays open until a report closes it; a supply is done with its assignment. */
  is: 'repair' | 'supply';
  asks: (typeof TYPE_FIELDS)[number][];
  assignee: AssigneeKind;
}

const mechanic: AssigneeKind = {
  caption: 'Mechanic',
  source: 'employees',
  idField: 'OperatorID',
  nameField: 'EmployeeName',
  table: 'Table1',
  alreadyAdded: MECHANIC_ALREADY_ADDED,
};

const manpower: AssigneeKind = {
  caption: 'Manpower',
  source: 'employees',
  idField: 'ManpowerID',
  nameField: 'EmployeeName',
  table: 'Table2',
  alreadyAdded: 'Menpower is already Added.',
};

const machinery: AssigneeKind = {
  caption: 'Machinery',
  source: 'equipment',
  idField: 'MachineryID',
  nameField: 'EquipmentName',
  table: 'Table3',
  alreadyAdded: 'Machinery is already Added.',
};

const TYPES = new Map<number, RequestType>([
  [1, { name: 'Breakdown', is: 'repair', asks: ['item', 'equipment'], assignee: mechanic }],
  [2, { name: 'Maintenance', is: 'repair', asks: ['item', 'equipment', 'requiredDate'], assignee: mechanic }],
  [3, { name: 'Manpower', is: 'supply', asks: ['designation', 'number'], assignee: manpower }],
  [4, { name: 'Machinery', is: 'supply', asks: ['category', 'number'], assignee: machinery }],
]);

/** Nothing for a type that the app does not know. */
export const requestType = (serviceTypeId: Id | null | undefined) => TYPES.get(Number(serviceTypeId));
