import { useRef, useState } from 'react';
import { isAborted } from '@/api/BaseQueryError';
import type { ReturnDeliveryMode, ReturnDeliveryOptions } from '@/api/records/returns';
import { refetchQuery } from '@/api/refetchQuery';
import { Messages } from '@/config/Messages';
import { userApi } from '@/features/account/userApi';
import { showErrorText } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { changePreparedReturn, getPreparedReturns } from '../preparedReturns';
import type { ReturnsPackage } from '../ReturnsPackage';
import { getUnconfirmedReturns, type SentPackage } from '../unconfirmedReturns';
import { checkPreparedReturns } from './checkPreparedReturns';
import { syncPackagesDeliveryPrice } from './syncPackagesDeliveryPrice';
import { tryToStore } from './tryToStore';

/** How packages can travel back, as far as that is known, by the packages' ids. */
export type DeliveryOptions = Partial<Record<string, ReturnDeliveryOptions>>;

type Stage = 'loading' | 'ready' | 'failed' | 'blocked';

/** What the customer has prepared, compared with what can be returned and priced. */
export function usePreparedReturns() {
  const dispatch = useAppDispatch();
  const customerId = useAppSelector(selectUserProfile)?.id;
  const [packages, setPackages] = useState<ReturnsPackage[]>([]);
  const [options, setOptions] = useState<DeliveryOptions>({});
  const [stage, setStage] = useState<Stage>('loading');
  const [unconfirmed, setUnconfirmed] = useState<SentPackage[]>([]);
  /** A new load gives up the older ones. */
  const newest = useRef(0);

  // What she has seen already stays, whatever fails.
  const hasPackages = packages.length > 0;
  const stageOnFailure = hasPackages ? 'ready' : 'failed';

  const updateUnconfirmed = (id = customerId) =>
    setUnconfirmed(
      id === undefined ? [] : getUnconfirmedReturns(id).filter(({ hasLooked }) => !hasLooked),
    );

  const show = async (id: number, isNewest: () => boolean) => {
    const checked = await dispatch(checkPreparedReturns(id));
    if (!isNewest()) return;
    const shown = checked ?? (hasPackages ? getPreparedReturns(id) : []);
    setPackages(shown);
    setOptions({});
    const addOptions = (packageId: string, answer: ReturnDeliveryOptions) => {
      if (isNewest()) setOptions((known) => ({ ...known, [packageId]: answer }));
    };
    await dispatch(syncPackagesDeliveryPrice(shown, addOptions));
    if (isNewest()) setStage(checked ? 'ready' : stageOnFailure);
  };
  const begin = () => {
    const load = ++newest.current;
    setStage('loading');
    return () => load === newest.current;
  };

  const block = () => {
    setPackages([]);
    setStage('blocked');
  };

  const reload = () => {
    if (customerId !== undefined) void show(customerId, begin());
  };

  return {
    packages,
    options,
    stage,
    /** What was sent and may be returns, also where it isn't prepared any more. She is to be told. */
    unconfirmed,
    updateUnconfirmed,
    block,
    /** The page has come to the front. */
    intPreparedReturns: async () => {
      const isNewest = begin();
      const { getProfile } = userApi.endpoints;
      const {
        isSuccess,
        data: profile,
        error,
      } = await dispatch(refetchQuery(getProfile, undefined));
      if (!isNewest() || isAborted(error)) return;
      if (!isSuccess) {
        setStage(stageOnFailure);
        dispatch(showErrorText(Messages.requestError));
        return;
      }
      updateUnconfirmed(profile.id);
      if (profile.isBlockedRma) block();
      else await show(profile.id, isNewest);
    },
    /** Something on the device has changed. */
    reload,
    handleDeliveryModeChange: (prepared: ReturnsPackage, deliveryMode: ReturnDeliveryMode) => {
      const change = (before: ReturnsPackage) => ({ ...before, deliveryMode });
      setPackages((shown) =>
        shown.map((candidate) => (candidate.id === prepared.id ? change(candidate) : candidate)),
      );
      // The page goes when she looks at something else.
      tryToStore(() => changePreparedReturn(prepared, change));
    },
    /** The marketplace has it now. */
    drop: (sent: ReturnsPackage) => {
      setPackages((shown) => shown.filter(({ id }) => id !== sent.id));
      tryToStore(() => changePreparedReturn(sent, (before) => ({ ...before, items: [] })));
    },
  };
}
