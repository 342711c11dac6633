import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef, useImperativeHandle, useState, type ComponentProps } from 'react';
import { setNotificationTransition } from '@/store/coreSlice';
import { renderScreen } from '../../test/renderScreen';
import { ConfirmModal, type ConfirmModalHandle } from './ConfirmModal';
import { Text } from './Text';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

type Props = ComponentProps<typeof ConfirmModal<string>>;

function openConfirmModal(props: Props, action?: (item?: string) => void) {
  const ref = createRef<ConfirmModalHandle<string>>();
  const request = createRef<(isRunning: boolean) => void>();
  function Screen() {
    const [loading, setLoading] = useState(false);
    useImperativeHandle(request, () => setLoading);
    return (
      <ConfirmModal ref={ref} buttonTitle="DELETE" loading={loading} {...props}>
        <Text>Body</Text>
      </ConfirmModal>
    );
  }
  const store = renderScreen(Screen);
  act(() => ref.current?.open(action));
  expect(ref.current?.visible).toBe(false);
  wait(100);
  expect(ref.current?.visible).toBe(true);
  wait(1000);
  return {
    store,
    isUp: () => ref.current?.visible,
    setLoading: (isLoading: boolean) => act(() => request.current?.(isLoading)),
  };
}

test.each([
  ['runs the action without a check', undefined, [['car 7']]],
  ['runs the action after a check that passes', () => true, [['car 7']]],
  ['doesn’t run the action after a check that fails', () => false, []],
])('the button %s, and the sheet stays open', (_, onConfirm, calls) => {
  const action = jest.fn();
  const { isUp } = openConfirmModal({ item: 'car 7', onConfirm }, action);
  fireEvent.press(screen.getByText('DELETE'));
  expect(action.mock.calls).toEqual(calls);
  wait(1000);
  expect(isUp()).toBe(true);
});

test('closing the sheet removes its body and calls onClose', () => {
  const onClose = jest.fn();
  const { isUp } = openConfirmModal({ onClose });
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Body')).toBeNull();
  expect(isUp()).toBe(false);
});

test('the sheet closes when loading ends, and keeps its body until it has slid out', () => {
  const onClose = jest.fn();
  const { isUp, setLoading } = openConfirmModal({ onClose });
  setLoading(true);
  expect(isUp()).toBe(true);
  setLoading(false);
  expect(isUp()).toBe(false);
  expect(screen.getByText('Body')).toBeOnTheScreen();
  wait(1000);
  expect(screen.queryByText('Body')).toBeNull();
  expect(onClose).not.toHaveBeenCalled();
});

test('a notification that opens a screen hides the sheet', () => {
  const { isUp, store } = openConfirmModal({});
  act(() => void store.dispatch(setNotificationTransition(true)));
  expect(isUp()).toBe(false);
});

test('a blocked sheet closes by its own buttons only', () => {
  const { isUp } = openConfirmModal({ blockCloseAction: true, cancelButton: true });
  fireEvent(screen.getByTestId('backdrop'), 'responderRelease');
  expect(isUp()).toBe(true);
  fireEvent.press(screen.getByText('CANCEL'));
  expect(isUp()).toBe(false);
});
