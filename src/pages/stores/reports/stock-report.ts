import { inject, Signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { ProductsForSearch } from '../../../constants/identifiers';
import { DATA_NOT_FOUND, PRODUCT_DETAILS } from '../../../constants/texts/common';
import { loadable, LoadSettings } from '../../../core/loadable';
import { LocalStore } from '../../../core/local-store';
import { isNothing, list, sameId, table } from '../../../core/reply';
import { ProductRow } from '../../../services/store-records';
import { StoreService } from '../../../services/store-service';
import { onceChosen } from '../../../shared/fields/options';
import { Suggested } from '../../../shared/fields/suggestions';
import { itemSearch } from '../item-search';

export interface ProductSearchRow extends ProductRow {
  ProductTypeID: number | null;
}

export const MAIN_STORE = 1;
export const STORE_TYPES = [
  { label: 'Main Store', value: MAIN_STORE },
  { label: 'WIP Store', value: 3 },
];

/** How long after opening the item's field takes the focus. */
export const FOCUS_AFTER = 1000;

/**
 * Searches the products that the phone keeps, all or those of the chosen type. Where the start of the app has not
 * brought them, they are fetched now.
 */
export function searchProduct(
  control: FormControl<Suggested<ProductSearchRow> | null>,
  type?: Signal<number | null>,
) {
  const service = inject(StoreService);
  const store = inject(LocalStore);
  const products = loadable({
    fetch: async () => store.get(ProductsForSearch) ?? table(await service.getProductForSearch()),
    read: list<ProductSearchRow>,
  });
  void products.load();
  const offered = products.part((all) =>
    all.filter((product) => product && (!type || sameId(product.ProductTypeID, type()))),
  );
  return itemSearch(control, { rows: type ? onceChosen(type, offered) : offered, from: 3 });
}

/** How a report is awaited and read. Only the server's own "nothing" is toasted, not a table without rows. */
export const asReport = <Row>(none = DATA_NOT_FOUND): Omit<LoadSettings<{ rows: Row[] }>, 'fetch'> => ({
  overlay: PRODUCT_DETAILS,
  nothing: DATA_NOT_FOUND,
  read: (reply) => {
    if (isNothing(reply) || reply === none) return 'nothing there';
    const rows = table<Row>(reply);
    return rows && { rows };
  },
});
