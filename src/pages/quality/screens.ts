export const qualityScreens = {
  EditParameter: () => import('./entry/edit-parameter'),
  ParameterTypeList: () => import('./entry/parameter-type-list'),
  ParameterTypes: () => import('./entry/parameter-types'),
  QualityCheckList: () => import('./entry/quality-check-list'),
  QualityCheckListDashboard: () => import('./quality-check-list-dashboard'),
  RFIApprovals: () => import('./approvals/rfi-approvals'),
  RFIApprovalsDetails: () => import('./approvals/rfi-approvals-details'),
  ViewCheckList: () => import('./register/view-check-list'),
  ViewChecklistCard: () => import('./register/view-checklist-card'),
  ViewCheckListDetail: () => import('./register/view-check-list-detail'),
};
