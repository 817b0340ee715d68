/*
 * Refreshes the stored look-up lists from the server. One wait for spare time comes before three
 * requests that run side by side, so a slow or failing one does not hold up the others. Each reply
 * is taken apart into its tables, and `keep` writes those that are there to the local store.
 */
import { inject, Injectable } from '@angular/core';
import { LocalStore, StoredKey, StoredValues } from '../core/local-store';
import { list, table } from '../core/reply';
import { Session } from '../core/session';
import { SpareTime } from '../core/spare-time';
import { DepartmentalLabourService } from '../services/departmental-labour-service';
import { StoreService } from '../services/store-service';

/**
 * The lists that forms look names up in, some of them the user's own. An answer without a list keeps the old one.
 * They can hold megabytes, so they are fetched, and then stored, in spare time.
 */
@Injectable({ providedIn: 'root' })
export class LookUpLists {
  private readonly labourService = inject(DepartmentalLabourService);
  private readonly storeService = inject(StoreService);
  private readonly session = inject(Session);
  private readonly spareTime = inject(SpareTime);
  private readonly store = inject(LocalStore);

  async refresh() {
    await this.spareTime.next();
    void this.saveProducts();
    // Without a signed-in user the request goes out for user 0.
    void this.saveProductsForMRIS(this.session.user()?.UserID ?? 0);
    void this.getPartyForLabourSlip();
  }

  private async saveProducts() {
    const reply = await this.storeService.getProductForSearch();
    await this.spareTime.next();
    this.keep('ProductsForSearch', table(reply));
  }

  private async saveProductsForMRIS(userId: number) {
    const reply = await this.storeService.getProductsForMRIS(userId).catch(() => undefined);
    await this.spareTime.next();
    // The request and the wait take time, in which someone else may have signed in; he must not
    // get the lists of the former user.
    if (!this.session.isStillOf(userId)) return;
    this.keep('ProductsForMRIS', table(reply));
    // Each table is kept by itself: a reply without Table3 renews the items and employees but
    // leaves the stored parties.
    this.keep('localItems', table(reply, 'Table1'));
    this.keep('localParties', table(reply, 'Table3'));
    this.keep('localEmployees', table(reply, 'Table2'));
  }

  private async getPartyForLabourSlip() {
    const reply = await this.labourService.getPartyForLabourSlip('0').catch(() => undefined);
    this.keep('PartyForLabourSlip', list(reply));
  }

  /**
   * Only a missing list is passed over. An empty array is truthy, so it replaces the old rows.
   */
  private keep<K extends StoredKey>(key: K, rows: StoredValues[K] | undefined) {
    if (rows) this.store.set(key, rows);
  }
}
