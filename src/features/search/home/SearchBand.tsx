/*
 * Joins the search field to the store: it takes typed text, speech or a recent search, and starts
 * a smart search or opens a saved result. Typed text and speech share one path that checks the
 * length, hides the keyboard, records the term, clears the field and then dispatches the search. A
 * recent search skips the check and moves its entry to the front of the list instead. The field is
 * also cleared by changes in the store, such as a response for another term.
 */
import { useEffect, useRef, type Ref } from 'react';
import { useForm } from 'react-hook-form';
import { Keyboard, StyleSheet, View } from 'react-native';
import { metricsMainSearch } from '@/analytics/dataLayer';
import type { RecentSearch } from '@/api/records/lookwell';
import { getSmartSearch } from '@/features/vehicles/getSmartSearch';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectPartsState, selectSmartSearchState, selectUserProfile } from '@/store/selectors';
import { clearSmartSearch } from '@/store/smartSearchActions';
import { colors } from '@/ui/colors';
import { addManualSearchList, moveToFront } from '../manualSearchList';
import { openSearchResult } from '../openSearchResult';
import { SearchField } from '../SearchField';
import { isLongEnough, showTermError } from '../searchTerm';

/** The search field of the home page. Its results open in the search sheet. */
export function SearchBand({ ref }: { ref: Ref<View> }) {
  const dispatch = useAppDispatch();
  const areFacetsLoading = useAppSelector((state) => selectPartsState(state).aggregationFetching);
  const { fetching, query } = useAppSelector(selectSmartSearchState);
  const form = useForm({ defaultValues: { term: '' } });
  const answeredTerm = query?.term;
  // Clear the field when the search sheet has got a response for another text.
  useEffect(() => form.reset(), [answeredTerm, form]);

  const customerId = useAppSelector(selectUserProfile)?.id;
  // The last known customer, which a sign-out doesn't overwrite. So customer 7, a sign-out and 7
  // again keep the text, while 7, a sign-out and 8 clear it. If nobody was signed in before, the
  // first sign-in keeps it as well.
  const lastCustomerId = useRef(customerId);
  useEffect(() => {
    if (customerId === undefined) return;
    // Clear the field when another customer signs in. After a sign-out alone, the text stays.
    if ((lastCustomerId.current ?? customerId) !== customerId) form.reset();
    lastCustomerId.current = customerId;
  }, [customerId, form]);

  const search = (text: string) => {
    if (!isLongEnough(text)) {
      dispatch(showTermError());
      return;
    }
    Keyboard.dismiss();
    dispatch(addManualSearchList(text));
    form.reset();
    void dispatch(getSmartSearch({ term: text }));
  };
  // The metric is sent for typed text alone, not for speech, and not for text that search will
  // reject as too short.
  const searchTyped = (text: string) => {
    if (isLongEnough(text)) void metricsMainSearch('Part Number');
    search(text);
  };
  // An entry that carries its result is opened without a new smart search, after the state of the
  // last one has been cleared. Other entries are searched by their term again.
  const searchAgain = (entry: RecentSearch) => {
    Keyboard.dismiss();
    dispatch(moveToFront(entry));
    const { term, manualSmartSearch } = entry;
    if (manualSmartSearch) {
      dispatch(clearSmartSearch());
      dispatch(openSearchResult(manualSmartSearch));
    } else void dispatch(getSmartSearch({ term }));
  };
  return (
    <View ref={ref} collapsable={false} style={styles.band}>
      <SearchField
        form={form}
        isSearching={fetching}
        isLoading={areFacetsLoading}
        onSearch={searchTyped}
        onSpeechResults={search}
        onRecentSearch={searchAgain}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // The recent searches lie over what follows.
  band: { zIndex: 1, padding: 15, backgroundColor: colors.PRIMARY },
});
