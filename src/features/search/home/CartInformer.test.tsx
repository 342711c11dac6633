/*
 * Renders the cart reminder with a real store and a chosen closing time, to check its wording, its
 * sum and the day for which it stays hidden.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { deviceStorage } from '@/platform/deviceStorage';
import { updateLocalOffers } from '@/store/cartActions';
import { createStore } from '@/store/store';
import { renderScreen } from '../../../../test/renderScreen';
import { sampleCartLine } from '../../../../test/samples';
import { CartInformer } from './CartInformer';

const DAY = 86_400_000;
const MINUTE = 60_000;

/**
 * Storage is filled before the render, because the reminder reads it only when it mounts. Prices
 * are in hundredths of a rupee: three times 59,950 is 1,798.50 rupees, shown as ₹1,799.
 */
function show(quantity: number, closedAgo?: number) {
  deviceStorage.clearAll();
  if (closedAgo) deviceStorage.set('cart_informer_close', String(Date.now() - closedAgo));
  const store = createStore();
  store.dispatch(updateLocalOffers([sampleCartLine({ quantity, price: 59_950 })]));
  renderScreen(CartInformer, { store });
}

test.each([
  [1, 'There is 1 item in your cart for ₹600'],
  [3, 'There are 3 items in your cart for ₹1,799'],
])('with a quantity of %d the reminder says “%s”', (quantity, sentence) => {
  show(quantity);
  expect(screen.getByText(sentence)).toBeVisible();
});

test('the reminder stays hidden for a day after it was closed', () => {
  // A minute short of a day still hides it; a minute more shows it, and closing it then stores a
  // new time.
  show(1, DAY - MINUTE);
  expect(screen.queryByText(/in your cart/)).toBeNull();
  show(1, DAY + MINUTE);
  fireEvent.press(screen.getByLabelText('Close the cart reminder'));
  expect(screen.queryByText(/in your cart/)).toBeNull();
  expect(Number(deviceStorage.getString('cart_informer_close'))).toBeGreaterThan(
    Date.now() - MINUTE,
  );
});
