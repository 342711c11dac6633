/**
 * Starts a query from outside a screen: it asks anew, whatever is cached, and leaves no
 * subscription behind. A running request for the same is joined all the same.
 */
export const FRESH_REQUEST = { forceRefetch: true, subscribe: false } as const;
