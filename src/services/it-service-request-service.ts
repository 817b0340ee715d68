import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { ServerClient } from '../core/server-client';

/** IT service requests. */
@Injectable({ providedIn: 'root' })
export class ITServiceRequestService {
  private readonly server = inject(ServerClient);

  getITServiceRequestForDB(userId: number) {
    return this.server.get('wholeError', path`ITServiceRequest/GetITServiceRequestforDB/${userId}`);
  }
}
