/*
 * Drives the vehicle reducer with its own actions and checks how the levels of the car choice
 * depend on each other. The cases start from `chosen`, a state in which a car was fully picked, so
 * that a wrongly cleared or kept field shows.
 */
import type { Modification, ModificationInfo } from '@/api/records/vehicles';
import {
  getYears,
  initialState,
  receiveCarMakers,
  receiveErrorCarMakers,
  receiveErrorModificationInfo,
  receiveModelLines,
  receiveModificationInfo,
  receiveModifications,
  requestCarMakers,
  requestModificationInfo,
  selectCarMaker,
  selectModelLine,
  selectYear,
  vehiclesReducer,
} from './vehiclesSlice';

const carMakers = [{ id: 1, name: 'Tata' }];
const modelLines = [{ id: 2, name: 'Nexon', slug: 'nexon' }];
const modifications = [{ id: 3, date_start: '201703', date_end: '201805' } as Modification];
const modificationInfo = { id: 3 } as ModificationInfo;

/**
 * `getYears` gets the same modifications as the list, since the years are derived from them.
 */
const chosen = [
  receiveCarMakers({ carMakers, carMakers_vin: [] }),
  receiveModelLines(modelLines),
  getYears(modifications),
  receiveModifications(modifications),
  receiveModificationInfo(modificationInfo),
].reduce(vehiclesReducer, initialState);

test.each([
  ['year', selectYear(), { modifications: [] }],
  ['model line', selectModelLine(), { modifications: [], years: [] }],
  ['maker', selectCarMaker(), { modifications: [], years: [], modelLines: [] }],
])('another %s empties the levels below it', (_level, action, emptied) => {
  // The one modification runs from 201703 to 201805, which gives the years 2017 and 2018.
  expect(chosen.years.map(({ id }) => id)).toEqual([2017, 2018]);
  // Everything but the emptied lists must be equal, including the progress flags and the car
  // already picked.
  expect(vehiclesReducer(chosen, action)).toEqual({ ...chosen, ...emptied });
});

test('a failed load keeps the makers and remembers the status', () => {
  // `chosen` already has the makers, so the failure has something to keep.
  const failed = [requestCarMakers(), receiveErrorCarMakers(503)].reduce(vehiclesReducer, chosen);
  expect(failed).toMatchObject({
    carMakers,
    carMakersStatus: 503,
    carMakersIsFetching: false,
    carMakersFetched: false,
    carMakersError: true,
  });
});

test('the car is forgotten as soon as another is requested', () => {
  const requested = vehiclesReducer(chosen, requestModificationInfo());
  expect(requested).toMatchObject({ modificationInfo: null, modificationInfoIsFetching: true });
  expect(vehiclesReducer(requested, receiveErrorModificationInfo())).toMatchObject({
    modificationInfo: null,
    modificationInfoIsFetching: false,
    modificationInfoError: true,
  });
});
