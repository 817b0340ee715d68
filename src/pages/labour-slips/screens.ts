export const labourSlipsScreens = {
  DLSApprovalDetail: () => import('./approvals/dls-approval-detail'),
  DLSApprovals: () => import('./approvals/dls-approvals'),
  DLSDetailForm: () => import('./row-editor/dls-detail-form'),
  DLSDetailFormNew: () => import('./row-editor/dls-detail-form-new'),
  DLSMenu: () => import('./dls-menu'),
  DLSTransaction: () => import('./entry/dls-transaction'),
  DLSTransactionNew: () => import('./entry/dls-transaction-new'),
  DLSView: () => import('./view/dls-view'),
};
