/*
 * Joins the request for a budget transaction's details with the approve and disapprove steps on
 * it. The kind supplies the request, the refresh topic and the progress texts, while the budget
 * signal supplies the identifiers. The steps receive the same loadable that is returned as
 * details, so both work on one state. Call it while a component is being constructed, because it
 * injects its services.
 */
import { inject, Signal } from '@angular/core';
import { APPORVAL_STATUSID } from '../../../constants/identifiers';
import { PLEASE_WAIT } from '../../../constants/texts/common';
import { loadable } from '../../../core/loadable';
import { tableIfAny } from '../../../core/reply';
import { ScreenScope } from '../../../core/screen-scope';
import { BudgetService, PendingBudget } from '../../../services/budget-service';
import { CommonService } from '../../../services/common-service';
import { ApprovalSteps } from '../../../shared/approvals/approval-steps';
import { approval, disapproval } from '../../../shared/approvals/decisions';
import { BudgetKind } from './budget-kind';

/** A budget transaction's details, and the decisions on it. Its creator only reads it while it waits for himself. */
export function budgetReview<Detail>(
  screen: ScreenScope,
  { detail, refreshTopic }: BudgetKind<Detail>,
  budget: Signal<PendingBudget>,
) {
  const commonService = inject(CommonService);
  const service = inject(BudgetService);
  // Budget is read inside the fetch, not here: a required input has no value yet while its
  // component is constructed.
  const details = loadable({
    fetch: () => detail.fetch(budget().ProgramRowID),
    read: tableIfAny<Detail>,
    overlay: PLEASE_WAIT,
  });
  const settings = () => {
    const { ProgramRowID: id, ProjectID, EntityID, CreatedBy, PendingApprovalFor } = budget();
    // Deciding is refused when both names are the user's. A budget created by A and waiting for A
    // gives false for A; once it waits for B, A gets true.
    const { UserID, UserName } = screen.user();
    return {
      mayDecide: CreatedBy !== UserName || PendingApprovalFor !== UserName,
      refreshTopic,
      decisions: [
        approval({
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
          // Unlike an approval, this passes no project, status or next approver.
          send: (remarks) => service.disapprove(id, EntityID, remarks, UserID),
          done: 'Budget Material has been unauthorized successfully.',
          canTryAgain: true,
        }),
      ],
    };
  };
  return { details, steps: new ApprovalSteps(screen, budget, settings, details) };
}

/**
 * Derived from the function, so a change to what it returns reaches the components that declare
 * this type.
 */
export type BudgetReview<Detail> = ReturnType<typeof budgetReview<Detail>>;
