/*
 * Builds the list screen that safety and quality share; a concrete screen adds the template and
 * provides SIDE. The side supplies the calls, texts, screen names and topic, and the class ties
 * them together. A chosen project makes listByProject fetch rows for the user, card turns a row
 * into cells with statusPill working out the first, and routeToDetails opens the form screen with
 * the row.
 */
import { Directive, inject } from '@angular/core';
import { isOne, list, rowsUnless } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { NonConformityRow, ObservationNCRStatus } from '../../../services/site-records';
import { dateText } from '../../../shared/cards/format';
import { Cell, Cells } from '../../../shared/cards/info-cells';
import { listByProject } from '../../../shared/projects/list-by-project';
import { ownThenOnly, ProjectChoice, projectsOfPage } from '../../../shared/projects/project-choice';
import { SIDE } from '../side';

const STATUS: Record<ObservationNCRStatus, Cell> = {
  Open: { text: 'Open', tone: 'bad' },
  InProcess: { text: 'In Process', tone: 'waiting' },
  Close: { text: 'Close', tone: 'good' },
};

/** How far it has come, with a pencil where the user may work on it. */
function statusPill({
  NcrStatus,
  ObservationNCRCode,
  IsCreator,
  IsResponsible,
}: NonConformityRow): Cell | null {
  // A missing NcrStatus, or one without an entry in STATUS, leaves this falsy, and the card then
  // gets no status pill.
  const status = NcrStatus && STATUS[NcrStatus];
  // A closed row, or one without a code, shows no pencil even to its creator.
  const mayEdit =
    NcrStatus !== 'Close' && ObservationNCRCode != null && (isOne(IsCreator) || isOne(IsResponsible));
  return status && { ...status, as: 'pill', width: 12, icon: mayEdit ? 'create' : undefined };
}

/** The non-conformities of a project, each with the part that the user has in it. */
@Directive()
export abstract class NonConformityList {
  /**
   * Must stay the first field: the initialisers below run in order and read it. side.calls() also
   * injects a service, which works only while the instance is being built.
   */
  private readonly side = inject(SIDE);
  private readonly calls = this.side.calls();
  private readonly screen = screenScope(this.side.list.screen);

  protected readonly project = new ProjectChoice({
    source: projectsOfPage(this.side.list.page),
    first: ownThenOnly,
    overlay: { text: this.side.loading, ms: 1000 },
  });
  protected readonly nonConformities = listByProject(this.project, {
    fetch: (projectId) => this.calls.rows(this.screen.user().UserID, projectId),
    read: rowsUnless(this.side.list.noRows, list<NonConformityRow>),
    nothing: this.side.list.nothing,
    failureToast: false,
  });

  constructor() {
    this.screen.listen(this.side.reloadTopic, this.nonConformities.reload);
  }

  /**
   * An entry whose condition fails leaves false or undefined in the array instead of a cell.
   * SectionName and FloorName depend on ActivityName: without it, none of the three appears.
   */
  protected readonly card = (row: NonConformityRow): Cells => [
    statusPill(row),
    { icon: 'barcode', text: row.ObservationNCRCode, tone: 'strong' },
    { icon: 'calendar', text: dateText(row.AuditDate) },
    { icon: 'person', text: row.AuditType },
    ...(row.ActivityName ? [row.ActivityName, row.SectionName, row.FloorName] : []).map((text): Cell => ({
      icon: 'list',
      text,
    })),
    row.CheckListParameterName != null && { icon: 'list', text: row.CheckListParameterName },
    { icon: 'list', text: row.Status },
    this.side.list.closingDate?.(row),
    row.ActionDuration != null && { icon: 'alarm', text: row.ActionDuration, tone: 'bad' },
    isOne(row.IsCreator) && { as: 'pill', text: 'Creator', tone: 'good' },
    isOne(row.IsResponsible) && { as: 'pill', text: 'Responsible', tone: 'bad' },
  ];

  protected routeToDetails(SiteObservationNC: NonConformityRow) {
    this.screen.open(this.side.form.screen, { SiteObservationNC });
  }
}
