/** How many rows there are from one teaser to the next of its kind. */
const DISTANCE = 25;

/**
 * The teasers below a row: buttons for the car's OEM catalogue (after the 3rd, 28th, … row) and for its
 * service kit (after the 6th, 31st, … row). In a shorter list, they follow the last row.
 */
export function getTeasers(index: number, rowCount: number) {
  const isDue = (first: number) =>
    rowCount < first ? index === rowCount - 1 : index % DISTANCE === first - 1;
  return { showOem: isDue(3), showServiceKit: isDue(6) };
}
