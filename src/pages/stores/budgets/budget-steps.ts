/*
 * Builds the approve and disapprove steps for a budget transaction, without any request for its
 * details. The kind contributes the refresh topic and the progress texts, and the budget signal
 * the identifiers that each call sends. It has to run in an injection context.
 */
import { inject, Signal } from '@angular/core';
import { APPORVAL_STATUSID } from '../../../constants/identifiers';
import { ScreenScope } from '../../../core/screen-scope';
import { BudgetService, PendingBudget } from '../../../services/budget-service';
import { CommonService } from '../../../services/common-service';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
import { approval, disapproval } from '../../../shared/approvals/decisions';
import { BudgetKind } from './budget-kind';

/** The decisions on a budget transaction. Its creator only reads it while it waits for himself. */
export function budgetSteps<Detail>(
  screen: ScreenScope,
  { detail, refreshTopic }: BudgetKind<Detail>,
  budget: Signal<PendingBudget>,
): ApprovalSteps {
  const commonService = inject(CommonService);
  const service = inject(BudgetService);
  // The settings are a function, so budget and user are read when it is called and not while the
  // component is still being constructed.
  return new ApprovalSteps(screen, budget, () => {
    const { ProgramRowID: id, ProjectID, EntityID, CreatedBy, PendingApprovalFor } = budget();
    // UserName is compared with creator and awaited approver, whereas UserID goes to the service.
    const { UserID, UserName } = screen.user();
    return {
      mayDecide: CreatedBy !== UserName || PendingApprovalFor !== UserName,
      refreshTopic,
      decisions: [
        approval({
          // Uses the same transaction, project and entity as the approval sent below, since all
          // come from one reading of the budget.
          approvers: () => commonService.getNextApprovers(id, ProjectID, EntityID, UserID),
          onlyNobody: 'stop',
          sending: detail.approving,
          send: (remarks, next) =>
            service.ChangeApproval(id, ProjectID, EntityID, APPORVAL_STATUSID, remarks, UserID, next),
          done: 'Material control has been authorized successfully.',
          canTryAgain: true,
        }),
        disapproval({
          takesEmptied: true,
          sending: detail.disapproving,
          // The entity comes second here, as this call takes no project.
          send: (remarks) => service.disapprove(id, EntityID, remarks, UserID),
          done: 'Budget Material has been unauthorized successfully.',
          canTryAgain: true,
        }),
      ],
    };
  });
}
