import { withEditors } from '../../core/screens';

const DLSDetailForm = () => import('./row-editor/dls-detail-form');
const DLSDetailFormNew = () => import('./row-editor/dls-detail-form-new');

export const labourSlipsScreens = {
  DLSApprovalDetail: () => import('./approvals/dls-approval-detail'),
  DLSApprovals: () => import('./approvals/dls-approvals'),
  DLSDetailForm,
  DLSDetailFormNew,
  DLSMenu: () => import('./dls-menu'),
  DLSTransaction: withEditors(() => import('./entry/dls-transaction'), DLSDetailForm),
  DLSTransactionNew: withEditors(() => import('./entry/dls-transaction-new'), DLSDetailFormNew),
  DLSView: () => import('./view/dls-view'),
};
