/*
 * Renders the order card with varied facts and checks which texts appear and which don't. Each
 * case overrides fields of one unpaid order in progress, and the last test marks a payment as
 * processing in the store.
 */
import { screen } from '@testing-library/react-native';
import type { OrderListEntry } from '@/api/records/orders';
import { setOrderProcessingPayment } from '@/store/processingPayments';
import { createStore } from '@/store/store';
import { renderScreen } from '../../../../test/renderScreen';
import { OrderCard } from './OrderCard';

/**
 * Months count from 0, so 2 is March. The division turns milliseconds into the seconds that orders
 * use.
 */
const toSeconds = (day: number) => new Date(2024, 2, day, 12).getTime() / 1000;

/**
 * Sums are in hundredths of a rupee: 12,345,600 is shown as ₹1,23,456.00.
 */
const order: OrderListEntry = {
  id: 7,
  order_number: '55012',
  status: 'Processing',
  paid: false,
  total: 12_345_600,
  need_pay_total: 0,
  createdat: toSeconds(5),
  event_history: [],
  items: [1, 2, 2, 3].map((partId) => ({ partId })),
};
const delivery = { eventName: 'FULLY_DELIVERED', date: toSeconds(9) };

/**
 * A test that needs a prepared state passes its own store; the others get a new one.
 */
function show(facts: Partial<OrderListEntry>, store = createStore()) {
  const ignore = () => undefined;
  renderScreen(
    () => (
      <OrderCard
        order={{ ...order, ...facts }}
        pictures={new Map()}
        onOpen={ignore}
        onPayNow={ignore}
      />
    ),
    { store },
  );
}

// The unpaid order has no estimated date, hence 'Calculating', and its button appears even with 0
// to pay. Six different parts give '+ 2', as four of them are pictured.
test.each<[string, Partial<OrderListEntry>, visible: string[], absent: (string | RegExp)[]]>([
  ['unpaid', {}, ["05 Mar'24", 'Calculating', '₹1,23,456.00', 'PAY NOW ₹0.00'], ['+ 1']],
  ['paid', { paid: true, estimated_delivery: toSeconds(8) }, ["08 Mar'24"], [/PAY/]],
  ['delivered', { status: 'Completed', event_history: [delivery] }, ["09 Mar'24"], ['ETA:']],
  ['completed without a date', { status: 'Completed' }, ['Created:'], ['Delivered:', 'ETA:']],
  ['made of many parts', { items: [1, 2, 3, 4, 5, 6].map((partId) => ({ partId })) }, ['+ 2'], []],
])(
  'the card of an order that is %s shows only the dates, sums and button that apply',
  (_, facts, visible, absent) => {
    show(facts);
    visible.forEach((text) => expect(screen.getByText(text)).toBeOnTheScreen());
    absent.forEach((text) => expect(screen.queryByText(text)).toBeNull());
  },
);

// The order itself stays unpaid here; only the store's record of the payment hides the button.
test('an order whose payment is processing has no button to pay', () => {
  const store = createStore();
  store.dispatch(setOrderProcessingPayment(order.id));
  show({}, store);
  expect(screen.getByText('Payment Processing')).toBeOnTheScreen();
  expect(screen.queryByText(/^PAY NOW/)).toBeNull();
});
