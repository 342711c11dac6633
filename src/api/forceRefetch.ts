/**
 * Options for `initiate` outside components: always refetch, don't subscribe. A running request is
 * still joined.
 *
 * `retainFor` keeps the cache entry for a second: without a subscriber, the clean-up of an aborted
 * request would remove it.
 */
export const FORCE_REFETCH = { forceRefetch: true, subscribe: false, retainFor: 1 } as const;
