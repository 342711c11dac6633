import { skipToken } from '@reduxjs/toolkit/query';
import { useEffect } from 'react';
import { coreApi } from '@/api/coreApi';
import { selectCoreState, setGuestPinInfo } from '@/store/coreSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** Returns the `PinInfo` of a PIN. Requests it, unless this PIN was the last one checked. */
export function usePinPlace(pin: number | undefined) {
  const dispatch = useAppDispatch();
  const last = useAppSelector(selectCoreState).pinInfo;
  const isLast = Number(last?.pin) === pin;
  const { currentData, isFetching } = coreApi.useCheckPinQuery(pin && !isLast ? pin : skipToken, {
    refetchOnMountOrArgChange: false,
  });
  const place = isLast ? last : currentData;

  // Store the place as the guest's, too: after a sign-out, the app then needn't ask for a PIN.
  useEffect(() => {
    if (place) dispatch(setGuestPinInfo(place));
  }, [place, dispatch]);

  return { place: place ?? undefined, isFetching };
}
