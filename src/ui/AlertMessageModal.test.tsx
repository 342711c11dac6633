import { act, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { selectAlertState, showTimeoutAlert } from '@/store/alertSlice';
import { renderScreen } from '../../test/renderScreen';
import { AlertMessageModal } from './AlertMessageModal';

let mockKeyboardHeight = 0;
jest.mock('@/platform/useKeyboardAnimation', () => ({
  useKeyboardAnimation: () => ({ height: { get: () => -mockKeyboardHeight } }),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

function renderToasts() {
  const store = renderScreen(AlertMessageModal);
  return {
    show: (message: string) =>
      act(() => void store.dispatch(showTimeoutAlert({ type: 'success', message }))),
    getMessage: () => selectAlertState(store.getState()).timeoutAlertParams?.message,
  };
}

test('a toast stays for four seconds, and is cleared once it has slid out', () => {
  const { show, getMessage } = renderToasts();
  show('Saved');
  wait(3990);
  expect(screen.getByText('Saved')).toBeOnTheScreen();
  wait(150);
  expect(getMessage()).toBe('Saved');
  wait(150);
  expect(getMessage()).toBeUndefined();
});

test('a tap on a toast closes it at once', () => {
  const { show, getMessage } = renderToasts();
  show('Saved');
  wait(1000);
  fireEvent(screen.getByText('Saved'), 'responderRelease');
  wait(300);
  expect(getMessage()).toBeUndefined();
});

test('a second toast has its own four seconds', () => {
  const { show, getMessage } = renderToasts();
  show('First');
  wait(1000);
  show('Second');
  wait(3900);
  expect(getMessage()).toBe('Second');
  wait(400);
  expect(getMessage()).toBeUndefined();
});

test('a toast that is shown while the last one slides out stays', () => {
  const { show, getMessage } = renderToasts();
  show('First');
  wait(4100);
  show('Second');
  wait(3000);
  expect(getMessage()).toBe('Second');
});

test('a toast lies above the keyboard', () => {
  mockKeyboardHeight = 300;
  renderToasts().show('Saved');
  wait(300);
  const [toast] = screen.UNSAFE_getAllByProps({ role: 'alert' }).slice(-1);
  const { transform } = getAnimatedStyle(toast as never) as {
    transform: { translateY?: number }[];
  };
  const lift = -transform.reduce((sum, { translateY = 0 }) => sum + translateY, 0);
  expect(StyleSheet.flatten(toast!.props.style).bottom + lift).toBeGreaterThanOrEqual(300);
});
