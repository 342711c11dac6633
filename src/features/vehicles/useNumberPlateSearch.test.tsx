/*
 * Runs the search by number plate through its real field against the test backend, and watches
 * what reaches `onFound`. The lookups share one screen and one mock, so their order matters: the
 * later checks count on the calls made before.
 */
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { auth } from '@/platform/auth';
import { deviceStorage } from '@/platform/deviceStorage';
import { createStore } from '@/store/store';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signIn } from '../../../test/signIn';
import { NumberPlateSearch } from './numberPlate/NumberPlateSearch';
import { useNumberPlateSearch } from './useNumberPlateSearch';

const onFound = jest.fn();
const Page = () => <NumberPlateSearch search={useNumberPlateSearch({ onFound })} />;

/**
 * Clears the field first, since a second plate would otherwise be typed behind the first.
 * Submitting the field starts the search.
 */
async function lookUp(plate: string) {
  const field = screen.getByLabelText('Number plate');
  await userEvent.clear(field);
  await userEvent.type(field, plate, { submitEditing: true });
}

// Signing out may fail, which must not fail a test that has already passed.
afterEach(() => auth.signOut().catch(() => undefined));

test('`onFound` gets the exact car from the plate or from a question, without further requests', async () => {
  const store = createStore();
  deviceStorage.clearAll();
  await signIn(store);
  // Drops the requests made while signing in, so that the checks below see only those of the
  // search.
  await backend.forgetRequests();
  renderScreen(Page, { store });

  await lookUp(seedIds.plates.knownCar);
  await waitFor(() => expect(onFound.mock.calls).toEqual([[expect.any(Number)]]));
  // This plate fits several variants, so `onFound` has to wait until one is picked.
  await lookUp(seedIds.plates.severalVariants);
  await userEvent.press(await screen.findByRole('button', { name: /D13A/ }));
  await waitFor(() => expect(onFound).toHaveBeenCalledTimes(2));
  expect(onFound.mock.calls[1]).not.toEqual(onFound.mock.calls[0]);
  // Comes after both lookups, so it covers the car known at once as well as the one picked from a
  // question.
  expect(await backend.requests('/lookwell')).toEqual([]);
  expect(await backend.requests('/vehicle/modification/')).toEqual([]);

  // An answer with both a vehicle and a further question, here about a part category. The vehicle
  // is already exact, so `onFound` must get 20,032 without anyone answering.
  const query = { brand: 1, line: 104, year: 2012, vehicle: 20_032 };
  const question = { queryName: 'category', content: 'Select the part category', options: [] };
  await backend.misbehave({ path: '/number-plate/', body: { query, result: { question } } });
  await lookUp(seedIds.plates.knownCar);
  await waitFor(() => expect(onFound).toHaveBeenLastCalledWith(20_032));
});
