import { toErrorBody, isPermanentError, type RequestError } from '@/api/BaseQueryError';
import { Messages } from '@/config/Messages';

interface PinError {
  type: 'api' | 'manual';
  message: string;
}

/** Why a PIN isn't taken: it is wrong, unless it couldn't be checked, which says nothing about it. */
export function getPinError(error?: RequestError): PinError {
  return !error || isPermanentError(error)
    ? { type: 'api', message: 'Wrong PIN' }
    : { type: 'manual', message: toErrorBody(error).detail || Messages.requestError };
}
