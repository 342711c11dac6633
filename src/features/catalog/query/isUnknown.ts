import type { ApiFailure } from '@/api/records/ApiFailure';
import { isRefusedForGood } from '@/api/RequestFailure';

/**
 * Whether a failed look-up says that there is no such car, category or brand. One that could not be
 * looked up may well have parts.
 */
export const isUnknown = (failure: ApiFailure | null): boolean =>
  failure !== null && isRefusedForGood({ data: failure });
