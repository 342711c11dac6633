import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { createStore } from '@/store/store';
import { ButtonSolid } from './ButtonSolid';
import { Pressable } from './Pressable';
import { SelectInput } from './SelectInput';
import { Text } from './Text';
import { TextLink } from './TextLink';

const ignore = () => undefined;

/**
 * What TalkBack calls a control in each of its states. React Native's Android code joins the label, "busy"
 * and the value to a name, which replaces the content. It does so when one of them is set, not when the value
 * is gone, and keeps the last name if there is nothing to join.
 */
function getTalkBackNames(states: ReactElement[]): string[] {
  const store = createStore();
  const { rerender } = render(<></>, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  let last = '';
  let name = '';
  return states.map((state) => {
    rerender(state);
    const control = screen.getByRole(/button|combobox/);
    const { accessibilityLabel: label, accessibilityState, accessibilityValue } = control.props;
    const parts = [label, accessibilityState.busy && 'busy', accessibilityValue.text];
    const texts = parts.filter((part) => typeof part === 'string');
    const current = JSON.stringify([label, accessibilityState]);
    const isSet = current !== last || accessibilityValue.text !== undefined;
    last = current;
    if (isSet && texts.length > 0) name = texts.join(', ');
    return name || 'the content';
  });
}

test.each([
  [
    'a button',
    (loading: boolean) => <ButtonSolid title="PAY" loading={loading} onPress={ignore} />,
    ['PAY, busy', 'PAY'],
  ],
  [
    'a link',
    (loading: boolean) => <TextLink title="PAY" loading={loading} onPress={ignore} />,
    ['PAY, busy', 'PAY'],
  ],
  [
    'a control without a label',
    (loading: boolean) => (
      <Pressable role="button" aria-busy={loading}>
        <Text>PAY</Text>
      </Pressable>
    ),
    [', busy', 'the content'],
  ],
  [
    'a dropdown',
    (isChosen: boolean) => (
      <SelectInput
        placeholder="Year"
        data={['2020']}
        value={isChosen ? { id: 1, name: '2020' } : null}
      />
    ),
    ['Year, 2020', 'Year, '],
  ],
])('TalkBack learns the new name of %s', (_control, renderState, texts) => {
  expect(getTalkBackNames([renderState(true), renderState(false)])).toEqual(texts);
});

test('VoiceOver presses a control itself, not what lies over its middle', () => {
  const onPress = jest.fn();
  render(<Pressable role="button" onPress={onPress} />);
  // iOS sends this event only to a control that handles it. Otherwise it touches the middle of the control.
  fireEvent(screen.getByRole('button'), 'accessibilityTap');
  expect(onPress).toHaveBeenCalledTimes(1);
});
