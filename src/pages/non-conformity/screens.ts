/**
 * Maps screen names to dynamic imports, so that a screen's module is loaded when its function is
 * called, not at start.
 */
export const nonConformityScreens = {
  AddNonConformityQuality: () => import('./form/add-non-conformity-quality'),
  AddNonConformitySafety: () => import('./form/add-non-conformity-safety'),
  NonConformityDashboard: () => import('./non-conformity-dashboard'),
  ViewNonConformityQuality: () => import('./lists/view-non-conformity-quality'),
  ViewSafetyNonConformity: () => import('./lists/view-safety-non-conformity'),
};
