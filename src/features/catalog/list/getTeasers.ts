/** How many rows there are from one teaser to the next of its kind. */
const DISTANCE = 25;

/**
 * What else a row offers for the customer's car: its original parts after the 3rd, 28th, … row, its
 * service kit after the 6th, 31st, … one, and in a shorter list after the last.
 */
export function getTeasers(index: number, rowCount: number) {
  const isDue = (first: number) =>
    rowCount < first ? index === rowCount - 1 : index % DISTANCE === first - 1;
  return { showOem: isDue(3), showServiceKit: isDue(6) };
}
