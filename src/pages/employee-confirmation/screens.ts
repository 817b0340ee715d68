/**
 * Maps screen names to dynamic imports, so a screen's module is requested when its function is
 * called, not at start.
 */
export const employeeConfirmationScreens = {
  EmployeeConfirmationComponent: () => import('./employee-confirmation'),
  EmployeeConfirmationApprovalComponent: () => import('./reviews/employee-confirmation-approval'),
  EmployeeConfirmationApprovalDetailsComponent: () => import('./reviews/level-one-review'),
  EmployeeConfirmationApprovalLevelTwoDetailsComponent: () => import('./reviews/level-two-review'),
};
