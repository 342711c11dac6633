/*
 * Loads the points history for one query, kept in state, that combines the days, the page and the
 * order. Each change is merged into that query and requested at once, so `retry` can repeat the
 * last request, even one that failed.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { formatDate } from '@/ui/formatDate';
import { useLazyGetPointsBalanceHistoryQuery, type PointsHistoryQuery } from './billingApi';

/** Days are strings such as "2026-03-05". */
export interface DayRange {
  from: string;
  to: string;
}

export const ENTRIES_PER_PAGE = 10;
const DAY_MS = 24 * 60 * 60 * 1000;

/**
 * The "Z" makes the time UTC whatever the phone's zone is: "2026-03-05T00:00:00" gives 1772668800.
 */
const toSeconds = (time: string) => Date.parse(`${time}Z`) / 1000;

const toFilter = ({ from, to }: DayRange) => ({
  'filter[dateFrom]': toSeconds(`${from}T00:00:00`),
  'filter[dateTo]': toSeconds(`${to}T23:59:59`),
});

export function getLastDays(): DayRange {
  const toDay = (time: number) => formatDate(new Date(time), 'YYYY-MM-DD');
  const now = Date.now();
  return { from: toDay(now - 30 * DAY_MS), to: toDay(now) };
}

/**
 * The changes of the customer's points, a page at a time. If a page fails to load, the previous one stays.
 */
export function usePointsHistory(range: DayRange) {
  const [load, { data, isFetching, isError }] = useLazyGetPointsBalanceHistoryQuery();
  // `range` only sets the first query. Later ranges have to go through `showRange`.
  const [query, setQuery] = useState<PointsHistoryQuery>({
    'page[offset]': 1,
    'page[limit]': ENTRIES_PER_PAGE,
    ...toFilter(range),
    sort: '-date',
  });

  const loadFirst = useEffectEvent(() => load(query));
  useEffect(() => void loadFirst(), []);

  const change = (changes: Partial<PointsHistoryQuery>) => {
    const next = { ...query, ...changes };
    setQuery(next);
    // Passes `next`, since `query` still has the old value until the next render.
    void load(next);
  };
  return {
    history: data,
    isLoading: isFetching,
    hasFailed: isError,
    retry: () => void load(query),
    // Another range may have fewer pages, so it starts from the first.
    showRange: (next: DayRange) => change({ ...toFilter(next), 'page[offset]': 1 }),
    showPage: (page: number) => change({ 'page[offset]': page }),
    sort: (sort: string) => change({ sort }),
  };
}
