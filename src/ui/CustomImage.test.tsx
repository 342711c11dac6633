import { fireEvent, render, screen } from '@testing-library/react-native';
import { ActivityIndicator } from 'react-native';
import { CustomImage } from './CustomImage';

const picture = () => screen.getByLabelText('car');
const spinner = () => screen.UNSAFE_queryByType(ActivityIndicator);

test.each([
  [320, 240, undefined, { width: 160, height: 120 }],
  [100, 200, undefined, { width: 160, height: 320 }],
  [100, 200, 100, { width: 50, height: 100 }],
])('a picture of %p by %p is scaled to its tile', (width, height, targetHeight, size) => {
  render(<CustomImage source={{ uri: 'a.jpg' }} alt="car" width={160} height={targetHeight} />);
  expect(spinner()).not.toBeNull();
  fireEvent(picture(), 'load', { nativeEvent: { source: { width, height } } });
  expect(picture()).toHaveStyle(size);
  expect(spinner()).toBeNull();
});

test('a failed or missing picture leaves the placeholder, without a spinner', () => {
  const { rerender } = render(<CustomImage source={{ uri: 'a.jpg' }} alt="car" width={160} />);
  fireEvent(picture(), 'error', { nativeEvent: { error: 'gone' } });
  expect(spinner()).toBeNull();
  expect(JSON.stringify(screen.toJSON())).toContain('product_default.png');
  rerender(<CustomImage image="" source={{ uri: 'b.jpg' }} alt="car" width={160} />);
  expect(spinner()).toBeNull();
  expect(JSON.stringify(screen.toJSON())).toContain('product_default.png');
});
