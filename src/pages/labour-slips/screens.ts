/*
 * Maps the names by which labour slip screens are opened to functions that import their pages on
 * demand; both entry forms are registered together with the row editors.
 */
import { withEditors } from '../../core/screens';

const editors = {
  DLSDetailForm: () => import('./row-editor/dls-detail-form'),
  DLSDetailFormNew: () => import('./row-editor/dls-detail-form-new'),
};

export const labourSlipsScreens = {
  ...editors,
  DLSApprovalDetail: () => import('./approvals/dls-approval-detail'),
  DLSApprovals: () => import('./approvals/dls-approvals'),
  DLSMenu: () => import('./dls-menu'),
  DLSTransaction: withEditors(() => import('./entry/dls-transaction'), editors),
  DLSTransactionNew: withEditors(() => import('./entry/dls-transaction-new'), editors),
  DLSView: () => import('./view/dls-view'),
};
