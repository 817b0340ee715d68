/*
 * Shows the approval history of one indent by giving the shared `audit-trail-view` a set of
 * settings. These say how the steps are fetched and how they become cells: the first step supplies
 * the header, and `entryCells` lays out a single step.
 */
import { Component, inject, input } from '@angular/core';
import { LOADING_AUDIT_TRAIL } from '../../../../constants/texts/stores';
import { screenScope } from '../../../../core/screen-scope';
import { IndentListRow } from '../../../../services/store-records';
import { StoreService } from '../../../../services/store-service';
import {
  AuditTrailEntry,
  AuditTrailSettings,
  AuditTrailView,
} from '../../../../shared/approvals/audit-trail-view';
import { fullDate } from '../../../../shared/cards/format';
import { Cells, statusCell } from '../../../../shared/cards/info-cells';

/** The first step also tells of the indent. */
type IndentStep = AuditTrailEntry & { IndentCode?: string; IndentDate?: string; CreatedBy?: string };

/** The approval history of an indent from the list of its project. */
@Component({
  selector: 'page-showVMIAuditTrail',
  imports: [AuditTrailView],
  template: `<audit-trail-view [screen]="screen" [settings]="trail" />`,
})
export default class ShowVMIAuditTrail {
  private readonly service = inject(StoreService);
  protected readonly screen = screenScope('ShowVMIAuditTrail');

  readonly Indent = input.required<IndentListRow>();

  protected readonly trail: AuditTrailSettings = {
    title: 'Audit Trails',
    overlay: LOADING_AUDIT_TRAIL,
    // A required input throws when it is read before it is set, so `Indent` is read inside the
    // function and not while the settings are built. A null or undefined reply becomes an empty
    // list.
    fetch: async () => (await this.service.getMIAuditTrail(this.Indent().ID)) ?? [],
    header: ([first]: IndentStep[]) => (first ? headerCells(first) : []),
    entry: entryCells,
  };
}

/**
 * This constant lies below the class that uses it, which works because `header` calls it only
 * after the module has been evaluated.
 */
const headerCells = (first: IndentStep): Cells => [
  { icon: 'barcode', text: first.IndentCode, tone: 'strong' },
  { icon: 'calendar', text: fullDate(first.IndentDate) },
  { width: 12, icon: 'person', text: first.CreatedBy },
];

function entryCells(step: AuditTrailEntry): Cells {
  // There may be no cell for an action, in which case the last entry is falsy. Otherwise a copy is
  // widened, leaving the original cell as it was.
  const status = statusCell(step.Action);
  return [
    { width: 12, icon: 'person', text: step.ActionedBy, tone: 'strong' },
    { icon: 'calendar', text: fullDate(step.ReceivedOn) },
    step.ActionedOn != null && { icon: 'calendar', text: fullDate(step.ActionedOn) },
    step.IsReference !== '' && { icon: 'people', text: step.IsReference },
    step.Remarks !== '' && { width: 12, icon: 'create', text: step.Remarks },
    status && { ...status, width: 12 },
  ];
}
