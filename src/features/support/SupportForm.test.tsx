import { act, fireEvent, screen, userEvent, waitFor, within } from '@testing-library/react-native';
import { getMainRoute } from '@/api/navigationService';
import { Messages } from '@/config/Messages';
import { logout } from '@/features/account/logout';
import { userApi } from '@/features/account/userApi';
import { standIns } from '@/platform/standIns.web';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { requestAsNewCustomer } from '../../../test/requestAsCustomer';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { ContactsPage } from './ContactsPage';

let store = createStore();

beforeEach(async () => {
  await backend.forgetRequests();
  store = createStore();
});
afterEach(() => act(() => waitForRequests(store)));

async function open(email?: string) {
  if (email) {
    await signIn(store, email);
    await store.dispatch(userApi.endpoints.getProfile.initiate());
  }
  renderScreen(ContactsPage, { store, name: 'Contacts' });
  await screen.findByText('SUBMIT TICKET');
}

// `fireEvent.press` skips `onPressIn`, so that `usePressGuard` doesn't block the next press.
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const toast = () => store.getState().alert.timeoutAlertParams?.message;

async function choose(field: string, option: string | RegExp) {
  await userEvent.press(screen.getByRole('combobox', { name: field }));
  const options = await screen.findAllByRole('radio');
  const wanted = options.find((row) => within(row).queryByText(option));
  if (!wanted) throw new Error(`There is no ${option}`);
  await userEvent.press(wanted);
  await waitFor(() => expect(screen.queryByRole('radio')).toBeNull());
}

async function readTickets(): Promise<unknown[]> {
  return (await backend.requests('/create-ticket')).map(({ body }) => JSON.parse(body));
}

test('a guest can send a ticket, except about an order', async () => {
  await open();
  expect(screen.getByRole('link', { name: 'Help centre' })).toBeVisible();
  expect(screen.queryByRole('link', { name: 'My tickets' })).toBeNull();
  press('ATTACH FILES');
  expect(toast()).toBe('Please log in to attach files');

  press('SUBMIT TICKET');
  expect(await screen.findAllByText(/^This field is required/)).toHaveLength(3);
  await userEvent.type(screen.getByPlaceholderText('Email'), ' asha@tarvel.test ');
  await userEvent.type(screen.getByPlaceholderText('Comment'), 'Which oil?  ');
  await choose('Question type', 'Where is my order');
  expect(await screen.findByText('log in')).toBeVisible();
  press('SUBMIT TICKET');

  await choose('Question type', 'Help me find a part');
  press('SUBMIT TICKET');
  expect(await screen.findByText(/^Thank you for your feedback/)).toBeVisible();
  expect(await readTickets()).toEqual([
    { email: 'asha@tarvel.test', name: '', questionType: 3, comment: 'Which oil?' },
  ]);
  expect(screen.getByPlaceholderText('Email').props.value).toBe('asha@tarvel.test');
  expect(screen.getByPlaceholderText('Comment').props.value).toBe('');
});

test('after an error, the ticket can be sent again without typing it anew', async () => {
  await open(EMAILS.business);
  await choose('Question type', 'Where is my order');
  await waitFor(() => expect(screen.getByRole('combobox', { name: 'Order number' })).toBeEnabled());
  await choose('Order number', '#80416');
  await userEvent.type(screen.getByPlaceholderText('Comment'), 'Late');
  const photo = new File(['photo'], 'pad.jpg', { type: 'image/jpeg' });
  standIns.setFiles([photo, photo]);
  press('ATTACH FILES');
  await screen.findByRole('button', { name: 'Remove pad-2.jpg' });

  await backend.misbehave({ method: 'PUT', path: '/storage/', status: 500, times: 1 });
  press('SUBMIT TICKET');
  await waitFor(async () => expect(await backend.requests('/storage/')).toHaveLength(2));
  await waitFor(() => expect(screen.getByRole('button', { name: 'SUBMIT TICKET' })).toBeEnabled());
  expect(await readTickets()).toHaveLength(0);

  const body = { detail: 'The help desk is closed' };
  await backend.misbehave({ path: '/create-ticket', status: 503, body, times: 1 });
  press('SUBMIT TICKET');
  expect(await screen.findByText(body.detail)).toBeVisible();

  press('SUBMIT TICKET');
  expect(await screen.findByText(/^Thank you for your feedback/)).toBeVisible();
  expect((await readTickets()).at(-1)).toEqual({
    email: EMAILS.business,
    name: 'Vikram Mehta',
    questionType: 'order_status',
    comment: 'Late',
    orderNumber: '80416',
    files: expect.arrayContaining([
      expect.stringMatching(/^tickets\/.+\/pad\.jpg$/),
      expect.stringMatching(/^tickets\/.+\/pad-2\.jpg$/),
    ]),
  });
  expect(screen.queryByRole('button', { name: /^Remove/ })).toBeNull();
  expect(screen.queryByRole('combobox', { name: 'Order number' })).toBeNull();
});

test('a cancelled upload sends no ticket, and a lost response keeps the text', async () => {
  await open(EMAILS.business);
  await choose('Question type', 'Help me find a part');
  await userEvent.type(screen.getByPlaceholderText('Comment'), 'Which one?');
  standIns.setFiles([new File(['photo'], 'pad.jpg', { type: 'image/jpeg' })]);
  press('ATTACH FILES');
  await screen.findByRole('button', { name: 'Remove pad.jpg' });
  await backend.misbehave({ method: 'PUT', path: '/storage/', isHeld: true });
  press('SUBMIT TICKET');
  await screen.findByText('Uploading file 1 of 1...');
  press('CANCEL');
  await waitFor(() => expect(screen.getByRole('button', { name: 'SUBMIT TICKET' })).toBeEnabled());
  await backend.behave();
  await act(() => waitForRequests(store));
  expect(await readTickets()).toEqual([]);

  // A ticket whose response was lost may exist all the same.
  await backend.misbehave({ path: '/create-ticket', isProcessed: true, isCutOff: true });
  press('SUBMIT TICKET');
  await screen.findByText(Messages.responseLost);
  expect(screen.getByPlaceholderText('Comment').props.value).toBe('Which one?');
});

test('orders that fail to load can be retried', async () => {
  await open(EMAILS.business);
  await backend.misbehave({ path: '/sales/order/list', status: 500, times: 1 });
  await choose('Question type', 'Where is my order');
  await userEvent.press(await screen.findByRole('button', { name: 'TRY AGAIN' }));
  await waitFor(() => expect(screen.getByRole('combobox', { name: 'Order number' })).toBeEnabled());
  expect(store.getState().orders.orderList).toEqual([]);
});

test('a sign-out clears the form, but a sign-in keeps what the guest has written', async () => {
  await open();
  const comment = () => screen.getByPlaceholderText('Comment').props.value;
  await userEvent.type(screen.getByPlaceholderText('Comment'), 'Mine');
  await userEvent.type(screen.getByPlaceholderText('Name'), 'Ravi');
  await act(async () => {
    await signIn(store);
    await store.dispatch(userApi.endpoints.getProfile.initiate());
  });
  expect(screen.getByPlaceholderText('Email').props.value).toBe(EMAILS.plain);
  expect(comment()).toBe('Mine');
  expect(screen.getByPlaceholderText('Name')).toHaveDisplayValue('Ravi');

  standIns.setFiles([new File(['photo'], 'pad.jpg', { type: 'image/jpeg' })]);
  press('ATTACH FILES');
  await screen.findByRole('button', { name: 'Remove pad.jpg' });
  await act(() => store.dispatch(logout()));
  expect(comment()).toBe('');
  expect(screen.queryByRole('button', { name: 'Remove pad.jpg' })).toBeNull();
});

test('an account’s address is accepted, however long its ending is', async () => {
  const email = 'ravi@spares.online';
  await requestAsNewCustomer(email);
  await open();
  await act(async () => {
    await signIn(store, email);
    await store.dispatch(userApi.endpoints.getProfile.initiate());
  });
  await choose('Question type', 'Help me find a part');
  await userEvent.type(screen.getByPlaceholderText('Comment'), 'Which oil?');
  press('SUBMIT TICKET');
  expect(await screen.findByText(/^Thank you for your feedback/)).toBeVisible();
  expect(await readTickets()).toMatchObject([{ email }]);
});

test('a question type without tickets shows only its description', async () => {
  await open();
  await choose('Question type', 'Payment methods');
  expect(await screen.findByText(/^We accept cards/)).toBeVisible();
  expect(screen.queryByPlaceholderText('Comment')).toBeNull();
  expect(screen.queryByText('SUBMIT TICKET')).toBeNull();
});

test.each([
  ['in less than 5 minutes is renewed for the help desk', 4 * 60 + 30, false],
  ['later is passed to the help desk as it is', 6 * 60 + 30, true],
])('a token that expires %s', async (_, lifetime, isKept) => {
  await backend.setIdTokenLifetime(lifetime);
  await open(EMAILS.plain);
  const before = store.getState().user.access_token;
  await backend.setIdTokenLifetime(3600);
  await userEvent.press(screen.getByRole('link', { name: 'My tickets' }));
  await waitFor(() => expect(getMainRoute()?.name).toBe('SupportBrowser'));
  const token = store.getState().user.access_token;
  expect(token === before).toBe(isKept);
  expect(getMainRoute()?.params).toMatchObject({
    url: `https://help.tarvel.example/firebase_auth/1.0?token=${token}&redirect=/my/tickets`,
    backRouteName: 'Contacts',
  });
});

test.each([
  ['fails', 'auth/internal-error', Messages.requestError],
  // The sign-out that follows has a message of its own.
  ['ends the session', 'auth/user-token-expired', undefined],
])('a link whose token renewal %s opens no page', async (_, name, message) => {
  await backend.setIdTokenLifetime(60);
  await open(EMAILS.plain);
  await backend.setIdTokenLifetime(3600);
  await backend.misbehave({ path: '/identity/refresh', status: 400, body: { name } });
  const link = screen.getByRole('link', { name: 'My tickets' });
  await userEvent.press(link);
  await waitFor(() => expect(link).toBeEnabled());
  expect(getMainRoute()?.name).toBe('Contacts');
  expect(toast()).toBe(message);
});
