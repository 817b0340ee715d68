/*
 * Shows one log book's approval history in the shared audit trail view, with settings that
 * logBookFamily() derives from the approval given as input.
 */
import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { PendingLogBook } from '../../../services/log-book-records';
import { AuditTrailView } from '../../../shared/approvals/audit-trail-view';
import { logBookFamily } from './log-book-family';

/** The approval history of a log book. */
@Component({
  selector: 'page-LogbookAuditTrail',
  imports: [AuditTrailView],
  template: `<audit-trail-view [screen]="screen" [settings]="trail()" />`,
})
export default class LogbookAuditTrail {
  protected readonly screen = screenScope('LogbookAuditTrail');
  private readonly trailOf = logBookFamily().trail;

  readonly approval = input.required<PendingLogBook>();

  /**
   * Computed rather than set once, because a required input can't be read while the fields are
   * being initialised.
   */
  protected readonly trail = computed(() => this.trailOf(this.approval()));
}
