import { skipToken } from '@reduxjs/toolkit/query';
import { useEffect } from 'react';
import { coreApi } from '@/api/coreApi';
import { selectCoreState, setGuestPinInfo } from '@/store/coreSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** What is known of the place with a PIN, which is asked for unless it was the last to be checked. */
export function usePinPlace(pin: number | undefined) {
  const dispatch = useAppDispatch();
  const last = useAppSelector(selectCoreState).pinInfo;
  const isLast = Number(last?.pin) === pin;
  const { currentData, isFetching } = coreApi.useCheckPinQuery(pin && !isLast ? pin : skipToken, {
    refetchOnMountOrArgChange: false,
  });
  const place = isLast ? last : currentData;

  // After a sign-out she is asked for no PIN that the app has known.
  useEffect(() => {
    if (place) dispatch(setGuestPinInfo(place));
  }, [place, dispatch]);

  return { place: place ?? undefined, isFetching };
}
