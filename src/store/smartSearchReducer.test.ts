/*
 * Replays action sequences through the reducer to check what survives a failed search and a
 * clearing.
 */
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
const reply = { query: { term: 'brake', vehicle: 12 }, result: {} };
/**
 * A complete successful search, which both tests use as their starting state.
 */
const loaded = [
  setManualSearchList(recent),
  setSmartSearchTerm('brake'),
  getSmartSearchAttempt(),
  getSmartSearchSuccess(reply),
].reduce(smartSearchReducer, initialState);

test('a failed search hides the sheet and keeps the last result', () => {
  expect(loaded).toMatchObject({ ...reply, visible: true, fetching: false, fetched: true });
  // The attempt makes the sheet visible, and that is why the failure is reported: with a hidden
  // sheet, `error` would stay false.
  const failed = [getSmartSearchAttempt(), getSmartSearchError()];
  expect(failed.reduce(smartSearchReducer, loaded)).toMatchObject({
    ...reply,
    visible: false,
    fetching: false,
    fetched: false,
    error: true,
  });
});

test('clearing leaves only the recent searches', () => {
  const cleared = smartSearchReducer(loaded, clearSmartSearch());
  // Compares the whole state, so a leftover term, reply or flag would fail.
  expect(cleared).toEqual({ ...initialState, manualSearchList: recent });
});
