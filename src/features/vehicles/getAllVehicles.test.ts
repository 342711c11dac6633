/*
 * Loads known cars into a fresh store and checks what the vehicles slice then holds. `load` and
 * `getVehicles` look up `store` when they are called, so both follow a test that replaces it
 * midway.
 */
import { createStore } from '@/store/store';
import type { VehiclesState } from '@/store/vehiclesSlice';
import { backend } from '../../../test/backend';
import { getAllVehicles } from './getAllVehicles';

const ZEN = { carMaker: 1, modelLine: 108, year: 2012 };
const NEXON = { carMaker: 3, modelLine: 136, year: 2020 };

let store = createStore();
const getVehicles = (): VehiclesState => store.getState().vehicles;
const load = (car: typeof ZEN) => store.dispatch(getAllVehicles(car));

beforeEach(async () => {
  store = createStore();
});

test('fills the pickers for a saved car, also when the car is loaded again', async () => {
  for (let time = 0; time < 2; time++) {
    await load(ZEN);
    const { modelLines, years, modifications } = getVehicles();
    expect(modelLines).toContainEqual({ id: 108, name: 'Zen', slug: 'zen' });
    expect(years.map(({ id }) => id)).toEqual(Array.from({ length: 21 }, (_, i) => 1993 + i));
    expect(modifications.length).toBeGreaterThan(0);
    // The dates compare as text, year first: a period overlaps 2012 if it starts by 201212 and
    // ends from 201201 on. The defaults let an absent start or end pass.
    for (const { date_start = '', date_end = '9999' } of modifications) {
      expect(date_start <= '201212' && date_end >= '201201').toBe(true);
    }
  }
});

test('the modifications load even if the model lines fail', async () => {
  await backend.misbehave({ path: 'model-line-list', status: 500 });
  const { payload } = await load(ZEN);
  expect(getVehicles()).toMatchObject({ modelLines: [], modelLinesError: true });
  expect(payload).toMatchObject({ data: getVehicles().modifications });
});

test('the pickers are filled for the car opened last', async () => {
  await load(NEXON);
  const expected = getVehicles();
  store = createStore();
  await backend.misbehave({ path: '/vehicle/', delayMs: 50, times: 2 });
  const older = load(ZEN);
  // Gives the ZEN requests time to go out first and meet the two delays. NEXON then loads while
  // they are pending, and the late ZEN replies must not overwrite its lists.
  await new Promise((resolve) => setTimeout(resolve, 20));
  await load(NEXON);
  await older;
  expect(getVehicles()).toEqual(expected);
});
