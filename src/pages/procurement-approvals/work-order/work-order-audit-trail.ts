/*
 * Turns the order passed in as approval into trail settings through workOrders().trail, for the
 * shared audit-trail-view to draw.
 */
import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { AuditTrailView } from '../../../shared/approvals/audit-trail-view';
import { WorkOrder, workOrders } from './work-order';

/** The approval history of a work order. */
@Component({
  imports: [AuditTrailView],
  template: `<audit-trail-view [screen]="screen" [settings]="trail()" />`,
})
export default class WorkOrderAuditTrail {
  protected readonly screen = screenScope('WorkOrderAuditTrail');
  private readonly trailOf = workOrders().trail;

  /**
   * The name must match the key in to('WorkOrderAuditTrail', { approval: row }).
   */
  readonly approval = input.required<WorkOrder>();

  protected readonly trail = computed(() => this.trailOf(this.approval()));
}
