import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { ServerClient } from '../core/server-client';

/** One approval family's number of items that wait for the user. */
export interface ApprovalCount {
  PageName: string;
  Count: number;
}

/** The figures of the ERP home and its dashboards. */
@Injectable({ providedIn: 'root' })
export class ERPDashBoardService {
  private readonly server = inject(ServerClient);

  getApprovalCounts(userId: number) {
    return this.server.get('fails', path`Dashboard/GetApprovalCountsForERP/${userId}`);
  }
}
