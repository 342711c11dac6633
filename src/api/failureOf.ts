import type { ApiFailure } from './records/ApiFailure';
import { bodyOf, isApiFailure } from './RequestFailure';

/** What to say of a failed request, also of one that was given up before it had an answer. */
export function failureOf(error: unknown): ApiFailure {
  return bodyOf(isApiFailure(error) && 'data' in error ? error.data : undefined, 'RequestError');
}
