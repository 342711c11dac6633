/*
 * Checks by identity, with the real reducers, that the memoised selectors build a new object only
 * when one of their inputs changes.
 */
import { receiveGarageCars, requestAuth } from './accountActions';
import { getCategoryInfoAttempt, requestParts } from './partsActions';
import { initialState as parts, partsReducer } from './partsReducer';
import { selectCategoryInfo, selectUserGarage } from './selectors';
import { initialState as user, userReducer } from './userReducer';

test('selectCategoryInfo returns the same object until the category’s information changes', () => {
  const before = selectCategoryInfo({ parts });
  // This action goes through the same slice but must leave the four category fields alone.
  expect(selectCategoryInfo({ parts: partsReducer(parts, requestParts()) })).toBe(before);

  const requested = partsReducer(parts, getCategoryInfoAttempt());
  expect(selectCategoryInfo({ parts: requested }).categoryInfoFetching).toBe(true);
});

test('selectUserGarage returns the same object until the garage changes', () => {
  const before = selectUserGarage({ user });
  expect(selectUserGarage({ user: userReducer(user, requestAuth()) })).toBe(before);
  // Inputs are compared by reference, so a new array counts as a change even when it is empty.
  expect(selectUserGarage({ user: userReducer(user, receiveGarageCars([])) })).not.toBe(before);
});
