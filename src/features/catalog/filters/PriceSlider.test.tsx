import { fireEvent, render, screen } from '@testing-library/react-native';
import { PriceSlider } from './PriceSlider';

test.each([
  ['at the right end the thumb of the lowest price', 900, 'none'],
  ['at the left end the thumb of the highest price', 100, 'auto'],
] as const)('if both prices are equal, %s can be dragged', (_case, price, pointerEvents) => {
  const range = { min: price, max: price };
  render(<PriceSlider limits={{ min: 100, max: 900 }} range={range} onChange={jest.fn()} />);
  // The highest price's thumb lies on top, and can only pass the touches on to the other one.
  const top = screen.getByRole('slider', { name: 'Highest price' });
  fireEvent(top, 'layout', { nativeEvent: { layout: { width: 200 } } });
  expect(top).toHaveStyle({ pointerEvents });
});
