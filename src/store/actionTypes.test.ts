/*
 * Fails with the list of exports whose string value differs from their name.
 */
import * as actionTypes from './actionTypes';

test('each type is spelled like its name', () => {
  expect(Object.entries(actionTypes).filter(([name, type]) => type !== name)).toEqual([]);
});
