import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { catalogApi } from '@/api/catalogApi';
import { recorder } from '@/platform/recorder.web';
import { remoteConfig } from '@/platform/remoteConfig';
import { createStore } from '@/store/store';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { waitForRequests } from '../../../test/waitForRequests';
import { SearchByVehicleModal } from './SearchByVehicleModal';

let store = createStore();
const openSearchByNumberPlateModal = jest.fn();

/** A page that holds the sheet, as the side menu does. */
function Page() {
  const [isVisible, setIsVisible] = useState(true);
  return (
    <SearchByVehicleModal
      visible={isVisible}
      setVisible={setIsVisible}
      flagNumberPlateSearch
      openSearchByNumberPlateModal={openSearchByNumberPlateModal}
    />
  );
}

const picker = (name: string) => screen.getByRole('combobox', { name });
const press = async (name: string | RegExp) =>
  userEvent.press(await screen.findByRole('button', { name }));
const isClosed = () => waitFor(() => expect(screen.queryByText('Search by')).not.toBeOnTheScreen());

async function open(field: string) {
  await waitFor(() => expect(picker(field)).toBeEnabled());
  await userEvent.press(picker(field));
  return screen.findAllByRole('radio');
}
async function choose(name: string) {
  const [row] = screen.getAllByRole('radio', { name });
  if (row) await userEvent.press(row);
  await waitFor(() => expect(screen.queryByRole('radio')).not.toBeOnTheScreen());
}
async function pick(field: string, name: string) {
  await open(field);
  await choose(name);
}

const searches = () =>
  recorder
    .calls('analytics', 'logEvent')
    .flatMap(([name, search]) => (name === 'search_by_car' ? [search] : []));

beforeEach(async () => {
  store = createStore();
  recorder.clear();
  jest.clearAllMocks();
  await backend.setRemoteConfig({ flag_service_kit_button: false });
  await remoteConfig.fetchAndActivate();
  await store.dispatch(catalogApi.endpoints.getCarMakers.initiate());
  renderScreen(Page, { store });
});
afterEach(() => act(() => waitForRequests(store)));

test('choosing an exact car starts the search, if nothing else can be done with the car', async () => {
  await pick('Car Maker', 'Maruti Suzuki');
  await pick('Model Line', '800');
  await pick('Year', '1990');
  await open('Modification');
  expect(screen.getByText('800 I 03.1986 - 12.1996')).toBeOnTheScreen();
  await choose('0.8/Petrol');
  await isClosed();
  const vehicle = seedIds.modifications.withoutOemCatalogue;
  expect(searches()).toEqual([{ vehicle }]);
  await waitFor(() =>
    expect(store.getState().smartSearch).toMatchObject({ visible: true, query: { vehicle } }),
  );
});

test('SEARCH PARTS searches for the levels chosen so far, but requires a maker', async () => {
  await press('SEARCH PARTS');
  expect(await screen.findAllByText('This field is required.')).toHaveLength(1);
  expect(searches()).toEqual([]);

  await pick('Car Maker', 'Maruti Suzuki');
  await pick('Model Line', 'Swift');
  await pick('Year', '2019');
  await press('SEARCH PARTS');
  await isClosed();
  expect(searches()).toEqual([{ term: 'Maruti Suzuki Swift 2019' }]);
});

test('another maker clears the lists of the previous one', async () => {
  await pick('Car Maker', 'Maruti Suzuki');
  await pick('Model Line', 'Swift');
  await waitFor(() => expect(picker('Year')).toBeEnabled());

  await backend.misbehave({ path: '/model-line-list', delayMs: 800, times: 1 });
  await pick('Car Maker', 'Honda');
  expect(picker('Model Line')).toBeDisabled();
  expect(picker('Year')).toBeDisabled();
  await pick('Car Maker', 'Tata');
  await open('Model Line');
  await act(() => new Promise((resolve) => setTimeout(resolve, 800)));
  expect(screen.getByRole('radio', { name: 'Nexon' })).toBeOnTheScreen();
  expect(screen.queryByRole('radio', { name: 'City' })).toBeNull();
});

test('a list that failed to load can be loaded again', async () => {
  await backend.misbehave({ path: '/model-line-list', status: 500 });
  await pick('Car Maker', 'Tata');
  await screen.findByText('TRY AGAIN');
  await backend.behave();
  await press('TRY AGAIN');
  await pick('Model Line', 'Nexon');
  expect(screen.queryByText('TRY AGAIN')).toBeNull();
});

test('the sheet to search by number plate opens after this one has closed', async () => {
  await press('Search by Number Plate');
  await isClosed();
  await waitFor(() => expect(openSearchByNumberPlateModal).toHaveBeenCalledTimes(1));
});
