// Texts, calls and projects that the tests of many areas name.

export const WRONG = 'Something Went Wrong';
export const NO_ANSWER = 'No answer came. Please look whether it was saved before you send it again.';
export const SEND_AGAIN = 'No answer came. Please send it again: it may be saved, but not handed on yet.';
export const LIST_WILL_SHOW = 'No answer came. The list will show whether it was done.';
export const CHOOSE_SUGGESTION = 'Please choose one of the suggestions';

/** The call that leaves a notice for somebody. */
export const TOLD = 'NotificationLog/InsertMobileAppNotificationLog';

export const PUNE = 'Lakeview Towers, Pune';
export const THANE = 'Metro Line 4, Thane';
export const NASHIK = 'City Hospital, Nashik';
