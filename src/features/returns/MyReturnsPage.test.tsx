/*
 * Tests the list of a business customer's returns against a test backend whose answers can be
 * replaced, held back or made to fail. Each test starts with a new store and a signed-in customer.
 * Some tests also send requests of their own as that customer, to learn or change what the backend
 * holds while the screen is open.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { navigationRef, push } from '@/api/navigationService';
import type { CustomerProfile } from '@/api/records/customer';
import type { SalesReturn } from '@/api/records/returns';
import { remoteConfig } from '@/platform/remoteConfig';
import { createStore, type AppStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { requestAsCustomer } from '../../../test/requestAsCustomer';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { MyReturnsPage } from './MyReturnsPage';

let store: AppStore;

beforeEach(async () => {
  // The tests count requests by their path, so those of earlier tests must not be included.
  await backend.forgetRequests();
  store = createStore();
  await signIn(store, EMAILS.business);
});

/**
 * Waits inside `act`, so that the state updates that the answers cause are rendered before the
 * next check.
 */
const settled = () => act(() => waitForRequests(store));

test('a return that the next page repeats is shown once', async () => {
  const sendRequest = await requestAsCustomer(EMAILS.business);
  const { id } = (await sendRequest('GET', '/customer/profile')).body as CustomerProfile;
  const first = (await sendRequest('GET', `/sales/customer-returns/${id}?page=1`))
    .body as SalesReturn[];
  // Page 2 answers with the returns of page 1. A list that simply appended it would show each of
  // them twice.
  await backend.misbehave({ path: 'page=2', status: 200, body: first });
  renderScreen(MyReturnsPage, { store, name: 'MyReturns' });
  expect(await screen.findAllByText(/^CDR-/)).toHaveLength(first.length);
  await settled();
  expect(screen.getAllByText(/^CDR-/)).toHaveLength(first.length);
  // A page without new returns is the last one.
  const paths = (await backend.requests('/customer-returns/')).map(({ path }) => path);
  expect(paths.filter((path) => path.includes('page=2'))).toHaveLength(1);
  expect(paths.filter((path) => path.includes('page=3'))).toHaveLength(0);
});

test('a late page isn’t added to a list that was refetched meanwhile', async () => {
  // The answer to page 2 is held back until `behave` is called below, after the refetch.
  await backend.misbehave({ path: 'page=2', isHeld: true, isProcessed: true });
  renderScreen(MyReturnsPage, { store, name: 'MyReturns' });
  const { length } = await screen.findAllByText(/^CDR-/);
  // Leave only once page 2 was requested. Otherwise there might be no late answer to test.
  await waitFor(async () => expect(await backend.requests('page=2')).toHaveLength(1));

  // Leave the screen and return to it: the list is refetched, and is empty now.
  await backend.misbehave({ path: 'page=1', status: 200, body: [] });
  act(() => push('Product', { partId: 1 }));
  act(() => navigationRef.goBack());
  await screen.findByText('No returns found');
  await backend.behave();
  await settled();
  expect(length).toBeGreaterThan(0);
  expect(screen.queryByText(/^CDR-/)).toBeNull();
});

test('the sheet to edit a return shows photos that were added on another phone', async () => {
  await remoteConfig.fetchAndActivate();
  renderScreen(MyReturnsPage, { store, name: 'MyReturns' });
  // The list is loaded before the photos are added below, so the data behind this button lacks
  // them.
  const edit = (await screen.findAllByRole('button', { name: 'EDIT' }))[0]!;
  const sendRequest = await requestAsCustomer(EMAILS.business);
  const { id } = (await sendRequest('GET', '/customer/profile')).body as CustomerProfile;
  const returns = (await sendRequest('GET', `/sales/customer-returns/${id}`)).body as SalesReturn[];
  // Each return gets the photo, so it doesn't matter which one the first EDIT button belongs to.
  for (const { returnItemId } of returns) {
    const photos = [{ type: 'part', name: 'new.webp', path: 'uid/new.webp', time: 0 }];
    await sendRequest('PATCH', '/sales/return-item/photos', { id: returnItemId, photos });
  }
  fireEvent.press(edit);
  await screen.findByRole('button', { name: 'Delete Photo of the part 1' });
});

test('a failed refetch shows an error instead of the old list', async () => {
  // An empty second page ends the paging, so the failure set up below can only concern the
  // refetch.
  await backend.misbehave({ path: 'page=2', status: 200, body: [] });
  renderScreen(MyReturnsPage, { store, name: 'MyReturns' });
  await screen.findAllByText(/^CDR-/);
  await settled();
  await backend.misbehave({ path: '/customer-returns/', status: 500 });
  act(() => push('Product', { partId: 1 }));
  act(() => navigationRef.goBack());
  await screen.findByText('Unable to load returns');
  expect(screen.queryByText(/^CDR-/)).toBeNull();
  await backend.behave();
  fireEvent.press(screen.getByRole('button', { name: 'TRY AGAIN' }));
  await screen.findAllByText(/^CDR-/);
});
