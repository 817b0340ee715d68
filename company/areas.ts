import { erpDashboards } from './erp-dashboards';
import { homes } from './homes';
import { hrms } from './hrms';
import { files } from './files';
import { leave } from './leave';
import { lookUps } from './look-ups';
import { missedPunch } from './missed-punch';
import { notifications } from './notifications';
import { onDuty } from './on-duty';
import { outside } from './outside';
import { purchase } from './purchase';
import { signIn } from './sign-in';
import { subContractor } from './sub-contractor';
import { workflow } from './workflow';

/** Everything that the company answers. A new area is a file beside these and an entry here. */
export const areas = [
  signIn,
  lookUps,
  notifications,
  workflow,
  purchase,
  subContractor,
  leave,
  missedPunch,
  onDuty,
  homes,
  erpDashboards,
  hrms,
  files,
  outside,
];
