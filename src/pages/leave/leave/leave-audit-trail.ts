/*
 * Shows the history of one application by turning the row it is given into settings for the shared
 * audit trail view.
 */
import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { AuditTrailView } from '../../../shared/approvals/audit-trail-view';
import { leaves, PendingLeave } from './leave';

/** The approval history of an application for leave. */
@Component({
  selector: 'velmora-leaveAuditTrail',
  imports: [AuditTrailView],
  template: `<audit-trail-view [screen]="screen" [settings]="trail()" />`,
})
export default class LeaveAuditTrail {
  protected readonly screen = screenScope('LeaveAuditTrail');
  private readonly trailOf = leaves().trail;

  readonly Approval = input.required<PendingLeave>();

  /**
   * Computed because the required input is not set during construction; the first read comes from
   * the template.
   */
  protected readonly trail = computed(() => this.trailOf(this.Approval()));
}
