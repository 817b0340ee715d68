export const requisitionSlipsScreens = {
  MaterialRequisitionSlip: () => import('./entry/material-requisition-slip'),
  MaterialRequisitionSlipDashBoard: () => import('./material-requisition-slip-dash-board'),
  MRISAddItem: () => import('./entry/mris-add-item'),
};
