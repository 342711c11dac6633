import { useState } from 'react';
import { failureOf } from '@/api/RequestFailure';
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

/** Makes returns of what the customer has prepared. */
export function useCompletion(prepared: ReturnType<typeof usePreparedReturns>) {
  const dispatch = useAppDispatch();
  const [isCompleting, setIsCompleting] = useState(false);
  const [isSent, setIsSent] = useState(false);
  /** The returns that were made since she last began. */
  const [results, setResults] = useState<CreatedReturnSummary[]>([]);

  /** A package that the marketplace has taken leaves the device at once, whatever becomes of the others. */
  const send = async (sent: ReturnsPackage): Promise<Outcome> => {
    const payload = getCreateSalesReturnPayload(sent);
    if (!payload) return { refusal: '' };
    const { createSalesReturn } = returnsApi.endpoints;
    const request = createSalesReturn.initiate(payload, { track: false });
    const { data, error } = await dispatch(request);
    if (!data) return { refusal: failureOf(error).detail ?? '' };
    prepared.drop(sent);
    return { result: summarise(data, sent, prepared.options[sent.id]) };
  };

  return {
    isCompleting,
    isSent,
    results,
    complete: async () => {
      setIsSent(false);
      setIsCompleting(true);
      const outcomes = await Promise.all(prepared.packages.map(send));
      const created = outcomes.flatMap(({ result }) => result ?? []);
      setResults((before) => created.reduce(addResult, before));
      if (outcomes.some(({ refusal }) => refusal?.includes(SUSPENDED))) {
        prepared.block();
      } else if (created.length < outcomes.length) {
        const counts = `${outcomes.length - created.length} out of ${outcomes.length}`;
        const message = `${counts} returns could not be created. Please try again`;
        dispatch(showTimeoutAlert({ type: 'error', message, buttons: true }));
        prepared.reload();
      } else {
        setIsSent(true);
      }
      setIsCompleting(false);
    },
    /** She begins anew. */
    reset: () => {
      setIsSent(false);
      setResults([]);
    },
  };
}
