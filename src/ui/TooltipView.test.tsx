import { act, fireEvent, screen } from '@testing-library/react-native';
import { selectAlertState } from '@/store/alertSlice';
import { renderScreen } from '../../test/renderScreen';
import { TooltipView } from './TooltipView';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function renderTooltip(props: React.ComponentProps<typeof TooltipView>) {
  const store = renderScreen(() => <TooltipView {...props} />);
  fireEvent.press(screen.getByRole('button'));
  return () => selectAlertState(store.getState());
}

test('opens the explanation after its delay, and calls onPress before it', () => {
  const onPress = jest.fn();
  const alert = renderTooltip({ title: 'Fee', message: 'Why', delay: 500, onPress });
  act(() => jest.advanceTimersByTime(499));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(alert().alertState).toBe(false);
  act(() => jest.advanceTimersByTime(1));
  expect(alert()).toMatchObject({ alertState: true, alertHeader: 'Fee', alertMessage: 'Why' });
});

test('a ready explanation (content) replaces the message', () => {
  const alert = renderTooltip({ content: 'platformFee', message: 'Why' });
  act(() => jest.runAllTimers());
  expect(alert().alertMessage).toContain('<li>Return Facility</li>');
  expect(alert().alertMessage).toContain(
    'href="https://help.tarvel.example/knowledge/article/174"',
  );
});

test('without an explanation no alert opens', () => {
  const alert = renderTooltip({});
  act(() => jest.runAllTimers());
  expect(alert().alertState).toBe(false);
});
