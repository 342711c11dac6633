import { fireEvent, render, screen } from '@testing-library/react-native';
import { ActivityIndicator } from 'react-native';
import { ReturnRequestImage } from './ReturnRequestImage';

const picture = () => screen.getByLabelText('photo');
const spinner = () => screen.UNSAFE_queryByType(ActivityIndicator);

test('a photo has its given shape, or is square, until it is loaded', () => {
  const { rerender } = render(<ReturnRequestImage uri="a.webp" alt="photo" />);
  expect(picture()).toHaveStyle({ aspectRatio: 1 });
  rerender(<ReturnRequestImage uri="b.webp" alt="photo" width={400} height={300} />);
  expect(picture()).toHaveStyle({ aspectRatio: 4 / 3 });
  expect(spinner()).not.toBeNull();

  fireEvent(picture(), 'load', { nativeEvent: { source: { width: 200, height: 100 } } });
  expect(picture()).toHaveStyle({ aspectRatio: 2 });
  expect(spinner()).toBeNull();
});

test('a photo that can’t be loaded keeps its given shape, without a spinner', () => {
  render(<ReturnRequestImage uri="a.webp" alt="photo" width={400} height={300} />);
  fireEvent(picture(), 'error', { nativeEvent: { error: 'gone' } });
  expect(picture()).toHaveStyle({ aspectRatio: 4 / 3 });
  expect(spinner()).toBeNull();
});
