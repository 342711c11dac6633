/*
 * Checks the list of viewed part ids through its public functions, with the device storage emptied
 * before each test.
 */
import { deviceStorage } from '@/platform/deviceStorage';
import {
  getRecentlyViewedParts,
  RECENTLY_VIEWED_PARTS_KEY,
  removeRecentlyViewedParts,
  setRecentlyViewedPart,
} from './recentlyViewedParts';

beforeEach(() => deviceStorage.clearAll());

test('keeps the newest 30 parts, each once', () => {
  const ids = Array.from({ length: 31 }, (_, index) => index + 1);
  ids.forEach(setRecentlyViewedPart);
  // Part 1 was pushed out by the 31st id, so 31 down to 2 remain.
  expect(getRecentlyViewedParts()).toEqual(ids.slice(1).reverse());
  // Part 20 is listed already: it moves to the front and the length stays 30.
  setRecentlyViewedPart(20);
  expect(getRecentlyViewedParts()).toHaveLength(30);
  expect(getRecentlyViewedParts().slice(0, 2)).toEqual([20, 31]);
});

test.each(['{"12":true}', '[12', ''])('the stored value %j counts as an empty list', (saved) => {
  deviceStorage.set(RECENTLY_VIEWED_PARTS_KEY, saved);
  setRecentlyViewedPart(7);
  expect(getRecentlyViewedParts()).toEqual([7]);
});

test('removing parts keeps the order of the others', () => {
  [7, 3, 9].forEach(setRecentlyViewedPart);
  removeRecentlyViewedParts([3]);
  expect(getRecentlyViewedParts()).toEqual([9, 7]);
});
