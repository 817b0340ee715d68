// Overlays
export const LOGGING_IN = 'Checking Login...Please Wait...';
export const PASSWORD_CHANGING = 'Changing Password. Please Wait..';
export const LoadingChangePassword = 'Loading Change Password...';

// Toasts
export const CHANGE_PASSWORD_PROMPT = 'First Change Your Password';
export const LOGIN_SUCCESSFUL = 'Login Successful';
export const NEWPASSWORDEQUALSCONFIRMPASSWORD = 'New Password and Confirm Password should be same';
export const PASSWORDCHANGED = 'Password Changed Successfully.Please Login with New Password';
/**
 * Without a reply either password may be the valid one. Trying the new one first settles it: if it
 * is refused, the change did not take effect and the old one still holds.
 */
export const PASSWORD_CHANGE_UNANSWERED =
  'No answer came. Please log in with your new password or, if it is refused, with the old one.';
export const USERNAME_NEEDED = 'Please enter User Name';
/**
 * Unlike PASSWORDCHANGED, this does not tell the user to log in again.
 */
export const FORGOT_PASSWORD_CHANGED = 'Password Changed Successfully';
