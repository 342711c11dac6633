import type { SerializedError } from '@reduxjs/toolkit';
import { useState } from 'react';
import {
  failureOf,
  isAnswerLost,
  isRefusedForGood,
  type RequestFailure,
} from '@/api/RequestFailure';
import { returnsApi } from '@/features/orders/returnsApi';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { getCreateSalesReturnPayload } from '../prepared/returnRequests';
import { tryToStore } from '../prepared/tryToStore';
import type { usePreparedReturns } from '../prepared/usePreparedReturns';
import { beginDoubt, endDoubt, findInDoubt, type SentPackage } from '../returnsInDoubt';
import type { ReturnsPackage } from '../ReturnsPackage';
import { summarise, type CreatedReturnSummary } from './CreatedReturnSummary';

const SUSPENDED = 'Self-return option is suspended for your account';

/** Either a return, or why there is none. */
interface Outcome {
  result?: CreatedReturnSummary;
  refusal?: string;
}

const addResult = (results: CreatedReturnSummary[], result: CreatedReturnSummary) =>
  results.some(({ id }) => id === result.id)
    ? results.map((other) => (other.id === result.id ? result : other))
    : [...results, result];

/** Whether a failure says that there is no return, not even of an earlier attempt. */
function isNotMade(error: RequestFailure | SerializedError, earlier?: SentPackage): boolean {
  if (!('data' in error) || isAnswerLost(error)) return false;
  return !earlier || isRefusedForGood(error);
}

const isUnchanged = (earlier: SentPackage, sent: ReturnsPackage) =>
  JSON.stringify(getCreateSalesReturnPayload(earlier)) ===
  JSON.stringify(getCreateSalesReturnPayload(sent));

/** Makes returns of what the customer has prepared. */
export function useCompletion(prepared: ReturnType<typeof usePreparedReturns>) {
  const dispatch = useAppDispatch();
  const [isCompleting, setIsCompleting] = useState(false);
  /** The returns that were made since she last began. */
  const [results, setResults] = useState<CreatedReturnSummary[]>([]);

  /** A package that the marketplace has taken leaves the device at once, whatever becomes of the others. */
  const send = async (sent: ReturnsPackage): Promise<Outcome> => {
    const request = getCreateSalesReturnPayload(sent);
    if (!request) return { refusal: '' };
    const earlier = findInDoubt(sent);
    // Before it goes: the app may be closed while it is under way.
    tryToStore(() => beginDoubt(sent));
    const { createSalesReturn } = returnsApi.endpoints;
    const { data, error } = await dispatch(createSalesReturn.initiate(request, { track: false }));
    if (error) {
      if (isNotMade(error, earlier)) tryToStore(() => endDoubt(sent));
      return { refusal: failureOf(error).detail ?? '' };
    }
    prepared.drop(sent);
    // Otherwise it may have been made at the earlier attempt, without what she has changed since.
    if (!earlier || isUnchanged(earlier, sent)) tryToStore(() => endDoubt(sent));
    return { result: summarise(data, sent, prepared.options[sent.id]) };
  };

  return {
    isCompleting,
    /** All is sent, or what was refused has gone: she is shown the returns that there are. */
    isSent: results.length > 0 && prepared.packages.length === 0 && prepared.stage === 'ready',
    results,
    complete: async () => {
      setIsCompleting(true);
      const outcomes = await Promise.all(prepared.packages.map(send));
      const created = outcomes.flatMap(({ result }) => result ?? []);
      setResults((before) => created.reduce(addResult, before));
      prepared.updateDoubts();
      if (outcomes.some(({ refusal }) => refusal?.includes(SUSPENDED))) {
        prepared.block();
      } else if (created.length < outcomes.length) {
        const counts = `${outcomes.length - created.length} out of ${outcomes.length}`;
        const message = `${counts} returns could not be created. Please try again`;
        dispatch(showTimeoutAlert({ type: 'error', message }));
        prepared.reload();
      }
      setIsCompleting(false);
    },
    /** She begins anew. */
    reset: () => setResults([]),
  };
}
