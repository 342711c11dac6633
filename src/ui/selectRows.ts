/** An entry of a select field's list. One with a negative id is a heading and can't be chosen. */
export interface SelectItem {
  id: number | string;
  name: string;
  value?: number | string;
  is_featured?: boolean;
}

const SEPARATOR = '───────────';

/**
 * The rows of a select field's list: a text becomes a record with the text as its id and name, and a line
 * separates the featured entries from the ordinary ones after them.
 */
export function composeSelectRows<Item extends SelectItem>(
  data: readonly (Item | string | null | undefined)[],
): Item[] {
  const rows: SelectItem[] = [];
  let isAfterFeatured = false;
  let hasSeparator = false;
  data.forEach((entry, position) => {
    if (!entry) return;
    const row: SelectItem = typeof entry === 'string' ? { id: entry, name: entry } : entry;
    if (row.is_featured) isAfterFeatured = true;
    else if (isAfterFeatured && !hasSeparator) {
      rows.push({ id: -position, name: SEPARATOR });
      hasSeparator = true;
    }
    rows.push(row);
  });
  // The cast is safe: a separator can't be chosen, and callers that pass texts expect only an id and a name.
  return rows as Item[];
}

export const isHeading = ({ id }: SelectItem) => typeof id === 'number' && id < 0;

export const canBeChosen = ({ id, value }: SelectItem) =>
  (typeof value === 'number' && value >= 0) || typeof value === 'string' || Boolean(id);

/** The row on which the list opens: a few rows above the current one. */
export function getFirstRow(rows: readonly SelectItem[], current: SelectItem | null | undefined) {
  if (!current) return 0;
  const position = rows.findIndex((row) =>
    row.value ? row.value === current.value : row.id === current.id,
  );
  return Math.max(0, position >= 3 ? position - 3 : position);
}
