/*
 * Lists the observations of the chosen project as cards and leads on to their details or to the
 * entry form. The project choice drives the fetch, and the side decides which service, screens and
 * reply reader are used. A message on the side's reload topic fetches the rows again, which is how
 * a saved correction reaches the list. A component has to extend the class and provide SIDE.
 */
import { Directive, inject } from '@angular/core';
import { NO_SITE_OBSERVATIONS_FOUND } from '../../../constants/texts/site-observations';
import { screenScope } from '../../../core/screen-scope';
import { ObservationNCRStatus, SiteObservationRow } from '../../../services/site-records';
import { dateText } from '../../../shared/cards/format';
import { Cell, Cells } from '../../../shared/cards/info-cells';
import { listByProject } from '../../../shared/projects/list-by-project';
import { ownThenOnly, ProjectChoice, projectsOfPage } from '../../../shared/projects/project-choice';
import { OBSERVATION_PAGE, SIDE } from '../side';

/**
 * Keyed by the status type, so a status added there will not compile until it has a pill here.
 */
const STATUS: Record<ObservationNCRStatus, Cell> = {
  Open: { as: 'pill', text: 'Status : Open', tone: 'bad' },
  InProcess: { as: 'pill', text: 'Status : In Process', tone: 'waiting' },
  Close: { as: 'pill', text: 'Status : Close', tone: 'good' },
};

/** The observations of a project. One that has raised no non-conformity can still be edited. */
@Directive()
export abstract class ObservationList {
  private readonly side = inject(SIDE);
  private readonly service = inject(this.side.service);
  private readonly screen = screenScope(this.side.list.screen);

  protected readonly project = new ProjectChoice({
    source: projectsOfPage(OBSERVATION_PAGE),
    first: ownThenOnly,
    overlay: { text: this.side.list.loading, ms: 3000 },
  });
  protected readonly siteObservations = listByProject(this.project, {
    fetch: (projectId) => this.service.getSiteObservation(projectId),
    read: this.side.list.read,
    nothing: NO_SITE_OBSERVATIONS_FOUND,
    failureToast: false,
  });

  constructor() {
    // The topic differs by side, so a corrected safety observation does not make the quality list
    // reload.
    this.screen.listen(this.side.reloadTopic, this.siteObservations.reload);
  }

  /**
   * A cell may come out as false or empty where the row lacks the value. Without an NCCode its
   * cell drops out and Creator takes width 6; with one, Creator takes 12.
   */
  protected readonly card = (row: SiteObservationRow): Cells => [
    { icon: 'barcode', text: row.SiteObservationCode, tone: 'strong' },
    { icon: 'calendar', text: dateText(row.AuditDate) },
    { icon: 'list', text: row.ActivityName },
    { icon: 'list', text: row.SectionName },
    { icon: 'list', text: row.FloorName },
    { icon: 'people', text: row.ResponsiblePerson1 },
    { icon: 'list', text: row.ObservationType },
    row.NCCode != null && { icon: 'barcode', text: row.NCCode },
    { icon: 'person', text: row.Creator, width: row.NCCode == null ? 6 : 12 },
    row.NCRStatus && STATUS[row.NCRStatus],
    this.lastCell(row),
  ];

  protected routeToDetails(SiteObservation: SiteObservationRow) {
    this.screen.open(this.side.detail.screen, { SiteObservation });
  }

  private routeToEdit(SiteObservation: SiteObservationRow) {
    this.screen.open(this.side.entry.screen, { SiteObservation });
  }

  /** What can be done next, or when it was closed. */
  private lastCell(row: SiteObservationRow): Cell | false {
    // A closed non-conformity offers no action, just its closing date, and no cell at all if that
    // date is null.
    if (row.NCRStatus === 'Close') {
      return row.ClosingDate != null && { icon: 'calendar', text: row.ClosingDate, tone: 'bad' };
    }
    // A row without an NCCode can still be edited. Once it has one, the tap opens the details
    // screen instead.
    return row.NCCode == null
      ? { text: 'Edit', tap: () => this.routeToEdit(row) }
      : { text: 'Close NC', tap: () => this.routeToDetails(row) };
  }
}
