// Overlays
export const CLOSING_NCR = 'Please Wait.. Closing NCR';
export const LOADING_QUALITY_SITE_OBSERVATION = 'Loading Site Observation(Quality)';
export const LOADING_SITE_OBSERVATION = 'Loading Site Observation(Safety)';
/**
 * Names neither safety nor quality, so it fits the details of both kinds.
 */
export const LOADING_SITE_OBSERVATION_DETAILS = 'Loading Site Observation Details.. Please Wait';
/**
 * Same text as LOADING_QUALITY_SITE_OBSERVATION, whose name has the same words in another order.
 * They are separate literals and have to be edited together.
 */
export const LOADING_SITE_OBSERVATION_QUALITY = 'Loading Site Observation(Quality)';
/**
 * The name without a suffix is the safety text here; the quality one ends in _QUALITY. The
 * messages for added and updated observations are split in the same way.
 */
export const SUBMITTING_SITE_OBSERVATION = 'Please Wait.. Submitting Site Observation(Safety)';
export const SUBMITTING_SITE_OBSERVATION_QUALITY = 'Please Wait.. Submitting Site Observation(Quality)';
export const UPDATING_NCR = 'Please Wait.. Updating NCR';

// Toasts
export const ENTER_REWORK_COST = 'Please enter Rework Cost';
export const NCR_CLOSED_SUCCESSFULLY = 'Site Observation Updated successfully';
export const NO_SITE_OBSERVATIONS_FOUND = 'No Site Observations found';
export const SITE_OBSERVATION_ADDED_SUCCESSFULLY = 'Site Observation(Safety) has been added successfully';
/**
 * Applies when one person is chosen for both places. NOBODY below is the choice that leaves the
 * second place empty, so a second person is not required.
 */
export const SITE_OBSERVATION_ALERT = 'Resposible Person 1 and Responsible 2 cannot be same';
export const SITE_OBSERVATION_QUALITY_ADDED_SUCCESSFULLY =
  'Site Observation(Quality) has been added successfully';
export const SITE_OBSERVATION_QUALITY_UPDATED_SUCCESSFULLY =
  'Site Observation(Quality) has been updated successfully';
export const SITE_OBSERVATION_UPDATED_SUCCESSFULLY = 'Site Observation(Safety) has been updated successfully';

// Alerts
export const SUBMIT_SITE_OBSERVATION = 'Submit Site Observation(Safety)';
export const SUBMIT_SITE_OBSERVATION_QUALITY = 'Submit Site Observation(Quality)';
/**
 * A title, in spite of its ending; the question that goes with it is UPDATE_NC_ALERT_MSG. The
 * texts for closing are paired in the same way.
 */
export const UPDATE_NC_MSG = 'Update Site Observation';
export const SUBMIT_SITE_OBSERVATION_QUALITY_MSG = 'Are you sure to submit Site Observation(Quality)?';
/**
 * The safety question ends in _SAFETY, while its title SUBMIT_SITE_OBSERVATION has no suffix. For
 * quality, the question is the title's name with _MSG added, so the names of one kind cannot be
 * derived from the other.
 */
export const SUBMIT_SITE_OBSERVATION_SAFETY = 'Are you sure to submit Site Observation(Safety)?';
export const UPDATE_NC_ALERT_MSG = 'Are you sure to Update this Site Observation ?';
export const CLOSE_NC_MSG = 'Close Site Observation';
export const CLOSE_NC_ALERT_MSG = 'Are you sure to Close this Site Observation ?';
/**
 * Worded as an action to choose, not as a question, so it does not replace CLOSE_NC_ALERT_MSG
 * where the user has to confirm.
 */
export const MARK_NC_CLOSED = 'Mark Site Observation as Closed';

/** Chosen to take the second responsible person out. */
export const NOBODY = 'Nobody';

/** What the fields of the forms are called. */
export const LABELS = {
  DATE: 'Date',
  SELECT_ACTIVITY: 'Select Activity',
  OBSERVATION: 'Observation',
  ACTIONS_TO_BE_TAKEN: 'Actions To Be Taken',
  ACTIONS_TO_BE_TAKEN_IN_HRS: 'Actions To Be Taken(In Hrs)',
  MATERIAL_COST: 'Material Cost',
  LABOUR_COST: 'Labour Cost',
  REWORK_COST: 'Rework Cost',
};
