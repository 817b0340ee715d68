/*
 * Maps screen names to functions that import a page when called, so nothing here loads a page up
 * front. The editors stand in the map themselves and also go to withEditors beside the import of
 * the check list.
 */
import { withEditors } from '../../core/screens';

const editors = {
  EditParameter: () => import('./entry/points/edit-parameter'),
  ParameterTypeList: () => import('./entry/points/parameter-type-list'),
  ParameterTypes: () => import('./entry/points/parameter-types'),
};

export const qualityScreens = {
  ...editors,
  QualityCheckList: withEditors(() => import('./entry/quality-check-list'), editors),
  QualityCheckListDashboard: () => import('./quality-check-list-dashboard'),
  RFIApprovals: () => import('./approvals/rfi-approvals'),
  RFIApprovalsDetails: () => import('./approvals/rfi-approvals-details'),
  ViewCheckList: () => import('./register/view-check-list'),
  ViewChecklistCard: () => import('./register/view-checklist-card'),
  ViewCheckListDetail: () => import('./register/view-check-list-detail'),
};
