/*
 * Holds the fixed lists that a requisition slip picks from, along with the stock of the site
 * stores and the units of products. One call sends the lists together, not narrowed to a project,
 * except that projects without a store are left out. Two more calls give the unit of a product and
 * the quantity a store holds. The stock is a constant, and no slip is booked out of it here.
 */
import { calls } from '../../model/calls';
import { parties } from '../look-ups';

/**
 * Slips and quality check lists point here with their BlockID, so changing a row affects the names
 * shown in both.
 */
export const sections = [
  { ID: 11, SectionName: 'Tower A', ProjectID: 101 },
  { ID: 12, SectionName: 'Tower B', ProjectID: 101 },
  { ID: 13, SectionName: 'Podium and Club House', ProjectID: 101 },
  { ID: 21, SectionName: 'Viaduct P12 to P18', ProjectID: 102 },
  { ID: 22, SectionName: 'Kapurbawdi Station', ProjectID: 102 },
];

/**
 * Shared with the quality check lists too, through FloorID.
 */
export const floors = [
  { ID: 111, FloorName: 'Basement 1', ProjectID: 101 },
  { ID: 112, FloorName: '7th Floor', ProjectID: 101 },
  { ID: 121, FloorName: 'Pier Cap', ProjectID: 102 },
  { ID: 122, FloorName: 'Concourse', ProjectID: 102 },
];

/**
 * A list apart from the activities with quality checks. The two agree on 211, 212 and 221, but 222
 * stands only here, so keep the shared ids in step.
 */
export const activities = [
  { ID: 211, ActivityName: 'Slab Casting', ProjectID: 101 },
  { ID: 212, ActivityName: 'Brickwork', ProjectID: 101 },
  { ID: 221, ActivityName: 'Reinforcement', ProjectID: 102 },
  { ID: 222, ActivityName: 'Shuttering', ProjectID: 102 },
];

export const equipment = [
  { ID: 411, EquipmentName: 'OWN-TC-01 Tower Crane', ProjectID: 101 },
  { ID: 412, EquipmentName: 'HIRE-CP-02 Concrete Pump', ProjectID: 101 },
  { ID: 421, EquipmentName: 'OWN-PR-04 Piling Rig', ProjectID: 102 },
  { ID: 422, EquipmentName: 'HIRE-MC-07 Mobile Crane', ProjectID: 102 },
];

export const employees = [
  { ID: 506, EmployeeName: 'Arjun Pawar', ProjectID: 101 },
  { ID: 507, EmployeeName: 'Imran Shaikh', ProjectID: 101 },
  { ID: 511, EmployeeName: 'Farah Khan', ProjectID: 101 },
  { ID: 508, EmployeeName: 'Priya Nair', ProjectID: 102 },
  { ID: 512, EmployeeName: 'Vikram Singh', ProjectID: 102 },
];

/** The site stores, each with what it holds by product. Neither has any plywood (307). */
const stores: { ProjectID: number; ChannelID: number; stock: Record<string, number> }[] = [
  {
    ProjectID: 101,
    ChannelID: 31,
    stock: { 301: 420, 302: 18.5, 303: 12.25, 304: 64, 305: 88, 306: 24000, 308: 35, 309: 12, 310: 6 },
  },
  {
    ProjectID: 102,
    ChannelID: 32,
    stock: { 301: 1150, 302: 42, 303: 96.4, 304: 120, 305: 210, 306: 3500, 308: 80, 309: 26, 310: 14 },
  },
];

/**
 * Finds the store by project, where the call for the available quantity goes by channel. An
 * unknown project and a product that is not held both give 0: product 307 has none in either
 * store.
 */
export const stockOf = (projectId: number, productId: number) =>
  stores.find(({ ProjectID }) => ProjectID === projectId)?.stock[productId] ?? 0;

/**
 * Each product is listed under one unit only. Were it listed twice, a stored slip would take the
 * first, as it reads just the first row of unitOf. The ids are numbers, and includes would not
 * match them with text, so the call converts its argument beforehand.
 */
const units = [
  { UOMID: 1, UOMShortName: 'Bag', products: [301] },
  { UOMID: 2, UOMShortName: 'MT', products: [302, 303] },
  { UOMID: 3, UOMShortName: 'Cum', products: [304, 305] },
  { UOMID: 4, UOMShortName: 'Nos', products: [306, 307, 308, 310] },
  { UOMID: 5, UOMShortName: 'Pair', products: [309] },
];

/** The unit of a product, as a list of one row. */
export const unitOf = (productId: number) =>
  units
    .filter(({ products }) => products.includes(productId))
    .map(({ UOMID, UOMShortName }) => ({ UOMID, UOMShortName }));

/** What a requisition slip can name, and what the stores hold. */
export const requisitionSlipLookUps = calls({
  'GET MRIS/GetMRISProjects/{userId}': ({ company }) => ({
    Table: company.projects.filter(({ ProjectID }) => stores.some((store) => store.ProjectID === ProjectID)),
    Table1: sections,
    Table2: floors,
    Table3: activities,
    Table4: stores.map(({ ProjectID, ChannelID }) => ({ ProjectID, ChannelID })),
    Table5: equipment,
    Table6: employees,
    Table7: parties,
  }),
  'GET MRIS/GetUOMByPro/{productId}': ({ args }) => unitOf(Number(args.productId)),
  'GET MRIS/GetAvailableQuantity/{productId}/{uomId}/{channelId}': ({ args }) => {
    // An unknown channel still gives one row, with quantity 0. The product id can stay text,
    // because object keys are text anyway: channel 31 and product '302' give 18.5.
    const store = stores.find(({ ChannelID }) => ChannelID === Number(args.channelId));
    return [{ AsOnDateQuantity: store?.stock[args.productId] ?? 0 }];
  },
});
