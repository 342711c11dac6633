import type { SerializedError } from '@reduxjs/toolkit';
import { failureOf, isRefusedForGood, type RequestFailure } from '@/api/RequestFailure';
import { Messages } from '@/app/Messages';

interface PinError {
  type: 'api' | 'manual';
  message: string;
}

/** Why a PIN isn't taken: it is wrong, unless it couldn't be checked, which says nothing about it. */
export function getPinError(error?: RequestFailure | SerializedError): PinError {
  const isWrong = !error || ('data' in error && isRefusedForGood(error));
  return isWrong
    ? { type: 'api', message: 'Wrong PIN' }
    : { type: 'manual', message: failureOf(error).detail || Messages.requestError };
}
