import { toErrorBody, isPermanentError, type RequestError } from '@/api/BaseQueryError';
import { Messages } from '@/config/Messages';

interface PinError {
  type: 'api' | 'manual';
  message: string;
}

/** The error after a failed PIN check: 'api' for a wrong PIN, 'manual' if the check itself failed. */
export function getPinError(error?: RequestError): PinError {
  return !error || isPermanentError(error)
    ? { type: 'api', message: 'Wrong PIN' }
    : { type: 'manual', message: toErrorBody(error).detail || Messages.requestError };
}
