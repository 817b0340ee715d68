// Texts, calls and projects that the tests of many areas name.

export const WRONG = 'Something Went Wrong';

/** The call that leaves a notice for somebody. */
export const TOLD = 'NotificationLog/InsertMobileAppNotificationLog';

export const PUNE = 'Lakeview Towers, Pune';
export const THANE = 'Metro Line 4, Thane';
export const NASHIK = 'City Hospital, Nashik';
