/*
 * Configures the shared pending list for confirmations and decides which review a row opens. The
 * list fetches by the user's ID, draws a card for each row, and hands an opened row to `reviewOf`,
 * which picks the screen by approval level. A review that has been saved publishes `REVIEWED`, the
 * topic named here for refreshing the list.
 */
import { Component, inject } from '@angular/core';
import { EMP_CONFIRMATION_APPROVAL, NO_EMP_CONFIRMATION_MESSAGE } from '../../../constants/texts/conveyance';
import { table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { Destination, to } from '../../../core/screens';
import {
  EmployeeConfirmationService,
  PendingConfirmation,
} from '../../../services/employee-confirmation-service';
import { PendingList, PendingListSettings } from '../../../shared/approvals/pending-list';
import { untilEmpty } from '../../../shared/approvals/pending-rows';
import { detailLine } from '../../../shared/cards/info-cells';
import { REVIEWED } from './review';

/** The confirmations that wait for the user's review. */
@Component({
  selector: 'employee-confirmation-approval',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class EmployeeConfirmationApprovalComponent {
  private readonly service = inject(EmployeeConfirmationService);
  protected readonly screen = screenScope('EmployeeConfirmationApprovalComponent');

  protected readonly list: PendingListSettings<PendingConfirmation> = {
    title: 'Emp. Confirmation Approval',
    fetch: (user) => this.service.GetEmployeeConfirmationApprovalsByUserID(user.UserID),
    read: untilEmpty(table),
    overlay: { text: EMP_CONFIRMATION_APPROVAL, ms: 3000 },
    card: (row) => [
      { width: 12, icon: 'person', text: row.EmployeeName, tone: 'strong' },
      detailLine('Confirmation Date :', row.ConfirmationDate),
    ],
    opens: reviewOf,
    refreshTopic: REVIEWED,
    nothingLeft: NO_EMP_CONFIRMATION_MESSAGE,
    homeTopic: 'HRMSApprovalDashboardLoaded',
  };
}

/**
 * Level 1 goes to the rating review, level 2 and above to the review that builds on it. `Number`
 * also accepts a level sent as text: '3' opens the second screen. A missing level becomes NaN,
 * fails both comparisons and gives no destination, as does 0. The row travels as `approval`, the
 * input that both screens require.
 */
function reviewOf(approval: PendingConfirmation): Destination | undefined {
  const level = Number(approval.ApprovalLevel);
  if (level === 1) return to('EmployeeConfirmationApprovalDetailsComponent', { approval });
  if (level >= 2) return to('EmployeeConfirmationApprovalLevelTwoDetailsComponent', { approval });
  return undefined;
}
