import { createAction } from '@reduxjs/toolkit';

/** The customer's session is no longer valid. The account feature listens for this and signs out. */
export const signInExpired = createAction('user/signInExpired');
