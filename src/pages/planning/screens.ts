/**
 * Maps the name of each planning screen to a function that imports its module when called. Until
 * then the page's code is not loaded through this table, and the caller gets a promise of the
 * module, not the component itself.
 */
export const planningScreens = {
  CycleTimeActual: () => import('./cycle-times/cycle-time-actual'),
  CycleTimeActualDetail: () => import('./cycle-times/cycle-time-actual-detail'),
  DPRApprovalDetail: () => import('./daily-progress/dpr-approval-detail'),
  DPRApprovals: () => import('./daily-progress/dpr-approvals'),
  LPSMenu: () => import('./look-ahead/lps-menu'),
  LPSPlanDetails: () => import('./look-ahead/lps-plan-details'),
  LPSView: () => import('./look-ahead/lps-view'),
  ManpowerDashBoard: () => import('./manpower/manpower-dash-board'),
  ManpowerDashBoardDetails: () => import('./manpower/manpower-dash-board-details'),
  ManpowerDetails: () => import('./manpower-charts/manpower-details'),
  ProjectWiseManPower: () => import('./manpower-charts/project-wise-man-power'),
};
