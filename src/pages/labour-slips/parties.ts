import { inject } from '@angular/core';
import { loadable, Loaded } from '../../core/loadable';
import { LocalStore } from '../../core/local-store';
import { Id } from '../../core/records';
import { list } from '../../core/reply';
import { DepartmentalLabourService } from '../../services/departmental-labour-service';
import { PartyRow } from '../../services/mris-service';

/** The parties that a slip can name. */
export interface Parties {
  listed: Loaded<PartyRow[]>;
  /** Only where each project has its own. */
  load?: (projectId: Id) => Promise<unknown>;
}

/** Those of all projects, which the app has fetched at its start. Where that has failed, they are fetched here. */
export function cachedParties(): Parties {
  const store = inject(LocalStore);
  const service = inject(DepartmentalLabourService);
  const listed = loadable({
    fetch: async () => store.get('PartyForLabourSlip') ?? service.getPartyForLabourSlip('0'),
    read: list<PartyRow>,
  });
  void listed.load();
  return { listed };
}

export function projectParties(): Parties {
  const service = inject(DepartmentalLabourService);
  const listed = loadable({
    fetch: (projectId: Id) => service.getPartyForLabourSlip(projectId),
    read: list<PartyRow>,
  });
  return { listed, load: (projectId) => listed.load(projectId) };
}
