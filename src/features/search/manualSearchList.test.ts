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

test('the sixth last search goes when a new one comes', () => {
  store.dispatch(addManualSearchList('  oil   filter '));
  expect(getTerms()).toEqual(['oil filter', 'six', 'five', 'four', 'three', 'two']);
});

test('a known search keeps its place when it is typed again, and comes first when it is picked', () => {
  store.dispatch(addManualSearchList(' TWO'));
  expect(getTerms().indexOf('two')).toBe(4);
  store.dispatch(moveToFront({ term: 'two' }));
  expect(getTerms()).toEqual(['two', 'six', 'five', 'four', 'three', 'one']);
});

test.each([
  ['', ['six', 'five', 'four', 'three', 'two']],
  ['Six', ['five', 'four', 'three', 'two', 'one']],
])('below “%s” five others are offered', (text, terms) => {
  const shown = getShownSearches(store.getState().user.manualSearchList, text);
  expect(shown.map(({ term }) => term)).toEqual(terms);
});
