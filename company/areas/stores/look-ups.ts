/*
 * Answers what the indent form needs to choose from: types, categories, products, equipment, units
 * and stock. The choices narrow from type to category to product, each filtered from the same
 * product list. The helpers are shared with the indents, which is why a stored indent shows the
 * same units and stock as the form.
 */
import { calls } from '../../model/calls';
import { withId } from '../../model/rows';
import { table } from '../../server/replies';
import { products } from '../look-ups';
import { equipment, stockOf, unitOf } from '../requisition-slips/look-ups';

export const productTypes = [
  { ID: 1, Name: 'Construction Material' },
  { ID: 2, Name: 'Safety Equipment' },
  { ID: 3, Name: 'Spares and Lubricants' },
];

/**
 * These IDs are what a product's ProductCategoryID points to; unitsOf depends on 12 being steel.
 */
export const categories = [
  { ID: 11, ItemCategoryName: 'Cement' },
  { ID: 12, ItemCategoryName: 'Steel' },
  { ID: 13, ItemCategoryName: 'Sand and Aggregate' },
  { ID: 14, ItemCategoryName: 'Masonry' },
  { ID: 15, ItemCategoryName: 'Formwork' },
  { ID: 16, ItemCategoryName: 'Protective Gear' },
  { ID: 17, ItemCategoryName: 'Oils' },
];

/**
 * Takes text as well as numbers, since IDs from a route arrive as text.
 */
export const productOf = (id: number | string) => withId(products, id);

/**
 * Goes through the categories rather than the products, so each appears once and in the order
 * above, however many products share it.
 */
export const categoriesOf = (listed: typeof products) =>
  categories.filter(({ ID }) => listed.some(({ ProductCategoryID }) => ProductCategoryID === ID));

/**
 * Not the default, so that the product's own unit stays first choice.
 */
const KILOGRAM = { UOMID: 6, UOMShortName: 'Kg', IsDefault: 0 };

/** Steel can be indented by the kilogram, too. */
export const unitsOf = (productId: number) => [
  ...unitOf(productId).map((unit) => ({ ...unit, IsDefault: 1 })),
  ...(productOf(productId)?.ProductCategoryID === 12 ? [KILOGRAM] : []),
];

/**
 * Stock is counted in the product's own unit, and only kilograms are converted: 2.5 tonnes of
 * steel give 2500. Other units return the stock unchanged.
 */
export const available = (projectId: number, productId: number, unitId: number) =>
  stockOf(projectId, productId) * (unitId === KILOGRAM.UOMID ? 1000 : 1);

/**
 * The type arrives as text from the route; one that is no number matches no product.
 */
const ofType = (typeId: string) => products.filter(({ ProductTypeID }) => ProductTypeID === Number(typeId));

/** What an indent can name. */
export const storeLookUps = calls({
  'GET Store/GetIndentType': () => table(productTypes),
  'GET Store/GetProductType': () => table(productTypes),
  'GET Store/GetItemCategories/{typeId}/{projectId}/{userId}': ({ args }) =>
    table(categoriesOf(ofType(args.typeId))),
  'GET Store/GetItemNames/{typeId}/{categoryId}': ({ args }) =>
    table(
      ofType(args.typeId).filter(({ ProductCategoryID }) => ProductCategoryID === Number(args.categoryId)),
    ),
  'GET Store/GetEquipmentsForMaterialIndent/{projectId}': ({ args }) =>
    equipment.filter(({ ProjectID }) => ProjectID === Number(args.projectId)),
  'GET Store/GetUOMByItemId/{itemId}': ({ args }) => ({
    Table: unitsOf(Number(args.itemId)),
    Table1: [{ SecondaryCategoryID: (productOf(args.itemId)?.ProductCategoryID ?? 0) * 10 }],
  }),
  'GET Store/GetAvailableQuantityForIndent/{itemId}/{uomId}/{projectId}/{indentDate}': ({ args }) =>
    table([
      { AvailableQuantity: available(Number(args.projectId), Number(args.itemId), Number(args.uomId)) },
    ]),
});
