// Overlays
export const INSERTING_ROUTINE_CHECKLIST_SAFETY = 'Please Wait.. Inserting Routine Checklist (Safety)';
export const LOADING_NC_SAFETY_DETAILS = 'Loading NC Observation Safety Details ';
export const LOADING_ROUTINE_CHECKLIST = 'Loading Routine Checklist(Safety)';
export const SUBMITTING_NON_CONFORMITY_SAFETY = 'Please Wait.. Submitting Non Conformity(Safety)';
export const LOADING_NC_SAFETY = 'Loading Non Conformity(Safety)';
/**
 * Inserting and updating a routine checklist have separate texts, so a caller has to know which of
 * the two it is doing before it picks one.
 */
export const UPDATING_ROUTINE_CHECKLIST_SAFETY = 'Please Wait.. Updating Routine Checklist (Safety)';

// Toasts
export const NC_SAFETY_ADDED_SUCCESSFULLY = 'NC(Safety) has been updated successfully';
export const NC_SAFETY_UPDATED_SUCCESSFULLY = 'NC(Safety) has been updated successfully';
export const NO_NC_SAFETY_FOUND = 'No Safety NC found';
export const SAFETY_ROUTINE_CHECKLIST_ADDED_SUCCESSFULLY =
  'Routine Checklist (Safety) has been added successfully';
/**
 * The counterpart for a checklist that existed before; SAFETY_ROUTINE_CHECKLIST_ADDED_SUCCESSFULLY
 * is worded for a new one.
 */
export const SAFETY_ROUTINE_CHECKLIST_UPDATED_SUCCESSFULLY =
  'Routine Checklist (Safety) has been updated successfully';

// Alerts
export const SUBMIT_NON_CONFORMITY_SAFETY = 'Submit Non Conformity (Safety)';
export const SUBMIT_ROUTINE_CHECKLIST_HEAD = 'Submit Routine Checklist';
/**
 * For non conformities the plain name holds the title and the one with _MSG the question. For the
 * routine checklist it is the other way round: SUBMIT_ROUTINE_CHECKLIST is the question, and its
 * title carries _HEAD. Mixing them up still compiles, since all four are strings.
 */
export const SUBMIT_NON_CONFORMITY_SAFETY_MSG = 'Are you sure to submit NC(Safety)?';
export const SUBMIT_ROUTINE_CHECKLIST = 'Are you sure to submit Routine Checklist?';

/**
 * The quality texts are properties of one object, while the safety texts above are separate
 * exports, so callers import this name and read from it. With the assertion the properties are
 * readonly and typed by their literal texts.
 */
export const NC_QUALITY = {
  LOADING_NC_QUALITY_DETAILS: 'Loading NC Observation Quality Details',
  SUBMITTING_NON_CONFORMITY_QUALITY: 'Please Wait.. Submitting Non Conformity(Quality)',
  NC_QUALITY_ADDED_SUCCESSFULLY: 'NC(Quality) has been added successfully',
  NC_QUALITY_UPDATED_SUCCESSFULLY: 'NC(Quality) has been updated successfully',
  NO_NC_QUALITY_FOUND: 'No NC Quality Found',
  SUBMIT_NON_CONFORMITY_QUALITY: 'Submit Non Conformity(Quality)',
  SUBMIT_NON_CONFORMITY_QUALITY_MSZ: 'Are you sure you want to submit NC(Quality) ?',
} as const;
