/**
 * Maps screen names to the components that show them. Every entry is a dynamic import, so a
 * screen's code is fetched when its function is called, and the component is the module's default
 * export. The sides and menus open screens by these names, so a key must change together with
 * them.
 */
export const siteObservationsScreens = {
  AddSiteObservation: () => import('./entry/add-site-observation'),
  AddSiteQualityObservation: () => import('./entry/add-site-quality-observation'),
  SiteObservationDashboard: () => import('./site-observation-dashboard'),
  SiteObservationQcComponent: () => import('./report/site-observation-qc'),
  SiteObservationQualityDashboard: () => import('./site-observation-quality-dashboard'),
  ViewQualitySiteObservation: () => import('./lists/view-quality-site-observation'),
  ViewQualitySiteObservationDetail: () => import('./detail/view-quality-site-observation-detail'),
  ViewSiteObservation: () => import('./lists/view-site-observation'),
  ViewSiteObservationDetail: () => import('./detail/view-site-observation-detail'),
};
