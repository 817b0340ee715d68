import { table } from '../../../core/reply';
import { Destination } from '../../../core/screens';
import { BareTopic } from '../../../core/topics';
import { PendingBudget } from '../../../services/budget-service';
import { PendingListSettings } from '../../../shared/approvals/pending-list';
import { untilText } from '../../../shared/approvals/pending-rows';
import { dateText, FieldValue } from '../../../shared/cards/format';
import { Cell, Cells, detailLine } from '../../../shared/cards/info-cells';

/** All that differs between the two kinds of budget transaction. */
export interface BudgetKind<Detail> {
  refreshTopic: BareTopic;
  list: {
    title: string;
    fetch: (userId: number) => Promise<unknown>;
    /** The server's words for "nothing waits", to the letter. */
    none: string;
    nothingLeft: string;
    amount?: (budget: PendingBudget) => Cell;
    opens: (budget: PendingBudget) => Destination;
    trail: (budget: PendingBudget) => Destination;
  };
  detail: {
    title: string;
    header: (budget: PendingBudget) => Cells;
    fetch: (transactionId: number) => Promise<unknown>;
    /** A row's lines, group by group. */
    groups: (row: Detail) => BudgetLine[][];
    documentName: 'FileName' | 'DocumentName';
    approving: string;
    disapproving: string;
  };
}

/** One of the server's figures, which are all shown as they come. */
export interface BudgetLine {
  label: string;
  value: FieldValue;
  /** Stand beneath the label: the figure as on date, or the legend for it. */
  beneath?: FieldValue[];
  /** The figure above was derived from this one. */
  isSource?: boolean;
}

export const monthText = (date: string | null) => dateText(date, 'MMM-yyyy');

export const budgetList = <Detail>({
  list,
  refreshTopic,
}: BudgetKind<Detail>): PendingListSettings<PendingBudget> => ({
  title: list.title,
  fetch: (user) => list.fetch(user.UserID),
  read: untilText(table, list.none),
  refreshTopic,
  nothingLeft: list.nothingLeft,
  homeTopic: 'ApprovalsDashboardLoaded',
  projects: { heading: 'Select' },
  opens: list.opens,
  trail: list.trail,
  card: (budget) => [
    { ...detailLine('ProjectName', budget.ProjectName), tone: 'strong' },
    detailLine('Month Name', monthText(budget.MonthYear)),
    detailLine('Transaction Date', monthText(budget.TransactionDate)),
    detailLine('Group Name', budget.GroupName),
    detailLine('Mandatory', budget.Mandatory),
    list.amount?.(budget),
    detailLine('Created By', budget.CreatedBy),
    detailLine('Awaiting Approval', budget.PendingApprovalFor),
  ],
});
