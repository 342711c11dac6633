import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ButtonSolid } from './ButtonSolid';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

function renderButton(props: Partial<React.ComponentProps<typeof ButtonSolid>> = {}) {
  const onPress = jest.fn();
  render(<ButtonSolid title="PAY" onPress={onPress} {...props} />);
  return { onPress, button: screen.getByRole('button', { name: /PAY/ }) };
}

test('acts once on a double tap, and again a second after the first', () => {
  const { onPress, button } = renderButton();
  const tap = () => {
    fireEvent(button, 'pressIn');
    fireEvent(button, 'pressOut');
    fireEvent.press(button);
  };
  tap();
  wait(300);
  tap();
  expect(onPress).toHaveBeenCalledTimes(1);
  wait(700);
  tap();
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('takes presses again a second after a double tap that lacks the first pressOut', () => {
  const { onPress, button } = renderButton();
  fireEvent(button, 'pressIn');
  fireEvent.press(button);
  fireEvent(button, 'pressIn');
  fireEvent(button, 'pressOut');
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(1);
  wait(1000);
  fireEvent(button, 'pressIn');
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(2);
});

test.each([{ disabled: true }, { loading: true }])('takes no presses while %p', (props) => {
  const { onPress, button } = renderButton(props);
  fireEvent.press(button);
  expect(button).toBeDisabled();
  expect(onPress).not.toHaveBeenCalled();
});
