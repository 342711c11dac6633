/** A browser shows a new screen at once. */
export const useHasTransitionEnded = (): boolean => true;
