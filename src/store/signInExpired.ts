import { createAction } from '@reduxjs/toolkit';

/** The backend no longer accepts the customer's sign-in: whoever signs customers out answers this. */
export const signInExpired = createAction('user/signInExpired');
