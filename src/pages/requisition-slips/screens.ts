export const requisitionSlipsScreens = {
  MaterialRequisitionApprovalDetails: () => import('./approvals/material-requisition-approval-details'),
  MaterialRequisitionApprovals: () => import('./approvals/material-requisition-approvals'),
  MaterialRequisitionSlip: () => import('./entry/material-requisition-slip'),
  MaterialRequisitionSlipDashBoard: () => import('./material-requisition-slip-dash-board'),
  MRISAddItem: () => import('./entry/mris-add-item'),
  RequisitionDetails: () => import('./view/requisition-details'),
  ViewRequisitionSlips: () => import('./view/view-requisition-slips'),
};
