import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { AppStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { waitForRequests } from '../../../test/waitForRequests';
import { ReferenceField } from './ReferenceField';

const PATH = '/sales/order-item/reference';
const onComplete = jest.fn();
let store: AppStore;

beforeEach(async () => {
  jest.clearAllMocks();
  await backend.forgetRequests();
});

async function open(props: { reference?: string; isOrder?: boolean }) {
  store = renderScreen(() => <ReferenceField isLabel id={7} onComplete={onComplete} {...props} />);
  fireEvent.press(screen.getByRole('button', { name: /reference/i }));
  await screen.findByPlaceholderText('Reference text');
}

const type = (text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText('Reference text'), text);
const press = (name: string) => act(() => fireEvent.press(screen.getByRole('button', { name })));
const toast = () => store.getState().alert.timeoutAlertParams?.message;
const saved = async () =>
  (await backend.requests(PATH)).map(({ body }) => JSON.parse(body) as unknown);

test('an empty reference is not saved', async () => {
  await open({});
  press('SAVE');
  expect(await screen.findByText('This field is required')).toBeVisible();
  expect(onComplete).not.toHaveBeenCalled();
});

test.each([
  [undefined, 'Job 12', 'SAVE', 'added'],
  ['Job 1', 'Job 12', 'SAVE', 'edited'],
  ['Job 1', '', 'REMOVE', 'removed'],
])('changing %s to "%s" with %s shows that it was %s', async (reference, value, button, done) => {
  await open({ reference });
  type(value);
  press(button);
  await waitFor(() => expect(toast()).toBe(`Reference was successfully ${done}`));
  expect(onComplete.mock.calls).toEqual([[{ id: 7, value }]]);
  expect(await saved()).toEqual([]);
});

test('an ordered item’s reference is kept in the sheet until it is saved', async () => {
  await open({ reference: 'Job 1', isOrder: true });
  await backend.misbehave({ path: PATH, status: 500, body: { detail: 'Back at noon' }, times: 1 });
  type('Job 12');
  press('SAVE');
  await waitFor(() => expect(toast()).toBe('Back at noon'));
  expect(onComplete).not.toHaveBeenCalled();

  await backend.misbehave({ path: PATH, body: {}, times: 1 });
  press('REMOVE');
  await waitFor(() => expect(toast()).toBe('Reference was successfully removed'));
  expect(onComplete.mock.calls).toEqual([[{ id: 7, value: '' }]]);
  expect(await saved()).toEqual([
    { id: 7, value: 'Job 12' },
    { id: 7, value: '' },
  ]);
  await act(() => waitForRequests(store));
});
