import {
  clearSmartSearch,
  getSmartSearchAttempt,
  getSmartSearchError,
  getSmartSearchSuccess,
  setManualSearchList,
  setSmartSearchTerm,
} from './smartSearchActions';
import { initialState, smartSearchReducer } from './smartSearchReducer';

const recent = [{ term: 'oil filter' }];
const answer = { query: { term: 'brake', vehicle: 12 }, result: {} };
const answered = [
  setManualSearchList(recent),
  setSmartSearchTerm('brake'),
  getSmartSearchAttempt(),
  getSmartSearchSuccess(answer),
].reduce(smartSearchReducer, initialState);

test('a failed search hides the sheet and keeps the last result', () => {
  expect(answered).toMatchObject({ ...answer, visible: true, fetching: false, fetched: true });
  const failed = [getSmartSearchAttempt(), getSmartSearchError()];
  expect(failed.reduce(smartSearchReducer, answered)).toMatchObject({
    ...answer,
    visible: false,
    fetching: false,
    fetched: false,
    error: true,
  });
});

test('clearing leaves only the recent searches', () => {
  const cleared = smartSearchReducer(answered, clearSmartSearch());
  expect(cleared).toEqual({ ...initialState, manualSearchList: recent });
});
