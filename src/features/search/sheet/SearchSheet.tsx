import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Keyboard, useWindowDimensions } from 'react-native';
import { metricsMainSectionsSelect } from '@/analytics/dataLayer';
import { abortRequests } from '@/api/abortRequests';
import { getMainRoute, navigationRef } from '@/api/navigationService';
import { createSameCustomerCheck } from '@/features/account/lastCustomer';
import { getSmartSearch } from '@/features/vehicles/getSmartSearch';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectSmartSearchState } from '@/store/selectors';
import {
  clearSmartSearch,
  setSmartSearchTerm,
  setSmartSearchVisibility,
} from '@/store/smartSearchActions';
import { BottomSheet } from '@/ui/BottomSheet';
import type { FormInputHandle } from '@/ui/FormInput';
import type { SavedSearch } from './SavedSearch';
import { SearchContent } from './SearchContent';

const FREE_HEIGHT = 35;

/** Aborts the search of a closed sheet. Otherwise no other search could start before its response. */
const abortSearch = () => abortRequests('getLookwell');

/** Repeats a search to offer other categories. If there are none to offer, only shows the text again. */
const resumeSearch =
  ({ vehicle, term, isTermOpen }: SavedSearch): AppThunk =>
  (dispatch) => {
    if (vehicle || (isTermOpen && term)) {
      void dispatch(getSmartSearch({ vehicle, term: isTermOpen ? term : undefined }));
    } else {
      dispatch(setSmartSearchTerm(term));
      dispatch(setSmartSearchVisibility(true));
    }
  };

/** The search sheet. It opens again when the customer returns from the parts that it has found. */
export function SearchSheet() {
  const dispatch = useAppDispatch();
  const { visible, fetching, error, result, term } = useAppSelector(selectSmartSearchState);
  const { height } = useWindowDimensions();
  const field = useRef<FormInputHandle>(null);

  /** The last search that led to the catalogue, until the customer is back or searches again. */
  const answered = useRef<{ search: SavedSearch; isSameCustomer: () => boolean }>(undefined);
  const hasLeft = useRef(false);
  const [resumed, setResumed] = useState<SavedSearch>();
  const followRoute = useEffectEvent(() => {
    if (!answered.current) return;
    const { search, isSameCustomer } = answered.current;
    if (!isSameCustomer()) {
      answered.current = undefined;
    } else if (getMainRoute()?.key !== search.routeKey) {
      hasLeft.current = true;
    } else if (hasLeft.current && !visible && !fetching) {
      answered.current = undefined;
      setResumed(search);
      dispatch(resumeSearch(search));
    }
  });
  useEffect(() => navigationRef.addListener('state', () => followRoute()), []);
  // Opening the sheet begins another search: forget the last one. Do that in a layout effect, as an effect
  // of `SearchContent` may already store the next one.
  useLayoutEffect(() => {
    if (visible) answered.current = undefined;
  }, [visible]);

  const close = () => {
    Keyboard.dismiss();
    dispatch(setSmartSearchVisibility(false));
  };
  return (
    <BottomSheet
      isVisible={visible}
      accessibilityLabel="Search"
      onBackdropPress={close}
      onBackButtonPress={close}
      onShow={() => {
        void metricsMainSectionsSelect('Search');
        if (!term && !result && !fetching) field.current?.focus();
      }}
      onWillHide={() => void dispatch(abortSearch())}
      onHide={() => {
        setResumed(undefined);
        // After a failed search, keep the text for the next try.
        if (!error) dispatch(clearSmartSearch());
      }}
      enterMs={400}
      leaveMs={400}
      backdropOpacity={0.2}
      style={{ maxHeight: height - FREE_HEIGHT }}
    >
      <SearchContent
        field={field}
        resumed={resumed}
        close={close}
        onAnswer={(search) => {
          answered.current = { search, isSameCustomer: createSameCustomerCheck() };
          hasLeft.current = false;
        }}
      />
    </BottomSheet>
  );
}
