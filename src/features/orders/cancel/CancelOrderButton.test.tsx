/*
 * Drives the cancel link, its sheet and the reason form as a customer would, against a test
 * backend that records requests and can be told to fail. Before each test the recorded requests
 * are dropped, and a signed-in customer gets the link rendered with a new store. The assertions
 * therefore count cancel requests from zero.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setNotificationTransition } from '@/store/coreSlice';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../../backend/seeds/customers';
import { backend } from '../../../../test/backend';
import { renderScreen } from '../../../../test/renderScreen';
import { signIn } from '../../../../test/signIn';
import { CancelOrderButton } from './CancelOrderButton';

const CANCEL = '/sales/order/cancel';

const press = async (role: 'button' | 'combobox' | 'radio', name: string) =>
  fireEvent.press(await screen.findByRole(role, { name }));
const choose = async (reason: string) => {
  await press('combobox', 'Select reason');
  await press('radio', reason);
};

let store = createStore();
/**
 * Reads `store` at the time of the call, so a second call within a test mounts the link on the
 * same store.
 */
const show = () => renderScreen(() => <CancelOrderButton orderId={1} />, { store });

beforeEach(async () => {
  await backend.forgetRequests();
  store = createStore();
  await signIn(store, EMAILS.business);
  show();
});

test('an order can’t be cancelled before the reasons are loaded', async () => {
  await backend.misbehave({ path: '/cancel-reason/list', status: 500 });
  await press('button', 'Cancel order');
  await screen.findByText(/^This service is currently not available/);
  // This press has to do nothing. After the failure `reasons` is undefined, which is neither a
  // chosen reason nor an empty list, so the submit handler returns early.
  await press('button', 'CANCEL ORDER');

  await backend.behave();
  await press('button', 'TRY AGAIN');
  await screen.findByText('Select reason');
  expect(await backend.requests(CANCEL)).toEqual([]);
});

test('an order can be cancelled without a reason if the list of reasons is empty', async () => {
  await backend.misbehave({ path: '/cancel-reason/list', nulls: ['result'] });
  await press('button', 'Cancel order');
  // The press is repeated because the button ignores it while the reasons are loading.
  await waitFor(async () => {
    fireEvent.press(screen.getByRole('button', { name: 'CANCEL ORDER' }));
    expect(await backend.requests(CANCEL)).toHaveLength(1);
  });
});

test('a comment is required only for "Another reason"', async () => {
  await press('button', 'Cancel order');
  await choose('Another reason');
  await screen.findByPlaceholderText('Comment');
  // The required rule stops this submit before any request, which is why the test later expects
  // exactly one.
  await press('button', 'CANCEL ORDER');
  await screen.findByText('This field is required');

  await choose('I found a better price');
  // The comment's required rule goes away with its field, so the next press can submit.
  await waitFor(() => expect(screen.queryByPlaceholderText('Comment')).toBeNull());
  await press('button', 'CANCEL ORDER');
  await waitFor(async () => expect(await backend.requests(CANCEL)).toHaveLength(1));
  const [request] = await backend.requests(CANCEL);
  // The body carries the reason's code, not its label, and the untouched comment as an empty
  // string.
  expect(JSON.parse(request?.body ?? '')).toEqual({
    order_id: 1,
    cancel_reason: { reason: 'price', note: '' },
  });
});

test('the input is kept after a notification or a lost response, but not after "Close"', async () => {
  const comment = 'Sold the car.\n\nSorry!';
  const isClosed = () => waitFor(() => expect(screen.queryByText('CANCEL ORDER')).toBeNull());
  await press('button', 'Cancel order');
  await choose('Another reason');
  fireEvent.changeText(await screen.findByPlaceholderText('Comment'), comment);
  // Closes the sheet by force, which stores the form's values under "Order1".
  act(() => void store.dispatch(setNotificationTransition(true)));
  await isClosed();
  act(() => void store.dispatch(setNotificationTransition(false)));
  // The notification may also unmount the order's screen.
  screen.unmount();
  show();

  await press('button', 'Cancel order');
  expect(await screen.findByPlaceholderText('Comment')).toHaveDisplayValue(comment);
  // With the response cut off, the app can't tell whether the order was cancelled. The sheet
  // closes, but the input is stored again.
  await backend.misbehave({ path: CANCEL, isCutOff: true, times: 1 });
  await press('button', 'CANCEL ORDER');
  await isClosed();

  await press('button', 'Cancel order');
  // Opening the sheet removes the stored input, so it is back only because the failed request
  // stored it anew.
  expect(await screen.findByPlaceholderText('Comment')).toHaveDisplayValue(comment);
  // "Close" stores nothing, so the next opening starts without a reason and thus without a comment
  // field.
  await press('button', 'Close');
  await isClosed();
  await press('button', 'Cancel order');
  await screen.findByText('Select reason');
  expect(screen.queryByPlaceholderText('Comment')).toBeNull();
});
