// Overlays
export const LoadingProfilePage = 'Loading Profile...';
/**
 * Describes a submission that is still running, whereas SUGGESTION_SUBMISSION_MESSAGE presumes
 * that it has succeeded.
 */
export const SUBMITTING_SUGGESTION = 'Submitting Suggestion...';

// Toasts
export const SUGGESTION_SUBMISSION_MESSAGE = 'Thank you for your Suggestion';
