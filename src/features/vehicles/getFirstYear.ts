import type { ModificationInfo } from '@/api/records/vehicles';

/** The first year in which a car was built; undefined if that is unknown. */
export const getFirstYear = ({
  date_start,
}: Pick<ModificationInfo, 'date_start'>): number | undefined =>
  Number(date_start?.slice(0, 4)) || undefined;
