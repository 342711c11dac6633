/*
 * Checks how the base query repairs or refuses response bodies, using two endpoints that exist
 * only for this test. One requires the body itself to be a list, the other a record with a list
 * and a required field. Each case makes the backend return one body and compares the result.
 */
import { standIns } from '@/platform/standIns.web';
import { createStore } from '@/store/store';
import { backend } from '../../test/backend';
import { marketplaceApi } from './marketplaceApi';

const testApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    readList: build.query<unknown, void>({
      query: () => '/list',
      extraOptions: { needs: 'list' },
    }),
    readPage: build.query<unknown, void>({
      // `items` may be null or missing and is then filled with an empty list, whereas `total` must
      // be there. A total of 0 is enough, since only null and undefined count as missing.
      query: () => '/page',
      extraOptions: { lists: ['items'], needs: ['total'] },
    }),
  }),
});

const { readList, readPage } = testApi.endpoints;

test.each([
  ['a required list is returned', readList, [], []],
  ['null becomes an empty list', readList, null, []],
  ['a record in place of a list is an error', readList, { items: [] }, undefined],
  ['a complete record is returned', readPage, { items: [], total: 0 }, { items: [], total: 0 }],
  ['null becomes an empty list', readPage, { items: null, total: 0 }, { items: [], total: 0 }],
  ['a missing list becomes an empty one', readPage, { total: 0 }, { items: [], total: 0 }],
  ['null in a required field is an error', readPage, { items: [], total: null }, undefined],
  ['null in place of a record is an error', readPage, null, undefined],
  ['a string in place of a record is an error', readPage, '"nonsense"', undefined],
])('%s', async (_case, endpoint, body, expected) => {
  standIns.setConnection('online');
  await backend.misbehave({ path: '', times: 1, status: 201, body: JSON.stringify(body) });
  // A new store for each case keeps a cached reply to the same endpoint from answering in place of
  // the backend.
  const { data, error } = await createStore().dispatch(endpoint.initiate());
  expect(data).toEqual(expected);
  // An undefined `expected` marks the cases that must fail. Their error has `data` but no
  // `status`, because the request itself succeeded and only its body was refused.
  expect(error).toEqual(expected ? undefined : { data: expect.anything() });
});
