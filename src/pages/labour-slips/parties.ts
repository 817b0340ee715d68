import { inject } from '@angular/core';
import { loadable } from '../../core/loadable';
import { LocalStore } from '../../core/local-store';
import { Id } from '../../core/records';
import { list, rowsIfAny } from '../../core/reply';
import { DepartmentalLabourService } from '../../services/departmental-labour-service';
import { PartyRow } from '../../services/mris-service';

/** The parties that a slip can name. */
export interface Parties {
  rows(): PartyRow[];
  /** Only where each project has its own. */
  load?(projectId: Id): Promise<unknown>;
}

/** Those of all projects, as the app fetched them at its start. */
export function cachedParties(): Parties {
  const store = inject(LocalStore);
  return { rows: () => rowsIfAny<PartyRow>(store.get('PartyForLabourSlip')) };
}

export function projectParties(): Parties {
  const service = inject(DepartmentalLabourService);
  return loadable({
    fetch: (projectId: Id) => service.getPartyForLabourSlip(projectId),
    read: list<PartyRow>,
  });
}
