/*
 * Holds the fixed lists that a log book picks from, and serves them by category, project or
 * breakdown type. Reading types, machines and work descriptions are tied together by the numbers
 * at the top: a machine has one category, and its meters are keyed by reading type. The log book
 * calls and the seed rely on the same numbers, so an ID changed here must change there too.
 */
import { calls } from '../../model/calls';
import { table } from '../../server/replies';

/**
 * Machines and work descriptions share these numbers, which is how a machine's category leads to
 * the work it can be given.
 */
const [CRANES, CONCRETING, EARTH_MOVING] = [71, 72, 73];
/**
 * These serve both as the IDs of readingTypes and as the keys of a machine's meters; metersOf
 * works because the two are the same.
 */
const [HOURS, KILOMETRES] = [1, 2];

/**
 * metersOf filters this list, so its order is also the order in which a machine's meters are
 * shown.
 */
export const readingTypes = [
  { ID: HOURS, Name: 'Hour Meter' },
  { ID: KILOMETRES, Name: 'Kilometres' },
];

/**
 * The keys of meters say which meters the machine has, and the values what they showed at first. A
 * meter that starts at 0 still needs its key, since metersOf looks for the key and not for the
 * value.
 */
const machine = (
  ID: number,
  EquipmentName: string,
  category: number,
  project: number,
  meters: Record<number, number>,
) => ({
  ID,
  EquipmentName,
  category,
  project,
  meters,
});

/** Each with what its meters showed before its first log book. */
export const machines = [
  machine(411, 'Tower Crane 1', CRANES, 101, { [HOURS]: 5120 }),
  machine(413, 'Tower Crane 2', CRANES, 101, { [HOURS]: 860 }),
  machine(412, 'Concrete Pump 2', CONCRETING, 101, { [HOURS]: 2310 }),
  machine(414, 'Transit Mixer 7 cum, MH 12 QW 4471 (hired with driver)', CONCRETING, 101, {
    [HOURS]: 9044,
    [KILOMETRES]: 128760,
  }),
  machine(421, 'Piling Rig 4', EARTH_MOVING, 102, { [HOURS]: 3380 }),
  machine(422, 'Mobile Crane 7', CRANES, 102, { [HOURS]: 1475, [KILOMETRES]: 20310 }),
  machine(431, 'Backhoe Loader 3', EARTH_MOVING, 103, { [HOURS]: 640 }),
];

/**
 * The seeded log books name 601, 602 and 604 as operators.
 */
export const operators = [
  { ID: 601, EmployeeName: 'Ramesh Yadav' },
  { ID: 602, EmployeeName: 'Santosh Gaikwad' },
  { ID: 603, EmployeeName: 'Balwinder Singh' },
  { ID: 604, EmployeeName: 'Parameswaran Venkatasubramanian' },
];

/**
 * The category decides which machines a description is offered for: a crane gets 11, 12 and 13, a
 * pump 21 and 22.
 */
export const descriptions = [
  { id: 11, Description: 'Lifting shuttering and steel', category: CRANES },
  { id: 12, Description: 'Lifting', category: CRANES },
  { id: 13, Description: 'Unloading trucks', category: CRANES },
  { id: 21, Description: 'Pumping slab concrete', category: CONCRETING },
  { id: 22, Description: 'Carrying concrete from the batching plant', category: CONCRETING },
  { id: 31, Description: 'Boring piles', category: EARTH_MOVING },
  { id: 32, Description: 'Excavation', category: EARTH_MOVING },
];

export const units = [
  { ID: 41, UOMName: 'Tonne', UOMShortName: 'MT' },
  { ID: 42, UOMName: 'Cubic Metre', UOMShortName: 'cum' },
  { ID: 43, UOMName: 'Trip', UOMShortName: 'trip' },
];

export const rmTypes = [
  { ID: 51, Name: 'Preventive' },
  { ID: 52, Name: 'Corrective' },
];

/**
 * type is matched with the breakdownType of the path, and a breakdown row carries the same number
 * as TypeID. The seeded greasing has TypeID 2 and ReasonID 83, which agree here.
 */
const reasons = [
  { ID: 81, Reason: 'Hydraulic leak', type: 1 },
  { ID: 82, Reason: 'Power failure', type: 1 },
  { ID: 83, Reason: 'Greasing', type: 2 },
  { ID: 84, Reason: 'Oil and filter change', type: 2 },
];

/**
 * These are answered for any equipment, whatever ID the path has.
 */
const subParts = [
  { ID: 91, SubPartName: 'Hydraulic pump' },
  { ID: 92, SubPartName: 'Gear box' },
  { ID: 93, SubPartName: 'Control panel' },
];

/**
 * Keeps the reading types whose ID is a key in the machine's meters. 414 gives both rows, 411 the
 * hour meter alone, and an unknown machine an empty list.
 */
export const metersOf = (equipmentId: number) =>
  readingTypes.filter(({ ID }) =>
    machines.some((machine) => machine.ID === equipmentId && ID in machine.meters),
  );

/** What a log book and its rows can name. The categories are those of the service requests. */
export const logBookLookUps = calls({
  'GET PlantMachinery/GetEquipmentByCategoryID/{categoryId}/{projectId}/{date}': ({ args }) =>
    machines
      .filter(({ category, project }) => category === +args.categoryId && project === +args.projectId)
      .map(({ ID, EquipmentName }) => ({ ID, EquipmentName })),
  'GET PlantMachinery/GetOperatorsForOperatorLog/': () => operators,
  'GET PlantMachinery/GetReadingByEquipmentID/{equipmentId}': ({ args }) => metersOf(+args.equipmentId),
  'GET PlantMachinery/GetUnitMeasurementsForMobileApp/{companyId}': () => units,
  'GET PlantMachinery/GetProjectsForWorkDescription/{equipmentId}': ({ company }) => company.projects,
  'GET PlantMachinery/GetEquipmentWorkDescriptionByCategoryID/{categoryId}': ({ args }) =>
    descriptions.filter(({ category }) => category === +args.categoryId),
  'GET PlantMachinery/GetRMMasterForMobileApp': () => rmTypes,
  'GET PlantMachinery/GetBreakdownMaintanceByCategoryID/{breakdownType}/{categoryId}': ({ args }) =>
    reasons.filter(({ type }) => type === +args.breakdownType),
  'GET PlantMachinery/GetEquipmentSubPartByEquipmentID/{equipmentId}': () => table(subParts),
});
