import type { LookwellFilter } from '@/api/records/lookwell';

/** The label of a fact that the smart search has recognised. */
export const getFiltersName = ({ type, name }: LookwellFilter): string =>
  type === 'engineLitres' && name === '0' ? 'Electric Motor' : name;
