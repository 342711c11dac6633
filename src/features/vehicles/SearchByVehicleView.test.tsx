import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { catalogApi } from '@/api/catalogApi';
import { recorder } from '@/platform/recorder.web';
import { createStore } from '@/store/store';
import { seedIds } from '../../../backend/seeds/seedIds';
import { renderScreen } from '../../../test/renderScreen';
import { waitForRequests } from '../../../test/waitForRequests';
import { SearchByVehicleView } from './SearchByVehicleView';

const { carMakers, modelLines, modifications } = seedIds;
const swift = { carMaker: carMakers.popular, modelLine: modelLines.swift };

let store = createStore();
const value = (name: string) => screen.getByRole('combobox', { name }).props['aria-valuetext'];

async function show(searchVehicle: Parameters<typeof SearchByVehicleView>[0]['searchVehicle']) {
  renderScreen(() => <SearchByVehicleView searchVehicle={searchVehicle} />, { store });
  await act(() => waitForRequests(store));
}

beforeEach(async () => {
  store = createStore();
  recorder.clear();
  await store.dispatch(catalogApi.endpoints.getCarMakers.initiate());
});
afterEach(() => act(() => waitForRequests(store)));

test('preselects the known car, but doesn’t start a search', async () => {
  await show({ ...swift, year: 2007, modification: modifications.swift });
  await waitFor(() => expect(value('Modification')).toMatch(/Petrol/));
  expect(['Car Maker', 'Model Line', 'Year'].map(value)).toEqual([
    'Maruti Suzuki',
    'Swift',
    '2007',
  ]);
  expect(screen.getByText('OEM CATALOG')).toBeOnTheScreen();
  expect(recorder.calls('analytics', 'logEvent')).toEqual([]);
});

test('preselects only the levels that are in the lists', async () => {
  await show({ ...swift, modelLine: 1 });
  expect(value('Car Maker')).toBe('Maruti Suzuki');
  expect(value('Model Line')).toBe('');
});

test('a level that the customer has cleared isn’t preselected again', async () => {
  await show(swift);
  await waitFor(() => expect(value('Model Line')).toBe('Swift'));
  await userEvent.press(screen.getByRole('combobox', { name: 'Model Line' }));
  await userEvent.press(await screen.findByText('CLEAR'));
  await waitFor(() => expect(screen.queryByText('CLEAR')).not.toBeOnTheScreen());
  await act(() => waitForRequests(store));
  expect(value('Car Maker')).toBe('Maruti Suzuki');
  expect(value('Model Line')).toBe('');
});
