/**
 * Starts a query from outside a screen: it asks anew, whatever is cached, and leaves no
 * subscription behind. A running request for the same is joined all the same.
 *
 * Nobody subscribes, so an older request for the same that has just been given up would take this one
 * along as it is cleared away: `retainFor` keeps it, and its answer for a second.
 */
export const FORCE_REFETCH = { forceRefetch: true, subscribe: false, retainFor: 1 } as const;
