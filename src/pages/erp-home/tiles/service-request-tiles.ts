import { HR_REPORTS_DASHBOARD_IMAGE as HR_REPORTS } from '../../../constants/images';
import { to } from '../../../core/screens';
import { HomeTile } from '../../../shared/homes/tile-grid';
import { ServiceRequestCounts } from '../service-request-counts';

/** Service requests that wait for the user; the first tile hands over the list that the home has fetched. */
export const serviceRequestTiles = (requests: ServiceRequestCounts): (HomeTile & { count: number })[] => [
  {
    caption: 'Unassigned Service Request',
    icon: HR_REPORTS.UNASSIGNED_REQUEST_SERVICE,
    count: requests.unassignedServiceRequest().length,
    opens: to('UnAssignedServiceRequest', { ServiceRequests: requests.unassignedServiceRequest() }),
  },
  {
    caption: 'My Service Request',
    icon: HR_REPORTS.MY_REQUEST_SERVICE,
    count: requests.assignedServiceRequestCount(),
    opens: to('ViewAssignedServiceRequest'),
  },
  {
    caption: 'Assigned Service Request',
    icon: HR_REPORTS.ASSIGNED_REQUEST_SERVICE,
    count: requests.assignedITServiceRequestCount(),
    opens: to('SRDashboard'),
  },
];
