import { checkLists } from './areas/quality/check-lists';
import { conveyanceClaims } from './areas/conveyance/claims';
import { conveyanceLookUps } from './areas/conveyance/look-ups';
import { employeeConfirmation } from './areas/employee-confirmation';
import { erpDashboards } from './areas/erp-dashboards';
import { homes } from './areas/homes';
import { hrms } from './areas/hrms';
import { files } from './areas/files';
import { itRequests } from './areas/it-requests';
import { labourSlipLookUps } from './areas/labour-slips/look-ups';
import { labourSlips } from './areas/labour-slips/slips';
import { leave } from './areas/leave/leave';
import { logBooks } from './areas/log-books/log-books';
import { logBookLookUps } from './areas/log-books/look-ups';
import { lookUps } from './areas/look-ups';
import { meetings } from './areas/meetings';
import { missedPunch } from './areas/leave/missed-punch';
import { notifications } from './areas/notifications';
import { onDuty } from './areas/leave/on-duty';
import { outside } from './areas/outside';
import { cycleTimes } from './areas/planning/cycle-times';
import { lookAhead } from './areas/planning/look-ahead';
import { manpower } from './areas/planning/manpower';
import { profile } from './areas/profile';
import { progressReports } from './areas/planning/progress-reports';
import { purchase } from './areas/procurement/purchase';
import { requisitionSlips } from './areas/requisition-slips/slips';
import { requisitionSlipLookUps } from './areas/requisition-slips/look-ups';
import { serviceRequests } from './areas/service-requests/requests';
import { serviceRequestLookUps } from './areas/service-requests/look-ups';
import { signIn } from './areas/sign-in';
import { nonConformities } from './areas/site-observations/non-conformities';
import { routineChecklists } from './areas/site-observations/routine-checklists';
import { siteObservations } from './areas/site-observations/observations';
import { budgets } from './areas/stores/budgets';
import { indents } from './areas/stores/indents';
import { storeLookUps } from './areas/stores/look-ups';
import { reconciliations } from './areas/stores/reconciliations';
import { stockReports } from './areas/stores/reports';
import { subContractor } from './areas/procurement/sub-contractor';
import { workflow } from './areas/workflow';
import { clientCompanies } from './areas/business-development/companies';
import { leadProfiles } from './areas/business-development/leads';
import { upcomingProjects } from './areas/business-development/upcoming-projects';
import { vendorDirectory } from './areas/business-development/vendors';
import { Company } from './model/company';

/** Everything that the company answers. A new area is a file or folder in areas/ and an entry here. */
const areas = [
  signIn,
  lookUps,
  notifications,
  workflow,
  purchase,
  subContractor,
  leave,
  missedPunch,
  onDuty,
  requisitionSlipLookUps,
  requisitionSlips,
  storeLookUps,
  indents,
  reconciliations,
  budgets,
  stockReports,
  logBookLookUps,
  logBooks,
  labourSlipLookUps,
  labourSlips,
  serviceRequestLookUps,
  serviceRequests,
  siteObservations,
  nonConformities,
  routineChecklists,
  checkLists,
  clientCompanies,
  leadProfiles,
  upcomingProjects,
  vendorDirectory,
  itRequests,
  meetings,
  homes,
  erpDashboards,
  progressReports,
  lookAhead,
  cycleTimes,
  manpower,
  hrms,
  conveyanceLookUps,
  conveyanceClaims,
  profile,
  employeeConfirmation,
  files,
  outside,
];

/** A company of its own, as it stands before anybody has done anything. */
export const sampleCompany = () => new Company(areas);
