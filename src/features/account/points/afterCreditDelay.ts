const CREDIT_MS = 1000;

/** Calls `next` after a second: the shop needs time to credit points after their payment. */
export const afterCreditDelay = (next: () => void) => void setTimeout(next, CREDIT_MS);
