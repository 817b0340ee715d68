/*
 * Fetches the check lists for the signed-in user and leads from each to the screen where he can
 * deal with it. The class has no logic of its own beyond one settings object: the template passes
 * it to the pending list together with the screen, and the list calls back into it to fetch, open
 * and draw rows.
 */
import { Component, inject } from '@angular/core';
import { NO_records_FOUND } from '../../../constants/identifiers';
import { NO_RFI_FOUND } from '../../../constants/texts/common';
import { LoadingQCApprovals } from '../../../constants/texts/quality';
import { table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { PendingCheckList } from '../../../services/check-list-records';
import { ISOService } from '../../../services/iso-service';
import { PendingList, PendingListSettings } from '../../../shared/approvals/pending-list';
import { untilText } from '../../../shared/approvals/pending-rows';
import { dateText } from '../../../shared/cards/format';
import { Cells } from '../../../shared/cards/info-cells';

/** The check lists that wait for the user: for his approval or, sent back, for his correction. */
@Component({
  selector: 'page-RFIApprovals',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class RFIApprovals {
  private readonly service = inject(ISOService);
  protected readonly screen = screenScope('RFIApprovals');

  protected readonly list: PendingListSettings<PendingCheckList> = {
    title: 'Quality Checklist Approvals',
    fetch: (user) => this.service.getRFIApprovals(user.UserID),
    read: untilText(table, NO_records_FOUND),
    refreshTopic: 'RFIApprovalsLoaded',
    overlay: { text: LoadingQCApprovals, ms: 3000 },
    pullToRefresh: true,
    nothingLeft: NO_RFI_FOUND,
    homeTopic: 'ApprovalsDashboardLoaded',
    projects: { all: 'All', overlay: LoadingQCApprovals },
    // The creator gets his check list in the form, to edit it; everybody else gets the approval
    // screen. For a row created by A, user A opens QualityCheckList and user B opens
    // RFIApprovalsDetails.
    opens: (row, user) =>
      row.CreatedBy === user.UserName
        ? to('QualityCheckList', { EditTransaction: row })
        : to('RFIApprovalsDetails', { approval: row }),
    // A row without a TransactionCode but with the QualityCheckListCode Q7 reaches the history
    // with Q7 as its TransactionCode.
    trail: (row) => to('AuditTrail', { approval: asTransaction(row) }),
    card,
  };
}

/**
 * May stand below the class that uses it, because the settings are built with an instance, after
 * the whole module has run.
 */
const card = (row: PendingCheckList): Cells => [
  { icon: 'barcode', text: row.QualityCheckListCode, tone: 'strong' },
  { icon: 'home', text: row.ProjectName },
  { icon: 'list', text: row.SectionName },
  { icon: 'list', text: row.FloorName },
  { icon: 'calendar', text: dateText(row.FromDate) },
  { icon: 'calendar', text: dateText(row.ToDate) },
];

/** The history heads a transaction by the workflow's names, which the row of a check list may lack. */
const asTransaction = (row: PendingCheckList) => ({
  ...row,
  TransactionCode: row.TransactionCode ?? row.QualityCheckListCode,
  TransactionDate: row.TransactionDate ?? row.CreatedDate,
});
