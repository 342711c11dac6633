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
      query: () => '/page',
      extraOptions: { lists: ['items'], needs: ['total'] },
    }),
  }),
});

const { readList, readPage } = testApi.endpoints;

it.each([
  [readList, [], []],
  [readList, null, []],
  [readList, { items: [] }, undefined],
  [readPage, { items: [], total: 0 }, { items: [], total: 0 }],
  [readPage, { items: null, total: 0 }, { items: [], total: 0 }],
  [readPage, { items: [], total: null }, undefined],
  [readPage, { total: 0 }, { items: [], total: 0 }],
  [readPage, null, undefined],
  [readPage, '"nonsense"', undefined],
])('accepts only responses with the required data: case %#', async (endpoint, body, taken) => {
  standIns.setConnection('online');
  await backend.misbehave({ path: '', times: 1, status: 201, body: JSON.stringify(body) });
  const { data, error } = await createStore().dispatch(endpoint.initiate());
  expect(data).toEqual(taken);
  expect(error).toEqual(taken ? undefined : { data: expect.anything() });
});
