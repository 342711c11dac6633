/** Compares ids of different answers: one may name by a text what another one names by a number. */
export const isSameId = (one: number | string, other: number | string): boolean =>
  String(one) === String(other);
