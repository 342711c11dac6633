import { failureOf } from '@/api/RequestFailure';
import { Messages } from '@/app/Messages';

/** Why a PIN isn't taken: it is wrong, unless it couldn't be checked, which says nothing about it. */
export function getPinError(error: unknown): { type: 'api' | 'manual'; message: string } {
  const { status, detail } = failureOf(error);
  const isChecked = !error || (status && status < 500 && status !== 408);
  return isChecked
    ? { type: 'api', message: 'Wrong PIN' }
    : { type: 'manual', message: detail || Messages.requestError };
}
