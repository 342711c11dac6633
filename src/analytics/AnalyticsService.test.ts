import { waitFor } from '@testing-library/react-native';
import type { ModificationInfo } from '@/api/records/vehicles';
import { facebook } from '@/platform/facebook';
import { recorder } from '@/platform/recorder.web';
import { initialState as emptyCart } from '@/store/cartReducer';
import { createStore } from '@/store/store';
import { backend } from '../../test/backend';
import { sampleCartLine, sampleOrder, samplePart, sampleProfile } from '../../test/samples';
import { AnalyticsService } from './AnalyticsService';

const store = createStore();
const { dispatch } = store;

/** The names of the events that each service has received; the tag manager's are only counted. */
const reportedEvents = () => ({
  facebook: recorder.calls('facebook', 'logEvent').map(([name]) => name),
  cleverTap: recorder.calls('cleverTap', 'recordEvent').map(([name]) => name),
  analytics: recorder.calls('analytics', 'logEvent').map(([name]) => name),
  tagManager: recorder.calls('tagManager', 'push').length,
});

/** Waits until the marketplace's own metrics have received `count` reports, and returns them. */
async function metricsReports(event: string, count: number) {
  const path = `/metrics/track/${event}`;
  await waitFor(async () => expect(await backend.requests(path)).toHaveLength(count));
  return (await backend.requests(path)).map(({ body }) => JSON.parse(body));
}

beforeEach(async () => {
  recorder.clear();
  await backend.forgetRequests();
});

test('a product view reaches every service, but the metrics only once for repeated views', async () => {
  const view = (id: number) =>
    AnalyticsService.viewProduct({ ...samplePart, id }, undefined, sampleProfile, dispatch);
  AnalyticsService.viewProduct({ ...samplePart, id: 1 });
  [1, 1, 2, 1].forEach(view);

  expect(reportedEvents()).toEqual({
    facebook: Array(5).fill('fb_mobile_content_view'),
    cleverTap: Array(5).fill('Product viewed'),
    analytics: Array(5).fill('view_item'),
    tagManager: 5,
  });
  const reports = await metricsReports('product-view', 3);
  expect(reports.map(({ productId }) => productId).sort()).toEqual(['1', '1', '2']);
  expect(reports[0]).toEqual({ productId: expect.any(String), userId: '81', platform: 'android' });
});

test('an event that one service fails to log still reaches the others', () => {
  jest.spyOn(console, 'error').mockReturnValueOnce();
  jest.spyOn(facebook, 'logEvent').mockImplementationOnce(() => {
    throw new Error('Not started');
  });
  AnalyticsService.viewProduct(samplePart);
  expect(reportedEvents()).toMatchObject({
    cleverTap: ['Product viewed'],
    analytics: ['view_item'],
  });
});

test('each added cart line reaches the metrics, and leaves no cache entry', async () => {
  AnalyticsService.addToCart(sampleCartLine(), null, dispatch);
  AnalyticsService.addToCart(sampleCartLine(), null, dispatch);

  expect(reportedEvents()).toEqual({
    facebook: ['fb_mobile_add_to_cart', 'fb_mobile_add_to_cart'],
    cleverTap: ['add2cart', 'add2cart'],
    analytics: ['add_to_cart', 'add_to_cart'],
    tagManager: 2,
  });
  const report = { productId: '12', userId: 'guest', platform: 'android' };
  expect(await metricsReports('add-to-cart', 2)).toEqual([report, report]);
  expect(store.getState().metricsApi.mutations).toEqual({});
});

test('a checkout is reported with the cart’s subtotal in rupees', () => {
  AnalyticsService.initiateCheckout({ ...emptyCart, subTotal: 905 });
  AnalyticsService.initiateCheckout(null);
  expect(recorder.calls('facebook', 'logEvent')).toEqual([
    ['fb_mobile_initiated_checkout', 9.05, expect.anything()],
  ]);
  expect(recorder.calls('analytics', 'logEvent')).toEqual([
    ['begin_checkout', { value: 9.05, currency: 'INR' }],
  ]);
});

test('an order is reported once its payment mode is known', () => {
  AnalyticsService.placeOrder(sampleOrder(), '');
  expect(reportedEvents()).toEqual({ facebook: [], cleverTap: [], analytics: [], tagManager: 0 });

  AnalyticsService.placeOrder(sampleOrder(), 'razorpay', sampleProfile);
  expect(reportedEvents()).toMatchObject({ cleverTap: ['Order Place'], analytics: ['purchase'] });
  expect(recorder.calls('facebook', 'logPurchase')).toHaveLength(1);
});

const modification: ModificationInfo = {
  id: 3,
  name: 'XZ',
  slug: 'xz',
  date_start: '201801',
  attributes: [],
  oem_brand_url: 'https://oem.tarvel.example/tata/nexon',
  parent: {
    car_maker: { id: 5, name: 'Tata', slug: 'tata' },
    model_line: { id: 2, name: 'Nexon', slug: 'nexon' },
    model: { id: 9, name: 'Nexon I', image: '/9.jpg' },
  },
};

const view = {
  modificationnameview: 'Tata Nexon XZ/',
  modificationfullurlview: `${location.origin}/vehicles/tata-5/nexon-2/xz-3/`,
  modificationidview: '3-tata_nexon-xz',
  ModIdView: '3',
  modificationpicview: `${location.origin}/pictures/media/cache/vehicle_model/9.jpg`,
  view_vos_link: 'https://oem.tarvel.example/tata/nexon',
};

test.each([
  ['a search', { searchQuery: 'BK 1043' }, { CategoryId: 'null', CategoryName: 'null' }],
  ['a category', {}, { CategoryId: '7', CategoryName: 'Brakes' }],
])('the page of a car with %s is reported with its category', (_case, query, category) => {
  const brakes = { id: 7, name: 'Brakes' };
  AnalyticsService.viewModification(modification, query, 'category', brakes);
  const expected = { ...view, ...category };
  expect(recorder.calls('facebook', 'logEvent')).toEqual([['modification_view', null, expected]]);
  expect(recorder.calls('cleverTap', 'recordEvent')).toEqual([['Modification Page', expected]]);
});

test('the page of a car is reported with "" and "root" for unknown facts', () => {
  const parent = { ...modification.parent, model: { id: 9, name: 'Nexon I', image: '' } };
  const bare = { ...modification, oem_brand_url: undefined, parent };
  AnalyticsService.viewModification(bare, {}, 'brand');
  AnalyticsService.viewModification(bare);
  AnalyticsService.viewModification(null, {}, 'brand');

  const bareView = { ...view, modificationpicview: '', view_vos_link: '' };
  expect(recorder.calls('cleverTap', 'recordEvent').map(([, properties]) => properties)).toEqual([
    { ...bareView, CategoryId: 'root', CategoryName: 'root' },
    bareView,
  ]);
});

test('after a sign-out no service but the crash log still names the customer', () => {
  AnalyticsService.setUserId('81');
  AnalyticsService.setUserId(null);
  expect(recorder.calls('facebook', 'setUserId')).toEqual([['81'], [null]]);
  expect(recorder.calls('analytics', 'setUserId')).toEqual([['81'], [null]]);
  expect(recorder.calls('crashLog', 'setUserId')).toEqual([['81']]);
});
