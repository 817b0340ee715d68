import { withEditors } from '../../core/screens';

const editors = {
  MRISAddItem: () => import('./entry/mris-add-item'),
};

export const requisitionSlipsScreens = {
  ...editors,
  MaterialRequisitionApprovalDetails: () => import('./approvals/material-requisition-approval-details'),
  MaterialRequisitionApprovals: () => import('./approvals/material-requisition-approvals'),
  MaterialRequisitionSlip: withEditors(() => import('./entry/material-requisition-slip'), editors),
  MaterialRequisitionSlipDashBoard: () => import('./material-requisition-slip-dash-board'),
  RequisitionDetails: () => import('./view/requisition-details'),
  ViewRequisitionSlips: () => import('./view/view-requisition-slips'),
};
