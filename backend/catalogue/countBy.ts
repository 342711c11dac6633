/** Counts for each value how many items have it. An item can have several values. */
export function countBy<Item, Value>(
  items: Item[],
  valuesOf: (item: Item) => Iterable<Value>,
): Map<Value, number> {
  const counts = new Map<Value, number>();
  for (const item of items) {
    for (const value of valuesOf(item)) counts.set(value, (counts.get(value) ?? 0) + 1);
  }
  return counts;
}
