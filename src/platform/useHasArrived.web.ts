/** A browser shows a new screen at once. */
export const useHasArrived = (): boolean => true;
