import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { ServerClient } from '../core/server-client';

/** Departmental labour slips. */
@Injectable({ providedIn: 'root' })
export class DepartmentalLabourService {
  private readonly server = inject(ServerClient);

  getPartyForLabourSlip(projectId: string) {
    return this.server.get('fails', path`DepartmentLabour/GetPartyForLabourSlip/${projectId}`);
  }
}
