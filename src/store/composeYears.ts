import type { YearEntry } from '@/api/records/vehicles';

interface BuiltModification {
  /** Begins with the year, as in 201203. */
  date_start?: string | number;
  /** Absent while the car is still built. */
  date_end?: string | number;
}

/** Every year in which one of the modifications was built, once each and in order. */
export function composeYears(modifications: BuiltModification[] = []): YearEntry[] {
  const years = new Set<number>();
  for (const { date_start, date_end } of modifications) {
    if (!date_start) continue;
    const lastYear = date_end ? yearOf(date_end) : new Date().getFullYear();
    for (let year = yearOf(date_start); year <= lastYear; year++) years.add(year);
  }
  return [...years].sort((a, b) => a - b).map((year) => ({ id: year, name: String(year) }));
}

const yearOf = (date: string | number) => Number(String(date).slice(0, 4));
