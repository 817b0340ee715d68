/** The category that most items of a slip share, which decides who approves it, and the count that made it so. */
interface SlipCategory {
  itemCategory: number | null;
  previousFrequency: number;
}

/** The category of an item; not every product has one. */
type Category = number | null | undefined;

export const NO_CATEGORY: SlipCategory = { itemCategory: 0, previousFrequency: 0 };

const countOf = (category: Category, listed: Category[]) =>
  listed.filter((other) => (other ?? null) === (category ?? null)).length;

/**
 * The new item, which is the last one listed, gives the slip its category once that is more frequent than any
 * before.
 */
export function afterAdding(slip: SlipCategory, listed: Category[]): SlipCategory {
  const added = listed.at(-1);
  const count = countOf(added, listed);
  if (count <= slip.previousFrequency) return slip;
  return { itemCategory: added ?? slip.itemCategory, previousFrequency: count };
}

/** When an item of the slip's own category goes, the first of those left gives it its category. */
export function afterRemoving(slip: SlipCategory, removed: Category, left: Category[]): SlipCategory {
  if (!left.length) return NO_CATEGORY;
  if (slip.itemCategory !== (removed ?? null)) return slip;
  return { itemCategory: left[0] ?? null, previousFrequency: countOf(left[0], left) };
}

/** Only its name tells that equipment is hired, as in "HIRE-CP-02 Concrete Pump". */
export const isHired = (equipmentName: string) => equipmentName.split('-')[0].toLowerCase().includes('hi');

export interface StockRow {
  AsOnDateQuantity: number | null;
}

/** What the store has of a product, by its answer. */
export const quantityIn = (rows: StockRow[] = []) => rows[0]?.AsOnDateQuantity ?? 0;

/** Why the store can't issue so much; nothing where it can. */
export function shortage(available: unknown, required: unknown): string | undefined {
  if (!(Number(available) > 0)) return 'Available Quantity Must be Greater Than 0';
  if (Number(required) <= Number(available)) return undefined;
  return 'Required Quantity cannot be more than Available Quantity';
}
