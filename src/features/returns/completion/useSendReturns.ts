import { useState } from 'react';
import {
  toErrorBody,
  isAborted,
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
  /** `result` is set if the response contains the return's id and number. */
  | { kind: 'made'; result?: CreatedReturnSummary }
  | { kind: 'refused'; reason: string }
  /** The response was lost, so the package may be a return. The screen shows a notice. */
  | { kind: 'unconfirmed' }
  /** The customer was signed out before the response, so the package may be a return. */
  | { kind: 'aborted' }
  /** Not sent: the package has no pickup address. */
  | { kind: 'unaddressed'; prepared: ReturnsPackage };

const addResult = (results: CreatedReturnSummary[], result: CreatedReturnSummary) =>
  results.some(({ id }) => id === result.id)
    ? results.map((other) => (other.id === result.id ? result : other))
    : [...results, result];

/** Whether the error proves that there is no return, not even from an earlier attempt. */
const isNotMade = (refusal: RequestError, earlier?: SentPackage): boolean =>
  'data' in refusal && (!earlier || isPermanentError(refusal));

const isUnchanged = (earlier: SentPackage, sent: ReturnsPackage) =>
  JSON.stringify(getCreateSalesReturnPayload(earlier)) ===
  JSON.stringify(getCreateSalesReturnPayload(sent));

/**
 * Sends the prepared packages, from which the shop creates returns. If the only problem is a missing pickup
 * address, calls `onNeedAddress` with the package.
 */
export function useSendReturns(
  prepared: ReturnType<typeof usePreparedReturns>,
  onNeedAddress: (unaddressed: ReturnsPackage) => void,
) {
  const dispatch = useAppDispatch();
  const [isCompleting, setIsCompleting] = useState(false);
  /** The returns created since the last `reset`. Undefined until a package was accepted. */
  const [results, setResults] = useState<CreatedReturnSummary[]>();

  /**
   * Sends a package. Once the shop has accepted it, it is removed from the device, whatever happens to the
   * others.
   */
  const send = async (sent: ReturnsPackage): Promise<Outcome> => {
    const request = getCreateSalesReturnPayload(sent);
    if (!request) return { kind: 'unaddressed', prepared: sent };
    const earlier = findUnconfirmed(sent);
    // Do this before the request: the app may be closed before the response arrives.
    tryToStore(() => markUnconfirmed(sent));
    const { createSalesReturn } = returnsApi.endpoints;
    const { data, error } = await dispatch(createSalesReturn.initiate(request, { track: false }));
    if (error) {
      if (isAborted(error)) return { kind: 'aborted' };
      if (isResponseLost(error)) return { kind: 'unconfirmed' };
      if (isNotMade(error, earlier)) tryToStore(() => resolveUnconfirmed(sent));
      return { kind: 'refused', reason: toErrorBody(error).detail ?? '' };
    }
    prepared.drop(sent);
    // If the package was changed after a lost response, the return may lack the changes: keep the notice.
    if (!earlier || isUnchanged(earlier, sent)) tryToStore(() => resolveUnconfirmed(sent, data.id));
    return { kind: 'made', result: summarise(data, sent, prepared.options[sent.id]) };
  };

  return {
    isCompleting,
    /** At least one package was accepted, and none is left: show the created returns. */
    isSent: Boolean(results) && prepared.packages.length === 0 && prepared.stage === 'ready',
    results: results ?? [],
    complete: async () => {
      setIsCompleting(true);
      const outcomes = await Promise.all(prepared.packages.map(send));
      setIsCompleting(false);
      // A sign-out closes this screen, and a guest may not reload the packages.
      if (outcomes.some(({ kind }) => kind === 'aborted')) return;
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
    },
    /** Hides the created returns, to prepare new ones. */
    reset: () => setResults(undefined),
  };
}
