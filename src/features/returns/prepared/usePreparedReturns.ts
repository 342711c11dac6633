import { useState } from 'react';
import { isAborted } from '@/api/BaseQueryError';
import type { ReturnDeliveryMode, ReturnDeliveryOptions } from '@/api/records/returns';
import { refetchQuery } from '@/api/refetchQuery';
import { Messages } from '@/config/Messages';
import { userApi } from '@/features/account/userApi';
import { showErrorText } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { useLatestRequest } from '@/ui/useLatestRequest';
import { changePreparedReturn, getPreparedReturns } from '../preparedReturns';
import type { ReturnsPackage } from '../ReturnsPackage';
import { getUnconfirmedReturns, type SentPackage } from '../unconfirmedReturns';
import { checkPreparedReturns } from './checkPreparedReturns';
import { syncPackagesDeliveryPrice } from './syncPackagesDeliveryPrice';
import { tryToStore } from './tryToStore';

/** The delivery options that have loaded, by the packages' ids. */
export type DeliveryOptions = Partial<Record<string, ReturnDeliveryOptions>>;

type Stage = 'loading' | 'ready' | 'failed' | 'blocked';

/** The prepared returns, checked against what can still be returned, with their delivery options. */
export function usePreparedReturns() {
  const dispatch = useAppDispatch();
  const customerId = useAppSelector(selectUserProfile)?.id;
  const [packages, setPackages] = useState<ReturnsPackage[]>([]);
  const [options, setOptions] = useState<DeliveryOptions>({});
  const [stage, setStage] = useState<Stage>('loading');
  const [unconfirmed, setUnconfirmed] = useState<SentPackage[]>([]);
  const startRequest = useLatestRequest();

  // If loading fails, keep showing the packages that are displayed.
  const hasPackages = packages.length > 0;
  const stageOnFailure = hasPackages ? 'ready' : 'failed';

  const updateUnconfirmed = (id = customerId) =>
    setUnconfirmed(
      id === undefined ? [] : getUnconfirmedReturns(id).filter(({ hasLooked }) => !hasLooked),
    );

  const loadPackages = async (id: number, isLatest: () => boolean) => {
    const checked = await dispatch(checkPreparedReturns(id));
    if (!isLatest()) return;
    const loaded = checked ?? (hasPackages ? getPreparedReturns(id) : []);
    setPackages(loaded);
    setOptions({});
    const addOptions = (packageId: string, response: ReturnDeliveryOptions) => {
      if (isLatest()) setOptions((others) => ({ ...others, [packageId]: response }));
    };
    await dispatch(syncPackagesDeliveryPrice(loaded, addOptions));
    if (isLatest()) setStage(checked ? 'ready' : stageOnFailure);
  };
  const startLoading = () => {
    setStage('loading');
    return startRequest();
  };

  const block = () => {
    setPackages([]);
    setStage('blocked');
  };

  const reload = () => {
    if (customerId !== undefined) void loadPackages(customerId, startLoading());
  };

  return {
    packages,
    options,
    stage,
    /**
     * Packages that may already be returns, as the response was lost. Some may have been removed from
     * `packages` since. The screen shows a notice about them.
     */
    unconfirmed,
    updateUnconfirmed,
    block,
    /**
     * Loads everything, starting with the profile: returns may have been blocked for the customer. Call this
     * on focus.
     */
    intPreparedReturns: async () => {
      const isLatest = startLoading();
      const { getProfile } = userApi.endpoints;
      const {
        isSuccess,
        data: profile,
        error,
      } = await dispatch(refetchQuery(getProfile, undefined));
      if (!isLatest() || isAborted(error)) return;
      if (!isSuccess) {
        setStage(stageOnFailure);
        dispatch(showErrorText(Messages.requestError));
        return;
      }
      updateUnconfirmed(profile.id);
      if (profile.isBlockedRma) block();
      else await loadPackages(profile.id, isLatest);
    },
    /** Call this after a change of the stored packages. */
    reload,
    handleDeliveryModeChange: (prepared: ReturnsPackage, deliveryMode: ReturnDeliveryMode) => {
      const change = (before: ReturnsPackage) => ({ ...before, deliveryMode });
      setPackages((current) =>
        current.map((candidate) => (candidate.id === prepared.id ? change(candidate) : candidate)),
      );
      // Save the choice: the next reload reads the packages from the device.
      tryToStore(() => changePreparedReturn(prepared, change));
    },
    /** Removes a package that the shop has accepted. */
    drop: (sent: ReturnsPackage) => {
      setPackages((current) => current.filter(({ id }) => id !== sent.id));
      tryToStore(() => changePreparedReturn(sent, (before) => ({ ...before, items: [] })));
    },
  };
}
