/**
 * Maps the name of each conveyance screen to an import that loads its code only when called.
 */
export const conveyanceScreens = {
  Conveyance: () => import('./claim/conveyance'),
  ConveyanceApproval: () => import('./approvals/conveyance-approval'),
  ConveyanceApprovalDetail: () => import('./approvals/conveyance-approval-detail'),
  ConveyanceAuditTrail: () => import('./conveyance-audit-trail'),
  ConveyancereportComponent: () => import('./conveyance-report'),
};
