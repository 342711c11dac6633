/** Why a link to choose a new password is of no use, by Firebase's error codes. */
export const RESET_LINK_FAILURES = new Map([
  [
    'auth/expired-action-code',
    'The password reset link is expired. Please enter your registered email and request a new link',
  ],
  [
    'auth/invalid-action-code',
    'The password reset link is invalid. Please enter your registered email and request a new link',
  ],
]);
