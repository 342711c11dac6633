import { isPermanentError } from '@/api/BaseQueryError';
import type { ApiErrorBody } from '@/api/records/ApiErrorBody';

/**
 * Whether a failed look-up says that there is no such car, category or brand. One that could not be
 * looked up may well have parts.
 */
export const isNotFound = (failure: ApiErrorBody | null): boolean =>
  failure !== null && isPermanentError({ data: failure });
