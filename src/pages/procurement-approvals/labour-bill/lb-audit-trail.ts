/*
 * Shows the history of the labour bill handed in, by turning it into settings for the shared audit
 * trail view.
 */
import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { AuditTrailView } from '../../../shared/approvals/audit-trail-view';
import { LabourBill, labourBills } from './labour-bill';

/** The approval history of a labour bill. */
@Component({
  selector: 'page-LabourBillAuditTrail',
  imports: [AuditTrailView],
  template: `<audit-trail-view [screen]="screen" [settings]="trail()" />`,
})
export default class LBAuditTrail {
  protected readonly screen = screenScope('LBAuditTrail');
  /**
   * Taken in a field initialiser because labourBills calls inject; the returned function can then
   * run inside the computed value.
   */
  private readonly trailOf = labourBills().trail;

  readonly LB = input.required<LabourBill>();

  protected readonly trail = computed(() => this.trailOf(this.LB()));
}
