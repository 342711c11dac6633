/*
 * Tests that the form switch reports its state on mount and after each change, and that it stays
 * off when it is locked or disabled.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { useForm } from 'react-hook-form';
import { SwitchInput } from './SwitchInput';

interface Values {
  isDefault: boolean;
}

type Props = Partial<ComponentProps<typeof SwitchInput<Values, 'isDefault'>>>;

function Form(props: Props) {
  const { control } = useForm<Values>();
  // The fixed props come after the spread, so a test cannot replace them.
  return <SwitchInput {...props} control={control} name="isDefault" label="Default" />;
}

const isOn = () => screen.getByRole('switch').props.on;

test('calls onValueChange once on mount and after every change', () => {
  const onValueChange = jest.fn();
  render(<Form defaultValue onValueChange={onValueChange} />);
  // The mount reports the default, true, before anything is touched.
  expect(onValueChange.mock.calls).toEqual([[true]]);
  fireEvent(screen.getByRole('switch'), 'valueChange', false);
  // A press on the label flips the switch as well, here from false back to true.
  fireEvent.press(screen.getByText('Default'));
  expect(onValueChange.mock.calls).toEqual([[true], [false], [true]]);
});

test.each<Props>([{}, { disabled: true, onValueChange: () => undefined }])(
  'a press leaves the switch off with %j',
  (props) => {
    render(<Form {...props} />);
    fireEvent.press(screen.getByText('Default'));
    expect(isOn()).toBe(false);
  },
);
