import { useRef, useState } from 'react';
import { loadAnew } from '@/api/loadAnew';
import type { ReturnDeliveryMode, ReturnDeliveryOptions } from '@/api/records/returns';
import { isGivenUp } from '@/api/RequestFailure';
import { Messages } from '@/app/Messages';
import { userApi } from '@/features/account/userApi';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { changePreparedReturn, getPreparedReturns } from '../preparedReturns';
import type { ReturnsPackage } from '../ReturnsPackage';
import { checkPreparedReturns } from './checkPreparedReturns';
import { syncPackagesDeliveryPrice } from './syncPackagesDeliveryPrice';
import { tryToStore } from './tryToStore';

/** How packages can travel back, as far as that is known, by the packages' ids. */
export type DeliveryOptions = Partial<Record<string, ReturnDeliveryOptions>>;

type Stage = 'loading' | 'ready' | 'failed' | 'blocked';

/** As they are on the device, which may have changed since they were shown. */
function readAgain(shown: ReturnsPackage[]): ReturnsPackage[] {
  const [first] = shown;
  return first ? getPreparedReturns(first.customerId) : shown;
}

/** What the customer has prepared, compared with what can be returned and priced. */
export function usePreparedReturns() {
  const dispatch = useAppDispatch();
  const customerId = useAppSelector(selectUserProfile)?.id;
  const [packages, setPackages] = useState<ReturnsPackage[]>([]);
  const [options, setOptions] = useState<DeliveryOptions>({});
  const [stage, setStage] = useState<Stage>('loading');
  /** A new load gives up the older ones. */
  const newest = useRef(0);

  const show = async (id: number, isNewest: () => boolean) => {
    const checked = await dispatch(checkPreparedReturns(id));
    if (!isNewest()) return;
    setOptions({});
    setPackages((shown) => checked ?? readAgain(shown));
    if (checked) {
      const addOptions = (packageId: string, answer: ReturnDeliveryOptions) => {
        if (isNewest()) setOptions((known) => ({ ...known, [packageId]: answer }));
      };
      await dispatch(syncPackagesDeliveryPrice(checked, addOptions));
    }
    if (isNewest()) setStage(checked ? 'ready' : 'failed');
  };
  const begin = () => {
    const load = ++newest.current;
    setStage('loading');
    return () => load === newest.current;
  };

  return {
    packages,
    options,
    stage,
    /** The page has come to the front. */
    intPreparedReturns: async () => {
      const isNewest = begin();
      const { getProfile } = userApi.endpoints;
      const { data: profile, error } = await dispatch(loadAnew(getProfile, undefined));
      if (!isNewest() || isGivenUp(error)) return;
      if (profile && !profile.isBlockedRma) {
        await show(profile.id, isNewest);
        return;
      }
      setStage(profile ? 'blocked' : 'failed');
      if (!profile) {
        dispatch(showTimeoutAlert({ type: 'error', message: Messages.requestError }));
      }
    },
    /** Something on the device has changed. */
    reload: () => {
      if (customerId !== undefined) void show(customerId, begin());
    },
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
    block: () => {
      setPackages([]);
      setStage('blocked');
    },
  };
}
