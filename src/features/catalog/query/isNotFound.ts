import { isPermanentError } from '@/api/BaseQueryError';
import type { ApiErrorBody } from '@/api/records/ApiErrorBody';

/**
 * Whether a look-up failed because the car, category or brand doesn't exist. After any other failure it
 * may still have parts.
 */
export const isNotFound = (failure: ApiErrorBody | null): boolean =>
  failure !== null && isPermanentError({ data: failure });
