/*
 * Checks that an open sheet closes when the store reports something that it would cover. Before
 * each test, a page is rendered with a new store and its sheet is opened by a press. The tests
 * then dispatch to that same store and look for the sheet's body text.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { setNotificationTransition } from '@/store/coreSlice';
import { showRechargeModal, showSignInModal } from '@/store/searchPointsSlice';
import { createStore, type AppStore } from '@/store/store';
import { renderScreen } from '../../test/renderScreen';
import { CustomModal } from './CustomModal';
import { Text } from './Text';

let store: AppStore;

function Page() {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <>
      <Text onPress={() => setIsVisible(true)}>Open</Text>
      <CustomModal isVisible={isVisible} onBackButtonPress={() => setIsVisible(false)}>
        <Text>Body</Text>
      </CustomModal>
    </>
  );
}
const open = () => userEvent.press(screen.getByText('Open'));
/**
 * Retries until the body is gone, so a sheet may take a moment to close.
 */
const isClosed = () => waitFor(() => expect(screen.queryByText('Body')).not.toBeOnTheScreen());

beforeEach(async () => {
  store = createStore();
  renderScreen(Page, { store });
  await open();
});

test.each([
  ['a notification', setNotificationTransition(true)],
  ['the prompt to sign in', showSignInModal('Why')],
  ['the prompt to buy points', showRechargeModal({})],
])('a sheet closes for %s', async (_case, action) => {
  await screen.findByText('Body');
  act(() => void store.dispatch(action));
  await isClosed();
});

test('a sheet that opens after a prompt stays open until the next prompt', async () => {
  act(() => void store.dispatch(showRechargeModal({})));
  await isClosed();
  // Nothing here dismisses the points prompt, so the sheet opens while that is still up. Only a
  // rise in the number of visible prompts may close it.
  await open();
  expect(await screen.findByText('Body')).toBeOnTheScreen();
  act(() => void store.dispatch(showSignInModal('Why')));
  await isClosed();
});
