import { WEBSITE_HOST } from '@/config/constants';
import { recorder } from '@/platform/recorder.web';
import {
  sampleCartLine,
  sampleOffer,
  sampleOrder,
  samplePart,
  sampleProfile,
} from '../../test/samples';
import { CleverTapService } from './CleverTapService';

const lastEvent = () => recorder.calls('cleverTap', 'recordEvent').at(-1);
const profiles = () => recorder.calls('cleverTap', 'setProfile');

beforeEach(() => recorder.clear());

const productParams = {
  brandName: 'Brakora',
  id: '12',
  sku: 'BK 1043',
  name: 'Brake Pad',
  image_url: `${location.origin}/pictures/media/cache/catalog_list/12.jpg`,
  product_url: 'https://tarvel.example/catalog/part-brake-pad-12/',
  price: 905.5,
  MRP: 1200,
  s_price: 905.5,
  currency: 'INR',
  product_group_id: '40',
  product_group_name: 'Brake Pads',
  origin: 'Aftermarket',
  best_offer: '1',
  fulfilled_by_tarvel: '1',
  damaged: '0',
  free_delivery: '1',
  offer_business_tier: '0',
  customer_business_tier: '2',
  delivery_days: 3,
  dispatch_days: 1,
  pin: 411001,
};

test('a product view is reported with the part, its offer, the customer’s tier and the PIN', () => {
  const offer = { ...sampleOffer, 'PV Type': 'search' };
  CleverTapService.viewProduct(samplePart, offer, sampleProfile, 411001);
  expect(lastEvent()).toEqual(['Product viewed', { ...productParams, 'PV Type': 'search' }]);
});

test('a product view without offer, picture, profile and PIN is reported with default values', () => {
  CleverTapService.viewProduct({ ...samplePart, image: '' });
  const { delivery_days: _, dispatch_days: __, pin: ___, ...params } = productParams;
  expect(lastEvent()).toEqual([
    'Product viewed',
    {
      ...params,
      image_url: `${location.origin}/pictures/media/cache/catalog_list/placeholder/product_default.jpg`,
      price: 0,
      MRP: 0,
      s_price: 0,
      fulfilled_by_tarvel: '0',
      free_delivery: '0',
      offer_business_tier: 'null',
      customer_business_tier: 'null',
    },
  ]);
});

test('a product view leaves out delivery days that are not both known', () => {
  const offer = { ...sampleOffer, deliveryDispatchDays: 0 };
  CleverTapService.viewProduct(samplePart, offer, null, 411001);
  const params = lastEvent()?.[1];
  expect(params).toHaveProperty('pin');
  expect(params).not.toHaveProperty('delivery_days');
  expect(params).not.toHaveProperty('dispatch_days');
});

const cartParams = {
  brandName: 'Brakora',
  id: '12',
  sku: 'BK 1043',
  name: 'Brake Pad',
  image_url: productParams.image_url,
  product_url: `${WEBSITE_HOST}/catalog/part-brake-pad-12/`,
  price: 905.5,
  MRP: 1200,
  currency: 'INR',
  product_group_name: 'Brake Pad Set',
  quantity: 2,
  fulfilled_by_tarvel: '1',
  free_delivery: '0',
  damaged: '0',
  offer_business_tier: '0',
  customer_business_tier: '2',
  dispatch_days: 1,
  product_group_id: '41',
};

test('an added cart line is reported with its price, quantity and delivery days', () => {
  const line = sampleCartLine({ Source: 'service_kit' });
  CleverTapService.add2cart(line, sampleProfile, '411001');
  const params = { ...cartParams, delivery_days: 3, pin: '411001', Source: 'service_kit' };
  expect(lastEvent()).toEqual(['add2cart', params]);
});

test('an added cart line without PIN, quantity and class counts as one piece', () => {
  CleverTapService.add2cart(
    sampleCartLine({ quantity: 0, deliveryPrice: 0, part: { classId: 0 } }),
    sampleProfile,
  );
  const { product_group_id: _, ...params } = cartParams;
  expect(lastEvent()).toEqual(['add2cart', { ...params, quantity: 1, free_delivery: '1' }]);
});

test('a placed order is reported with its amounts in rupees', () => {
  CleverTapService.placeOrder(sampleOrder(), 'razorpay');
  expect(lastEvent()).toEqual([
    'Order Place',
    {
      Amount: 7.6,
      Shipping: 0.5,
      'Payment mode': 'razorpay',
      'Order ID': '55012',
      customer_business_tier: 'null',
      service_charge: 0.1,
    },
  ]);
});

test('a 401 is reported with the times of the request and of the response', () => {
  jest.useFakeTimers({ now: new Date('2025-03-01T10:00:05.250Z') });
  const responseTimes = {
    timestampResponse: 1740823205,
    'X-Date-Response': '2025-03-01T10:00:05.250Z',
  };
  CleverTapService.set401Error({ 'X-Date': '2025-03-01T09:00:00.900Z', detail: 'Too old' });
  expect(lastEvent()).toEqual([
    '401 error',
    {
      'X-Date': '2025-03-01T09:00:00.900Z',
      detail: 'Too old',
      timestamp: 1740819600,
      ...responseTimes,
    },
  ]);
  CleverTapService.set401Error({});
  expect(lastEvent()).toEqual(['401 error', { timestamp: 0, ...responseTimes }]);
  jest.useRealTimers();
});

test('a profile update sends what is known and the model line of the car', () => {
  const carLink = 'https://tarvel.example/vehicles/tata-5/nexon-2/xz-3/';
  CleverTapService.setUserProperties({ car_link: carLink, Email: '', Phone: null, b2b: false });
  CleverTapService.setUserProperties({ car_link: '', Email: null, Phone: undefined });
  expect(profiles()).toEqual([[{ car_link: carLink, b2b: false, car_id_link: 'nexon-2/' }]]);
});

test.each([
  ['250', 2.5],
  ['250.75', 2.5],
  [99, 0.99],
  [undefined, 0],
  ['none', 0],
])('%p paise are %p rupees', (paise, rupees) => {
  expect(CleverTapService.formatPrice(paise)).toBe(rupees);
});
