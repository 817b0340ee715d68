/**
 * Maps screen names to dynamic imports, so the code of a screen is fetched when its entry is
 * called. The keys are the names given to `screen.open` and `to`; renaming one means changing
 * those calls.
 */
export const serviceRequestsScreens = {
  AssignMechanic: () => import('./forms/assign-mechanic'),
  ServiceRequest: () => import('./forms/service-request'),
  ServiceRequestDashboard: () => import('./service-request-dashboard'),
  SubmitServiceRequest: () => import('./forms/submit-service-request'),
  UnAssignedServiceRequest: () => import('./lists/un-assigned-service-request'),
  ViewAssignedServiceRequest: () => import('./lists/view-assigned-service-request'),
  ViewServiceRequest: () => import('./lists/view-service-request'),
  ViewServiceRequestDetails: () => import('./view-service-request-details'),
};
