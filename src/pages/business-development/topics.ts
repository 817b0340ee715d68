// What a form publishes after a save, so that the list below it loads again.
export const LEADS_CHANGED = 'GetLeadProfile';
/** Counts only with the payload true. */
export const VENDORS_CHANGED = 'loadVendors';
