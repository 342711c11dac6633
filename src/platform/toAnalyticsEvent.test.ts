import { toAnalyticsEvent } from './toAnalyticsEvent';

test('a purchase is flattened, with its products as items', () => {
  const push = {
    event: 'openScreen',
    screenName: 'ThankYouPage',
    sectionName: null,
    eventProductId: ['7', '9'],
    ecommerce: {
      currencyCode: 'INR',
      purchase: {
        actionField: { id: '9001', revenue: 7.6, affiliation: 'mobile' },
        products: [{ id: '7', name: 'Brake Pad', dimension16: '41', price: 3.8, list: null }],
      },
    },
  };
  expect(toAnalyticsEvent(push)).toEqual({
    name: 'openScreen',
    parameters: {
      screenName: 'ThankYouPage',
      eventProductId: '7,9',
      currency: 'INR',
      ecommerce_action: 'purchase',
      id: '9001',
      revenue: 7.6,
      affiliation: 'mobile',
      items: [{ item_id: '7', item_name: 'Brake Pad', dimension16: '41', price: 3.8 }],
    },
  });
});

test('impressions become items, too', () => {
  const ecommerce = { currencyCode: 'INR', impressions: [{ id: '7', position: 1 }] };
  expect(toAnalyticsEvent({ event: 'openScreen', ecommerce }).parameters).toEqual({
    currency: 'INR',
    items: [{ item_id: '7', index: 1 }],
  });
});
