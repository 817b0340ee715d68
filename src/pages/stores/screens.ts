/*
 * Maps screen names to loaders, functions that import a screen's module when they are called, so a
 * listed screen costs nothing until its loader runs. The map is built once, when the module is
 * evaluated. `AddIndentItem` is an entry of its own and also goes, as part of `editors`, into the
 * wrapped loader of `MaterialIndentPurchase`.
 */
import { withEditors } from '../../core/screens';

/**
 * Shared by the spread and by the `withEditors` call below, so an editor added here reaches both.
 */
const editors = {
  AddIndentItem: () => import('./indents/entry/add-indent-item'),
};

/**
 * The spread stands first: a later key of the same name would replace the editor's loader.
 */
export const storesScreens = {
  ...editors,
  BudgetAuditTrailComponent: () => import('./budgets/material-control/budget-audit-trail'),
  BudgetControlApprovalDetail: () => import('./budgets/material-control/budget-control-approval-detail'),
  BudgetMaterialControlApproval: () => import('./budgets/material-control/budget-material-control-approval'),
  BudgetMaterialWastageApproval: () => import('./budgets/wastage-control/budget-material-wastage-approval'),
  BudgetMaterialWastageApprovalDetail: () =>
    import('./budgets/wastage-control/budget-material-wastage-approval-detail'),
  BudgetMaterialWastageAuditTrailComponent: () =>
    import('./budgets/wastage-control/budget-material-wastage-audit-trail'),
  IndentReconcialiationAuditTrail: () => import('./reconciliations/indent-reconcialiation-audit-trail'),
  IndentReconilationApprovalDetail: () => import('./reconciliations/indent-reconilation-approval-detail'),
  IndentReconilationApprovals: () => import('./reconciliations/indent-reconilation-approvals'),
  MasterStockRegister: () => import('./reports/master-stock-register'),
  MaterialIndentApprovalDetail: () => import('./indents/approvals/material-indent-approval-detail'),
  MaterialIndentApprovals: () => import('./indents/approvals/material-indent-approvals'),
  MaterialIndentDashboard: () => import('./indents/material-indent-dashboard'),
  MaterialIndentPurchase: withEditors(() => import('./indents/entry/material-indent-purchase'), editors),
  MIAuditTrail: () => import('./indents/approvals/mi-audit-trail'),
  MultisiteSparableReport: () => import('./reports/multisite-sparable-report'),
  ShowVMIAuditTrail: () => import('./indents/view/show-vmi-audit-trail'),
  StockregisterReport: () => import('./reports/stockregister-report'),
  ViewMaterialIndent: () => import('./indents/view/view-material-indent'),
};
