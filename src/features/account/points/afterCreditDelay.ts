const CREDIT_MS = 1000;

/** Takes the next step once the backend has had time to hear of a payment for points. */
export const afterCreditDelay = (next: () => void) => void setTimeout(next, CREDIT_MS);
