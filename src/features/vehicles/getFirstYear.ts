import type { ModificationInfo } from '@/api/records/vehicles';

/** The year from which a car was built. It isn't known of each. */
export const getFirstYear = ({
  date_start,
}: Pick<ModificationInfo, 'date_start'>): number | undefined =>
  Number(date_start?.slice(0, 4)) || undefined;
