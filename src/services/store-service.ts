import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { ServerClient } from '../core/server-client';

/** Stores and stock. */
@Injectable({ providedIn: 'root' })
export class StoreService {
  private readonly server = inject(ServerClient);

  getProductForSearch() {
    return this.server.get('errorBody', path`Store/GetProductsForApplication`);
  }

  getProductsForMRIS(userId: number) {
    return this.server.get('fails', path`MRIS/GetProductsForMRIS/${userId}`);
  }

  getMRISApprovals(userId: number) {
    return this.server.get('errorBody', path`MRIS/GetMRISApprovals/${userId}`);
  }
}
