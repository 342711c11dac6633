import type { SerializedError } from '@reduxjs/toolkit';
import { useState } from 'react';
import type { SalesReturnRequest } from '@/api/records/returns';
import { failureOf, isAnswerLost, isOutdated, type RequestFailure } from '@/api/RequestFailure';
import { returnsApi } from '@/features/orders/returnsApi';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { getCreateSalesReturnPayload } from '../prepared/returnRequests';
import type { usePreparedReturns } from '../prepared/usePreparedReturns';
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

/**
 * The request that may have made a return all the same when it fails. A refusal that calls the package
 * outdated settles the matter; any other says nothing about an attempt before it.
 */
function getUnanswered(
  error: RequestFailure | SerializedError,
  request: SalesReturnRequest,
  { unanswered }: ReturnsPackage,
): SalesReturnRequest | undefined {
  if (!('data' in error) || isAnswerLost(error)) return request;
  return isOutdated(error) ? undefined : unanswered;
}

/** Makes returns of what the customer has prepared. */
export function useCompletion(prepared: ReturnType<typeof usePreparedReturns>) {
  const dispatch = useAppDispatch();
  const [isCompleting, setIsCompleting] = useState(false);
  /** The returns that were made since she last began. */
  const [results, setResults] = useState<CreatedReturnSummary[]>([]);

  /** A package that the marketplace has taken leaves the device at once, whatever becomes of the others. */
  const send = async (sent: ReturnsPackage): Promise<Outcome> => {
    const request = sent.unanswered ?? getCreateSalesReturnPayload(sent);
    if (!request) return { refusal: '' };
    // Before it goes: the app may be closed while it is under way.
    prepared.setUnanswered(sent, request);
    const { createSalesReturn } = returnsApi.endpoints;
    const { data, error } = await dispatch(createSalesReturn.initiate(request, { track: false }));
    if (error) {
      prepared.setUnanswered(sent, getUnanswered(error, request, sent));
      return { refusal: failureOf(error).detail ?? '' };
    }
    prepared.drop(sent);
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
