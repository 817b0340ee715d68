/*
 * Joins the screen lists of the page areas into one object that serves twice. At run time
 * provideScreens puts it behind the SCREENS token for Angular's injector; at compile time its keys
 * and value types flow into the Screens interface of core/screens. A new area needs its import and
 * its spread here, and both uses then follow.
 */
import { Provider } from '@angular/core';
import { SCREENS } from '../core/screens';
import { businessDevelopmentScreens } from '../pages/business-development/screens';
import { conveyanceScreens } from '../pages/conveyance/screens';
import { employeeConfirmationScreens } from '../pages/employee-confirmation/screens';
import { erpHomeScreens } from '../pages/erp-home/screens';
import { hrmsHomeScreens } from '../pages/hrms-home/screens';
import { itRequestsScreens } from '../pages/it-requests/screens';
import { labourSlipsScreens } from '../pages/labour-slips/screens';
import { leaveScreens } from '../pages/leave/screens';
import { logBooksScreens } from '../pages/log-books/screens';
import { meetingsScreens } from '../pages/meetings/screens';
import { nonConformityScreens } from '../pages/non-conformity/screens';
import { planningScreens } from '../pages/planning/screens';
import { procurementApprovalsScreens } from '../pages/procurement-approvals/screens';
import { profileScreens } from '../pages/profile/screens';
import { qualityScreens } from '../pages/quality/screens';
import { requisitionSlipsScreens } from '../pages/requisition-slips/screens';
import { routineChecklistsScreens } from '../pages/routine-checklists/screens';
import { serviceRequestsScreens } from '../pages/service-requests/screens';
import { shellScreens } from '../pages/shell/screens';
import { siteObservationsScreens } from '../pages/site-observations/screens';
import { storesScreens } from '../pages/stores/screens';

/** Every screen by its class name: each area lists its own. */
const screens = {
  ...businessDevelopmentScreens,
  ...conveyanceScreens,
  ...employeeConfirmationScreens,
  ...erpHomeScreens,
  ...hrmsHomeScreens,
  ...itRequestsScreens,
  ...labourSlipsScreens,
  ...leaveScreens,
  ...logBooksScreens,
  ...meetingsScreens,
  ...nonConformityScreens,
  ...planningScreens,
  ...procurementApprovalsScreens,
  ...profileScreens,
  ...qualityScreens,
  ...requisitionSlipsScreens,
  ...routineChecklistsScreens,
  ...serviceRequestsScreens,
  ...shellScreens,
  ...siteObservationsScreens,
  ...storesScreens,
};

/**
 * Taken from the object itself, so names and types can't drift from the values. If two areas
 * listed the same name, the later spread would win.
 */
type Registered = typeof screens;
export type RegisteredScreen = keyof Registered;

/**
 * The path must lead to the same module as the import of SCREENS above, or the merge would miss
 * its interface.
 */
declare module '../core/screens' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- merges the list into the core's
  interface Screens extends Registered {}
}

/**
 * useValue hands out this very object, not a copy, so whoever injects SCREENS shares it.
 */
export const provideScreens = (): Provider => ({
  provide: SCREENS,
  useValue: screens,
});
