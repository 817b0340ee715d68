/*
 * Shows the approval history of one transaction by configuring the shared trail view. The waiting
 * approval comes in as an input, and the settings derived from it carry the header cells, the
 * request and the way each entry is drawn.
 */
import { Component, computed, inject, input } from '@angular/core';
import { screenScope } from '../../core/screen-scope';
import { CommonService } from '../../services/common-service';
import { AuditTrailSettings, AuditTrailView } from '../../shared/approvals/audit-trail-view';
import { stepCells } from '../../shared/approvals/trail-cells';
import { dateText, FieldValue } from '../../shared/cards/format';

/** What the history needs of a transaction that waits for approval. */
interface PendingApproval {
  ProgramRowID: number;
  EntityID: number;
  TransactionCode: FieldValue;
  TransactionDate: string | null;
  CreatedBy: FieldValue;
}

/** The approval history of a labour slip, progress report, requisition slip or quality check list. */
@Component({
  selector: 'page-AuditTrail',
  imports: [AuditTrailView],
  template: `<audit-trail-view [screen]="screen" [settings]="trail()" />`,
})
export default class AuditTrail {
  private readonly commonService = inject(CommonService);
  protected readonly screen = screenScope('AuditTrail');

  readonly approval = input.required<PendingApproval>();

  /**
   * Computed, so that another approval brings a new header and a new request together.
   */
  protected readonly trail = computed((): AuditTrailSettings => {
    const { ProgramRowID, EntityID, TransactionCode, TransactionDate, CreatedBy } = this.approval();
    return {
      header: [
        { icon: 'barcode', text: TransactionCode, tone: 'strong' },
        { icon: 'calendar', text: dateText(TransactionDate) },
        { icon: 'person', text: CreatedBy },
      ],
      // Only described here, not sent: the request goes out when the view calls it, with the two
      // identifiers taken from the same approval as the header.
      fetch: () => this.commonService.getAuditTrial(ProgramRowID, EntityID),
      entry: stepCells,
    };
  });
}
