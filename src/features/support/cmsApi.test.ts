/*
 * Runs the content endpoints through a real store against the test backend, so that the reshaping
 * of responses and the alerts are checked together. Each test creates its own store, which keeps
 * cached answers and alerts from leaking into the next.
 */
import { MEDIA_URL, WEBSITE_HOST } from '@/config/constants';
import { createStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { cmsApi } from './cmsApi';

const { getContent, getPageList, getSlides } = cmsApi.endpoints;

test('slides are sorted, and their paths become URLs', async () => {
  // The order is jumbled on purpose, and the second slide has no link: its `url` must stay
  // undefined instead of becoming the bare host.
  const slides = [
    { id: 3, sort: 3, image: '/3.jpg', url: '//partner.example/' },
    { id: 1, sort: 1, image: '/1.jpg', url: '/best_offers/' },
    { id: 2, sort: 2, image: '/2.jpg' },
  ];
  await backend.misbehave({ path: '/cms/slider/home', body: { items: slides } });
  const { data } = await createStore().dispatch(getSlides.initiate());
  expect(data).toEqual([
    { id: 1, sort: 1, image: `${MEDIA_URL.base}/1.jpg`, url: `${WEBSITE_HOST}/best_offers/` },
    { id: 2, sort: 2, image: `${MEDIA_URL.base}/2.jpg` },
    { id: 3, sort: 3, image: `${MEDIA_URL.base}/3.jpg`, url: '//partner.example/' },
  ]);
});

test('null stands for no slides and no pages', async () => {
  await backend.misbehave({ path: '/cms/', nulls: ['items'] });
  const { dispatch } = createStore();
  expect((await dispatch(getSlides.initiate())).data).toEqual([]);
  expect((await dispatch(getPageList.initiate({}))).data).toEqual({ items: [] });
});

// Both requests fail and report `isError`; only the alert in the store differs, because the slug's
// "seller_" prefix skips the error handler.
test.each([
  ['no-such-page', { type: 'error', message: 'There is no such page' }],
  ['seller_policy', null],
])('the customer is told that %s is missing, unless it is for sellers', async (slug, expected) => {
  const store = createStore();
  const { isError } = await store.dispatch(getContent.initiate(slug));
  expect(isError).toBe(true);
  expect(store.getState().alert.timeoutAlertParams).toEqual(expected);
});
