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
      extraOptions: { needs: ['items', 'total'] },
    }),
  }),
});

const { readList, readPage } = testApi.endpoints;

it.each([
  [readList, [], true],
  [readList, { items: [] }, false],
  [readList, null, false],
  [readPage, { items: [], total: 0 }, true],
  [readPage, { items: null, total: 0 }, false],
  [readPage, { items: [] }, false],
  [readPage, [], false],
  [readPage, '"nonsense"', false],
])('takes only what it needs for an answer: %#', async (endpoint, body, isAnswer) => {
  standIns.setConnection('online');
  await backend.misbehave({ path: '', times: 1, body: JSON.stringify(body) });
  const { data, error } = await createStore().dispatch(endpoint.initiate());
  expect(data).toEqual(isAnswer ? body : undefined);
  expect(error).toEqual(isAnswer ? undefined : { data: expect.anything() });
});
