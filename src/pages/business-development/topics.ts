// What a form publishes after a save, so that the list below it loads again.
export const LEADS_CHANGED = 'GetLeadProfile';
export const COMPANIES_CHANGED = 'loadCompanies';
export const UPCOMING_PROJECTS_CHANGED = 'loadUpcomingProjects';
/** Counts only with the payload true. */
export const VENDORS_CHANGED = 'loadVendors';
