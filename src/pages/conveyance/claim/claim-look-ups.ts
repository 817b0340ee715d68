import { inject } from '@angular/core';
import { ERROR_MESSAGE, LOADING_PROJECTS } from '../../../constants/texts/common';
import { CONVEYANCE_SAME_PROJECTS } from '../../../constants/texts/conveyance';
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
import { Fare } from './fare';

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
  readonly distance = loadable({
    fetch: async (from: Id, to: Id) => {
      const reply = await this.service.getConveyanceDataForMobile(from, to);
      // No project has a way to itself, whatever the server says, or whether it says anything.
      return sameId(from, to) ? { Table: [] } : reply;
    },
    read: (reply: unknown) => {
      const rows = table<ProjectDistanceRow>(reply);
      return rows && (rows[0] ?? 'nothing there');
    },
    arrived: (row, from, to) => this.takeDistance(row, sameId(from, to)),
    overlay: LOADING_PROJECTS,
  });

  constructor(
    private readonly screen: ScreenScope,
    private readonly fare: Fare,
  ) {}

  /** The claim has no km of a former pair of projects, nor any while those of the new one are on their way. */
  findDistance(from: Id | null, to: Id | null) {
    this.fare.takeDistance(0);
    if (from && to) void this.distance.load(from, to);
    else this.distance.reset();
  }

  private takeDistance(row: ProjectDistanceRow | undefined, isOneProject: boolean) {
    const km = numberOrZero(row?.KM);
    if (isOneProject) this.screen.toast(CONVEYANCE_SAME_PROJECTS);
    else if (!km) this.screen.toast(row ? 'Project Distance Mapping Not Found' : ERROR_MESSAGE);
    this.fare.takeLateDistance(km);
  }
}
