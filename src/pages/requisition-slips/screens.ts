import { withEditors } from '../../core/screens';

const MRISAddItem = () => import('./entry/mris-add-item');

export const requisitionSlipsScreens = {
  MaterialRequisitionApprovalDetails: () => import('./approvals/material-requisition-approval-details'),
  MaterialRequisitionApprovals: () => import('./approvals/material-requisition-approvals'),
  MaterialRequisitionSlip: withEditors(() => import('./entry/material-requisition-slip'), MRISAddItem),
  MaterialRequisitionSlipDashBoard: () => import('./material-requisition-slip-dash-board'),
  MRISAddItem,
  RequisitionDetails: () => import('./view/requisition-details'),
  ViewRequisitionSlips: () => import('./view/view-requisition-slips'),
};
