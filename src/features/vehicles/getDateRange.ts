import type { CatalogueDate } from '@/api/records/vehicles';

interface DatedModification {
  date_start?: CatalogueDate;
  /** Absent while the car is still built. */
  date_end?: CatalogueDate;
}

/** Parses a catalogue date. Without a day, it means the first of the month. */
export function getModificationDate(date: CatalogueDate): Date {
  const year = Number(date.slice(0, 4));
  const month = Number(date.slice(4, 6));
  const day = Number(date.slice(6, 8)) || 1;
  return new Date(year, month - 1, day);
}

/**
 * The production period of a modification, or of several together: "03.2010 - 11.2015", or
 * "06.2011 - now". Empty if no start is known.
 */
export function getDateRange(input: DatedModification | DatedModification[]): string {
  const modifications = [input].flat();
  const starts = getDates(modifications.map(({ date_start }) => date_start));
  const ends = getDates(modifications.map(({ date_end }) => date_end));
  const [start] = starts;
  if (!start) return '';

  const lastEnd = ends.length === modifications.length ? ends.at(-1) : undefined;
  return `${formatMonth(start)} - ${lastEnd ? formatMonth(lastEnd) : 'now'}`;
}

/** The dates that are known, the earliest first. */
function getDates(dates: (CatalogueDate | undefined)[]): Date[] {
  return dates
    .flatMap((date) => (date ? [getModificationDate(date)] : []))
    .sort((a, b) => a.getTime() - b.getTime());
}

const formatMonth = (date: Date) =>
  `${String(date.getMonth() + 1).padStart(2, '0')}.${date.getFullYear()}`;
