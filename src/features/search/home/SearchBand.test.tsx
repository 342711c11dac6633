/*
 * Renders the search band with a store in which facets are loading and an earlier search is
 * listed, then types and submits a new term. It expects the earlier search on the screen and the
 * new term in the smart search state.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import type { View } from 'react-native';
import { getAggregationAttempt } from '@/store/partsActions';
import { setManualSearchList } from '@/store/smartSearchActions';
import { createStore } from '@/store/store';
import { renderScreen } from '../../../../test/renderScreen';
import { waitForRequests } from '../../../../test/waitForRequests';
import { SearchBand } from './SearchBand';

const Page = () => <SearchBand ref={createRef<View>()} />;

test('a search can start while facets are loading', async () => {
  const store = createStore();
  store.dispatch(setManualSearchList([{ term: 'brake pads' }]));
  store.dispatch(getAggregationAttempt());
  renderScreen(Page, { store });

  await userEvent.type(screen.getByLabelText('Search'), 'oil filter');
  expect(screen.getByText('brake pads')).toBeOnTheScreen();
  await userEvent.press(screen.getByRole('button', { name: 'Search for parts' }));
  await waitFor(() => expect(store.getState().smartSearch.term).toBe('oil filter'));
  // Lets the requests that the search started end inside act, before the test does.
  await act(() => waitForRequests(store));
});
