/**
 * Maps screen names to dynamic imports, so a screen's code is loaded when its function is first
 * called.
 */
export const itRequestsScreens = {
  ITServiceRequest: () => import('./it-service-request'),
  ITServiceRequestDashboard: () => import('./it-service-request-dashboard'),
  SRDashboard: () => import('./sr-dashboard'),
  SRDashboardDetail: () => import('./sr-dashboard-detail'),
  ViewITServiceRequest: () => import('./view-it-service-request'),
  ViewITServiceRequestDetails: () => import('./view-it-service-request-details'),
};
