/** Compares ids of different responses: an id may be a string in one and a number in the other. */
export const isSameId = (one: number | string, other: number | string): boolean =>
  String(one) === String(other);
