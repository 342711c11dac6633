/** The error texts for a password reset link that can't be used, by Firebase's error code. */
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
