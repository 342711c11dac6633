import { useState } from 'react';
import {
  toErrorBody,
  isResponseLost,
  isPermanentError,
  type RequestError,
} from '@/api/BaseQueryError';
import { showErrorText } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { getCreateSalesReturnPayload } from '../prepared/returnRequests';
import { tryToStore } from '../prepared/tryToStore';
import type { usePreparedReturns } from '../prepared/usePreparedReturns';
import { returnsApi } from '../returnsApi';
import type { ReturnsPackage } from '../ReturnsPackage';
import {
  markUnconfirmed,
  resolveUnconfirmed,
  findUnconfirmed,
  type SentPackage,
} from '../unconfirmedReturns';
import { summarise, type CreatedReturnSummary } from './CreatedReturnSummary';

const SUSPENDED = 'Self-return option is suspended for your account';

type Outcome =
  /** There is a result if the answer names the return. */
  | { kind: 'made'; result?: CreatedReturnSummary }
  | { kind: 'refused'; reason: string }
  /** It may be a return: the page tells her so. */
  | { kind: 'unconfirmed' }
  /** It wasn't sent: nobody knows where to fetch it. */
  | { kind: 'unaddressed'; prepared: ReturnsPackage };

const addResult = (results: CreatedReturnSummary[], result: CreatedReturnSummary) =>
  results.some(({ id }) => id === result.id)
    ? results.map((other) => (other.id === result.id ? result : other))
    : [...results, result];

/** Whether a refusal says that there is no return, not even of an earlier attempt. */
const isNotMade = (refusal: RequestError, earlier?: SentPackage): boolean =>
  'data' in refusal && (!earlier || isPermanentError(refusal));

const isUnchanged = (earlier: SentPackage, sent: ReturnsPackage) =>
  JSON.stringify(getCreateSalesReturnPayload(earlier)) ===
  JSON.stringify(getCreateSalesReturnPayload(sent));

/**
 * Makes returns of what the customer has prepared. When nothing but a pickup address is missing,
 * `onNeedAddress` is told of the package.
 */
export function useCompletion(
  prepared: ReturnType<typeof usePreparedReturns>,
  onNeedAddress: (unaddressed: ReturnsPackage) => void,
) {
  const dispatch = useAppDispatch();
  const [isCompleting, setIsCompleting] = useState(false);
  /** The returns that were made since she last began. Undefined before the first. */
  const [results, setResults] = useState<CreatedReturnSummary[]>();

  /** A package that the marketplace has taken leaves the device at once, whatever becomes of the others. */
  const send = async (sent: ReturnsPackage): Promise<Outcome> => {
    const request = getCreateSalesReturnPayload(sent);
    if (!request) return { kind: 'unaddressed', prepared: sent };
    const earlier = findUnconfirmed(sent);
    // Before it goes: the app may be closed while it is under way.
    tryToStore(() => markUnconfirmed(sent));
    const { createSalesReturn } = returnsApi.endpoints;
    const { data, error } = await dispatch(createSalesReturn.initiate(request, { track: false }));
    if (error) {
      if (isResponseLost(error)) return { kind: 'unconfirmed' };
      if (isNotMade(error, earlier)) tryToStore(() => resolveUnconfirmed(sent));
      return { kind: 'refused', reason: toErrorBody(error).detail ?? '' };
    }
    prepared.drop(sent);
    // Otherwise it may have been made at the earlier attempt, without what she has changed since.
    if (!earlier || isUnchanged(earlier, sent)) tryToStore(() => resolveUnconfirmed(sent, data.id));
    return { kind: 'made', result: summarise(data, sent, prepared.options[sent.id]) };
  };

  return {
    isCompleting,
    /** All is sent, or what was refused has gone: she is shown the returns that there are. */
    isSent: Boolean(results) && prepared.packages.length === 0 && prepared.stage === 'ready',
    results: results ?? [],
    complete: async () => {
      setIsCompleting(true);
      const outcomes = await Promise.all(prepared.packages.map(send));
      const made = outcomes.filter((outcome) => outcome.kind === 'made');
      const refused = outcomes.filter((outcome) => outcome.kind === 'refused');
      const unaddressed = outcomes.find((outcome) => outcome.kind === 'unaddressed');
      if (made.length > 0) {
        const created = made.flatMap(({ result }) => result ?? []);
        setResults((before = []) => created.reduce(addResult, before));
      }
      prepared.updateUnconfirmed();
      if (refused.some(({ reason }) => reason.includes(SUSPENDED))) {
        prepared.block();
      } else if (refused.length > 0) {
        const counts = `${refused.length} out of ${outcomes.length}`;
        const message = `${counts} returns could not be created. Please try again`;
        dispatch(showErrorText(message));
        prepared.reload();
      } else if (outcomes.some(({ kind }) => kind === 'unconfirmed')) {
        prepared.reload();
      } else if (unaddressed) {
        onNeedAddress(unaddressed.prepared);
      }
      setIsCompleting(false);
    },
    /** She begins anew. */
    reset: () => setResults(undefined),
  };
}
