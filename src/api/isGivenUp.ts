/** Whether a request ended because nobody wants its answer any more: there is nothing to tell then. */
export const isGivenUp = (error: unknown): boolean =>
  typeof error === 'object' && error !== null && 'name' in error && error.name === 'AbortError';
