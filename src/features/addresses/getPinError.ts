import { failureOf, isRefusedForGood, type RequestError } from '@/api/RequestFailure';
import { Messages } from '@/app/Messages';

interface PinError {
  type: 'api' | 'manual';
  message: string;
}

/** Why a PIN isn't taken: it is wrong, unless it couldn't be checked, which says nothing about it. */
export function getPinError(error?: RequestError): PinError {
  return !error || isRefusedForGood(error)
    ? { type: 'api', message: 'Wrong PIN' }
    : { type: 'manual', message: failureOf(error).detail || Messages.requestError };
}
