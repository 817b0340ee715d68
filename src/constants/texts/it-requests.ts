// Toasts
export const ITSR_UPDATED_SUCCESSFULLY = 'Service Request Updated Successfully';

/**
 * The names of both properties are also plain exports of service-requests.ts with the same texts.
 * They are separate literals, so new wording here does not reach those.
 */
export const SERVICE_REQUEST = {
  SUBMITING_SERVICE_REQUEST: 'Submitting Service Request',
  SERVICE_REQUEST_SUBMITTED_SUCCESSFULLY: 'Service Request Submitted Successfully',
} as const;
