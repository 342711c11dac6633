import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { QuantityInput } from './QuantityInput';

const onSubmit = jest.fn();
const updateProductLoading = jest.fn();

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const input = (value: number, packQty?: number) => (
  <QuantityInput
    value={value}
    packQty={packQty}
    onSubmit={onSubmit}
    updateProductLoading={updateProductLoading}
  />
);
const less = () => screen.getByRole('button', { name: 'Decrease quantity' });
const more = () => screen.getByRole('button', { name: 'Increase quantity' });
const field = () => screen.getByLabelText('Quantity');

test.each([
  [6, 4, 4, 8],
  [8, 4, 4, 12],
  [4, 4, undefined, 8],
  [3, 4, undefined, 4],
  [1, undefined, undefined, 2],
  [5, 0, 4, 6],
])('%i pieces in packs of %s go down to %s and up to %i', (value, pack, lower, higher) => {
  render(input(value, pack));
  fireEvent.press(less());
  wait(1000);
  expect(onSubmit.mock.calls).toEqual(lower ? [[lower]] : []);

  screen.rerender(input(0, pack));
  screen.rerender(input(value, pack));
  fireEvent.press(more());
  wait(1000);
  expect(onSubmit).toHaveBeenLastCalledWith(higher);
});

test.each([
  [5, '12', [[12]]],
  [5, '1a2', [[12]]],
  [5, '', [[1]]],
  [5, '0', [[1]]],
  [1, '', []],
])('typing over %i with "%s" submits %j', (value, text, submitted) => {
  render(input(value));
  fireEvent.changeText(field(), text);
  wait(1000);
  expect(onSubmit.mock.calls).toEqual(submitted);
});

test('a quantity can be typed anew after it was deleted and submitted as 1', async () => {
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  render(input(5));
  await user.clear(field());
  wait(1000);
  expect(onSubmit.mock.calls).toEqual([[1]]);
  screen.rerender(input(1));
  await user.type(field(), '12');
  wait(1000);
  expect(onSubmit).toHaveBeenLastCalledWith(12);
});

test('a run of presses is submitted once, however long the last one takes', () => {
  render(input(2));
  fireEvent.press(more());
  wait(900);
  fireEvent.press(more());
  wait(900);
  fireEvent(more(), 'pressIn');
  wait(5000);
  expect(onSubmit).not.toHaveBeenCalled();
  fireEvent.press(more());
  fireEvent(more(), 'pressOut');
  wait(999);
  expect(onSubmit).not.toHaveBeenCalled();
  wait(1);
  expect(onSubmit.mock.calls).toEqual([[5]]);
  expect(updateProductLoading.mock.calls).toEqual([[true], [true], [true], [false]]);
});

test('a quantity that isn’t submitted yet is submitted on unmount', () => {
  render(input(2));
  fireEvent.press(more());
  screen.unmount();
  wait(1000);
  expect(onSubmit.mock.calls).toEqual([[3]]);
});

test('a new value replaces the displayed quantity', () => {
  render(input(2));
  fireEvent.press(more());
  screen.rerender(input(7));
  expect(field()).toHaveDisplayValue('7');
});
