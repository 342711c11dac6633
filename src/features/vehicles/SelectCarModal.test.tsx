import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { catalogApi } from '@/api/catalogApi';
import { getNavigationState } from '@/api/navigationService';
import { userApi } from '@/features/account/userApi';
import { prepareCatalogue } from '@/features/catalog/prepareCatalogue';
import { auth } from '@/platform/auth';
import { recorder } from '@/platform/recorder.web';
import { setShouldShowSelectCarModal } from '@/store/catalogActions';
import { setNotificationTransition } from '@/store/coreSlice';
import { setSmartSearchVisibility } from '@/store/smartSearchActions';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { SelectCarModal, type SelectCarModalHandle } from './SelectCarModal';

const handle = createRef<SelectCarModalHandle>();
const onApply = jest.fn();

let store = createStore();
const CatalogueScreen = () => <SelectCarModal />;
const KitScreen = () => <SelectCarModal manual ref={handle} onApply={onApply} />;

const press = async (name: string | RegExp) =>
  userEvent.press(await screen.findByRole('button', { name }));
const isOpen = () => screen.findByText('Select your');
const isClosed = () =>
  waitFor(() => expect(screen.queryByText(/^Select your/)).not.toBeOnTheScreen());

async function pick(field: string, name: string | RegExp) {
  const picker = () => screen.getByRole('combobox', { name: field });
  await waitFor(() => expect(picker()).toBeEnabled());
  await userEvent.press(picker());
  const [row] = await screen.findAllByRole('radio', { name });
  if (row) await userEvent.press(row);
  await waitFor(() => expect(screen.queryByRole('radio')).not.toBeOnTheScreen());
}

/** Lists the parts of a category, as its page does. */
async function list(category: number) {
  store.dispatch(prepareCatalogue({ 'filter[category]': category }));
  await waitForRequests(store);
}

beforeEach(async () => {
  store = createStore();
  recorder.clear();
  jest.clearAllMocks();
  await backend.forgetRequests();
  await backend.setRemoteConfig({ flag_number_plate_search: false });
  await store.dispatch(catalogApi.endpoints.getCarMakers.initiate());
});
afterEach(() =>
  act(async () => {
    await waitForRequests(store);
    await auth.signOut().catch(() => undefined);
  }),
);

describe('over the catalogue', () => {
  beforeEach(async () => {
    store.dispatch(setShouldShowSelectCarModal(true));
    await list(seedIds.categories.lowest);
  });

  test('it opens by itself, and requires only a maker', async () => {
    renderScreen(CatalogueScreen, { store, name: 'Catalog' });
    await isOpen();
    await pick('Car Maker', 'Maruti Suzuki');
    await press('APPLY');
    await isClosed();
    await waitFor(() => expect(getNavigationState()?.routes).toHaveLength(2));
    await act(() => waitForRequests(store));
    expect(store.getState().parts.searchParameters).toMatchObject({
      'filter[category]': seedIds.categories.lowest,
      'filter[carMaker]': seedIds.carMakers.popular,
    });
    expect(store.getState().catalog.shouldShowSelectCarModal).toBe(false);
    expect(recorder.calls('analytics', 'logEvent')).toContainEqual([
      'select_your_car',
      expect.objectContaining({ 'filter[carMaker]': seedIds.carMakers.popular }),
    ]);
  });

  test('it waits until the search sheet has closed', async () => {
    store.dispatch(setSmartSearchVisibility(true));
    renderScreen(CatalogueScreen, { store, name: 'Catalog' });
    await act(() => waitForRequests(store));
    expect(screen.queryByText('Select your')).toBeNull();
    act(() => void store.dispatch(setSmartSearchVisibility(false)));
    await isOpen();
  });

  test('it opens once for a category', async () => {
    renderScreen(CatalogueScreen, { store, name: 'Catalog' });
    await isOpen();
    act(() => void store.dispatch(setNotificationTransition(true)));
    await isClosed();
    const getMakerRequests = () => backend.requests('type=carMaker');
    expect(await getMakerRequests()).toHaveLength(1);
    await act(() => list(seedIds.categories.lowest));
    expect(await getMakerRequests()).toHaveLength(1);
    expect(screen.queryByText('Select your')).toBeNull();
  });

  test('saved cars that failed to load can be loaded again', async () => {
    await signIn(store, EMAILS.plain);
    await backend.misbehave({ path: '/customer/garage', status: 500, times: 1 });
    await store.dispatch(userApi.endpoints.getGarage.initiate());
    renderScreen(CatalogueScreen, { store, name: 'Catalog' });
    await press('Could not load your cars. Try again');
    expect(await screen.findAllByRole('button', { name: /^Select car/ })).not.toHaveLength(0);
  });

  test('a saved car is applied with one press, also while the garage is refetched', async () => {
    await signIn(store, EMAILS.plain);
    const loadGarage = () =>
      store.dispatch(userApi.endpoints.getGarage.initiate(undefined, { forceRefetch: true }));
    await loadGarage();
    await backend.misbehave({ path: '/customer/garage', isHeld: true });
    void loadGarage();
    const [car] = store.getState().user.garageCars;
    renderScreen(CatalogueScreen, { store, name: 'Catalog' });
    await isOpen();
    const [first] = await screen.findAllByRole('button', { name: /^Select car/ });
    if (first) await userEvent.press(first);
    await isClosed();
    await waitFor(() => expect(getNavigationState()?.routes).toHaveLength(2));
    await backend.behave();
    await act(() => waitForRequests(store));
    expect(store.getState().parts.searchParameters).toMatchObject({
      'filter[category]': seedIds.categories.lowest,
      'filter[modelLine]': car?.model_line_id,
      'filter[year]': car?.year,
      'filter[modification]': car?.modification_id,
    });
  });
});

describe('opened by its parent', () => {
  beforeEach(async () => {
    renderScreen(KitScreen, { store });
    await act(async () => handle.current?.open());
  });

  test('it requires an exact car, and applies it as soon as the modification is chosen', async () => {
    await press('APPLY');
    expect(await screen.findAllByText('This field is required.')).toHaveLength(4);

    await pick('Car Maker', 'Maruti Suzuki');
    await pick('Model Line', 'Swift');
    await pick('Year', '2019');
    expect(onApply).not.toHaveBeenCalled();
    await pick('Modification', /Petrol/);
    await isClosed();
    expect(onApply.mock.calls).toEqual([
      [
        {
          carMakerId: seedIds.carMakers.popular,
          modelLineId: seedIds.modelLines.swift,
          year: 2019,
          modificationId: expect.any(Number),
        },
      ],
    ]);
  });

  test('it applies a car found by its number plate, and is empty the next time', async () => {
    await signIn(store);
    await backend.setRemoteConfig({ flag_number_plate_search: true });
    act(() => handle.current?.close());
    screen.unmount();
    renderScreen(KitScreen, { store });
    await act(async () => handle.current?.open());
    const field = await screen.findByLabelText('Number plate');
    await userEvent.type(field, seedIds.plates.knownCar, { submitEditing: true });
    await waitFor(() => expect(screen.queryByRole('combobox')).not.toBeOnTheScreen());
    await press('APPLY');
    await isClosed();
    expect(onApply.mock.calls).toEqual([
      [expect.objectContaining({ modelLineId: seedIds.modelLines.swift, year: 2019 })],
    ]);

    await act(async () => handle.current?.open());
    expect(await screen.findAllByRole('combobox')).toHaveLength(4);
    expect(screen.queryByText('Reset number plate')).toBeNull();
  });
});
