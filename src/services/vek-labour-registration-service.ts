/*
 * Passes reads and writes of labour registrations to the server, holding no data of its own. The
 * reads use the mode `wholeError` and the two writes `fails`, so a caller must handle their
 * failures separately.
 */
import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';

/** The server's register of labourers. No screen uses it yet. */
@Injectable({ providedIn: 'root' })
export class VekLabourRegistrationService {
  private readonly server = inject(ServerClient);

  getVekLabourRegistration() {
    return this.server.get('wholeError', path`VekLabourRegistration/GetVekLabourRegistration/`);
  }

  getVekLabourRegistrationByID(registrationId: Id) {
    return this.server.get(
      'wholeError',
      path`VekLabourRegistration/GetVekLabourRegistrationByID/${registrationId}`,
    );
  }

  /**
   * Typed as a bare `object`, so the compiler checks no field name or value; the caller answers
   * for the whole shape.
   */
  insertVekLabourRegistration(registration: object) {
    return this.server.post('fails', path`VekLabourRegistration/InsertVekLabourRegistration`, registration);
  }

  updateVekLabourRegistration(registration: object) {
    return this.server.post('fails', path`VekLabourRegistration/UpdateVekLabourRegistration`, registration);
  }

  getDetailsForVekLabourDropDown() {
    return this.server.get('wholeError', path`VekLabourRegistration/GetDetailsForVekLabourDropDown/`);
  }
}
