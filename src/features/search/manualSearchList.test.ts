/*
 * Runs the recent-search thunks against a real store. Six searches are added before each test, one
 * after the other, so the last one added stands first.
 */
import { createStore } from '@/store/store';
import { addManualSearchList, getShownSearches, moveToFront } from './manualSearchList';

let store = createStore();
const getTerms = () => store.getState().user.manualSearchList.map(({ term }) => term);

beforeEach(() => {
  store = createStore();
  for (const term of ['one', 'two', 'three', 'four', 'five', 'six']) {
    store.dispatch(addManualSearchList(term));
  }
});

test('a new search replaces the oldest of six', () => {
  store.dispatch(addManualSearchList('  oil   filter '));
  expect(getTerms()).toEqual(['oil filter', 'six', 'five', 'four', 'three', 'two']);
});

test('a known search keeps its place when it is typed again, and comes first when it is picked', () => {
  store.dispatch(addManualSearchList(' TWO'));
  // The list starts as six, five, four, three, two, one, which puts 'two' at index 4. ' TWO'
  // matches it once trimmed and lowercased, so nothing moves.
  expect(getTerms().indexOf('two')).toBe(4);
  store.dispatch(moveToFront({ term: 'two' }));
  expect(getTerms()).toEqual(['two', 'six', 'five', 'four', 'three', 'one']);
});

test.each([
  ['', ['six', 'five', 'four', 'three', 'two']],
  ['Six', ['five', 'four', 'three', 'two', 'one']],
])('a field with “%s” offers five other searches', (text, terms) => {
  // An empty text excludes nothing, so the limit of five cuts off 'one'. 'Six' excludes 'six' and
  // leaves exactly five.
  const shown = getShownSearches(store.getState().user.manualSearchList, text);
  expect(shown.map(({ term }) => term)).toEqual(terms);
});
