/*
 * Shows one budget transaction with its figures, its documents and the approval controls. The
 * parent passes in the review, the kind and the pending approval, and the type parameter ties
 * review and kind to the same sort of detail. The figures are loaded through the review, the
 * documents through a loadable of this component.
 */
import { Component, inject, input, OnInit } from '@angular/core';
import { loadable } from '../../../core/loadable';
import { BudgetService, PendingBudget } from '../../../services/budget-service';
import { ApprovalFrame } from '../../../shared/approvals/approval-frame';
import { CardList } from '../../../shared/cards/card-list';
import { RowOf } from '../../../shared/cards/row-of';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { DocumentLinks, documentsIn } from '../../../shared/files/document-links';
import { BudgetKind } from './budget-kind';
import { BudgetReview } from './budget-review';

const BUDGET_DOCUMENTS = 7;

/** A budget transaction of either kind with its figures and documents, and the approver's decision on it. */
@Component({
  selector: 'budget-detail',
  imports: [ApprovalFrame, CardList, DocumentLinks, LoadNotice, RowOf],
  templateUrl: './budget-detail.html',
  styleUrl: './budget-detail.css',
  host: { class: 'whole-screen' },
})
export class BudgetDetail<Detail> implements OnInit {
  private readonly service = inject(BudgetService);

  readonly review = input.required<BudgetReview<Detail>>();
  readonly kind = input.required<BudgetKind<Detail>>();
  readonly approval = input.required<PendingBudget>();

  protected readonly documentFiles = loadable({
    // The approval is read when the load starts, not when the field is created, because a required
    // input has no value during construction.
    fetch: () => this.service.downloadDocument(BUDGET_DOCUMENTS, this.approval().ProgramRowID),
    read: documentsIn,
    failureToast: false,
  });

  ngOnInit() {
    // The two loads run side by side, so slow documents do not hold up the figures.
    void this.review().details.load();
    void this.documentFiles.load();
  }
}
