/*
 * Answers the stock register, the product search and the multisite report on spare, repairable and
 * scrap material. The first two work out their figures from the stock that the requisition slips
 * look up, while the multisite calls read a table kept here. Projects, categories and items reach
 * those calls as identifiers joined by "-", and one shared filter serves both the choices offered
 * and the final report.
 */
import { calls } from '../../model/calls';
import { table } from '../../server/replies';
import { products } from '../look-ups';
import { stockOf, unitOf } from '../requisition-slips/look-ups';
import { categoriesOf, productOf } from './look-ups';

const NOT_FOUND = 'Data Not Found.';
/**
 * The stage in the address is matched against these keys; one that is not among them leaves the
 * report unfiltered.
 */
const STAGES: Record<string, 'Spare' | 'UnderRepair' | 'Scrap'> = {
  102: 'Spare',
  108: 'UnderRepair',
  109: 'Scrap',
};

/**
 * A row is one product in one project. A 0 drops the row from the report of that stage: 108 keeps
 * just the 25 and the 48, both of product 307.
 */
const sparable = [
  {
    ProjectID: 101,
    product: 307,
    Spare: 140,
    UnderRepair: 25,
    Scrap: 60,
    ReleaseDate: 'After the 12th floor',
  },
  { ProjectID: 101, product: 308, Spare: 20, UnderRepair: 0, Scrap: 4, ReleaseDate: '' },
  { ProjectID: 102, product: 303, Spare: 6.5, UnderRepair: 0, Scrap: 1.2, ReleaseDate: null },
  { ProjectID: 102, product: 307, Spare: 0, UnderRepair: 48, Scrap: 0, ReleaseDate: null },
];

/** Whether "12-15-20" names an identifier; "null" names every one. */
const names = (ids: string, id: number) => ids === 'null' || ids.split('-').includes(String(id));

/**
 * Filters the products, not the rows, so 307 comes once even when projects 101 and 102 are both
 * asked for.
 */
const sparableProducts = (projects: string, categories = 'null') =>
  products.filter(
    ({ ID, ProductCategoryID }) =>
      names(categories, ProductCategoryID) &&
      sparable.some((row) => row.product === ID && names(projects, row.ProjectID)),
  );

const described = (productId: number) => ({
  ProductCode: `MAT-${productId}`,
  ProductName: productOf(productId)?.ProductName,
});
const unitName = (productId: number) => unitOf(productId).at(0)?.UOMShortName;

/** Work in progress holds a quarter of what the main store does. */
const held = (projectId: number, productId: number, storeType: string) =>
  stockOf(projectId, productId) / (storeType === '3' ? 4 : 1);

/** The three reports on stock. */
export const stockReports = calls({
  'GET Store/GetStockRegister/{projectId}/{typeId}/{from}/{to}/{productId}/{storeType}/{userId}': ({
    args,
  }) => {
    const id = Number(args.productId);
    const stock = held(Number(args.projectId), id, args.storeType);
    if (!stock) return NOT_FOUND;
    // The figures must balance: a stock of 40 gives 20 opening + 80 received - 60 dispatched = 40,
    // and the totals below 640 - 600 = 40.
    const moved = {
      OpeningQty: stock / 2,
      ReceivedQty: stock * 2,
      DispatchedQty: stock * 1.5,
      TotalQty: stock,
    };
    return table([
      {
        ...described(id),
        ...moved,
        TotalReceivedQty: stock * 16,
        TotalDispatchedQty: stock * 15,
        UOMName: unitName(id),
      },
    ]);
  },
  'GET Store/GetSearchProductStock/{userId}/{productId}/{storeType}': ({ company, args }) => {
    const id = Number(args.productId);
    const rows = company.projects.map((project) => ({
      ...project,
      ...described(id),
      Quantity: held(project.ProjectID, id, args.storeType),
      Unit: unitName(id),
    }));
    return table(
      rows.filter(({ Quantity }) => Quantity),
      NOT_FOUND,
    );
  },
  'GET Store/GetPrimaryCategoriesForMultisite/{userId}/{flag}/{projects}': ({ args }) =>
    table(categoriesOf(sparableProducts(args.projects))),
  'GET Store/GetProductNameForMultisite/{userId}/{flag}/{projects}/{categories}': ({ args }) =>
    table(sparableProducts(args.projects, args.categories)),
  'GET Store/GetMultisiteSparableDetails/{projects}/{categories}/{items}/{stage}/{userId}/{flag1}/{flag2}': ({
    company,
    args,
  }) => {
    const wanted = sparableProducts(args.projects, args.categories).filter(({ ID }) => names(args.items, ID));
    // The project is tested again because the wanted list knows products alone: asked for project
    // 101, product 307 would otherwise bring in its row of project 102.
    const rows = sparable
      .filter((row) => names(args.projects, row.ProjectID) && wanted.some(({ ID }) => ID === row.product))
      .filter((row) => !(args.stage in STAGES) || row[STAGES[args.stage]])
      .map(({ product, ...row }) => ({
        ...row,
        ...described(product),
        ProjectName: company.projectName(row.ProjectID),
        UOM: unitName(product),
      }));
    return table(rows, 'Multisite Details not found');
  },
});
