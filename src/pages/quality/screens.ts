import { withEditors } from '../../core/screens';

const EditParameter = () => import('./entry/points/edit-parameter');
const ParameterTypeList = () => import('./entry/points/parameter-type-list');
const ParameterTypes = () => import('./entry/points/parameter-types');

export const qualityScreens = {
  EditParameter,
  ParameterTypeList,
  ParameterTypes,
  QualityCheckList: withEditors(
    () => import('./entry/quality-check-list'),
    EditParameter,
    ParameterTypeList,
    ParameterTypes,
  ),
  QualityCheckListDashboard: () => import('./quality-check-list-dashboard'),
  RFIApprovals: () => import('./approvals/rfi-approvals'),
  RFIApprovalsDetails: () => import('./approvals/rfi-approvals-details'),
  ViewCheckList: () => import('./register/view-check-list'),
  ViewChecklistCard: () => import('./register/view-checklist-card'),
  ViewCheckListDetail: () => import('./register/view-check-list-detail'),
};
