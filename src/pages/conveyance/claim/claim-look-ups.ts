import { inject } from '@angular/core';
import { ERROR_MESSAGE, LOADING_PROJECTS } from '../../../constants/texts/common';
import { loadable } from '../../../core/loadable';
import { Id } from '../../../core/records';
import { list, numberOrZero, rowsUnless, sameId, table } from '../../../core/reply';
import { ScreenScope } from '../../../core/screen-scope';
import {
  ConveyanceProjectRow,
  ConveyanceService,
  ProjectDistanceRow,
  TransportModeRow,
} from '../../../services/conveyance-service';

/** What the claim form asks the server. */
export class ClaimLookUps {
  private readonly service = inject(ConveyanceService);

  readonly projects = loadable({
    fetch: () => this.service.getProjectsForConveyance(),
    read: rowsUnless('No Projects Found', list<ConveyanceProjectRow>),
    overlay: LOADING_PROJECTS,
    nothing: 'No Projects Found !!',
  });
  readonly modes = loadable({
    fetch: () => this.service.getTransportationModeForConveyance(),
    read: table<TransportModeRow>,
    overlay: LOADING_PROJECTS,
  });
  private readonly distance = loadable({
    fetch: (from: Id, to: Id) => this.service.getConveyanceDataForMobile(from, to),
    read: (reply) => table<ProjectDistanceRow>(reply)?.[0],
    overlay: LOADING_PROJECTS,
    failureToast: false,
  });

  constructor(private readonly screen: ScreenScope) {}

  /** The km between two projects: 0, with a toast, where there are none; nothing once the choice has changed. */
  async kmBetween(from: Id, to: Id): Promise<number | undefined> {
    const outcome = await this.distance.load(from, to);
    if (outcome === 'dropped') return undefined;
    if (sameId(from, to)) return this.noKM('From Project and ToProject cannot be same !!');
    if (outcome === 'failed') return this.noKM(ERROR_MESSAGE);
    return numberOrZero(this.distance.value()?.KM) || this.noKM('Project Distance Mapping Not Found');
  }

  /** A distance that is still on its way no longer counts. */
  dropDistance() {
    this.distance.reset();
  }

  private noKM(reason: string) {
    this.screen.toast(reason);
    return 0;
  }
}
