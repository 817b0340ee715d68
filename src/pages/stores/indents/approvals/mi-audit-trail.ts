/*
 * Shows the approval history of one pending indent, with the trail settings that indentApprovals
 * makes from it.
 */
import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../../../core/screen-scope';
import { AuditTrailView } from '../../../../shared/approvals/audit-trail-view';
import { PendingIndent } from '../../../../services/store-records';
import { indentApprovals } from './indent-approvals';

/** The approval history of a pending indent. */
@Component({
  selector: 'page-MIAuditTrail',
  imports: [AuditTrailView],
  template: `<audit-trail-view [screen]="screen" [settings]="trail()" />`,
})
export default class MIAuditTrail {
  protected readonly screen = screenScope('MIAuditTrail');
  private readonly trailOf = indentApprovals().trail;

  /**
   * Capitalised like the key in the list's trail destination; the two must stay equal.
   */
  readonly Indent = input.required<PendingIndent>();

  /**
   * Follows the input, so another indent gives new settings.
   */
  protected readonly trail = computed(() => this.trailOf(this.Indent()));
}
