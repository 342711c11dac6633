/*
 * Tests the PIN field in a small form of its own, without a backend: what it stores for a typed or
 * pasted text, and which error it shows. `open` renders the field and returns the form's functions
 * for validating it and for setting an error as a server would.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { useForm } from 'react-hook-form';
import { InputPin } from './InputPin';

interface Values {
  pin: string;
}

/**
 * `control` and `name` come after the spread props, so a test can't detach the field from this
 * form.
 */
function open(props?: Partial<ComponentProps<typeof InputPin<Values, 'pin'>>>) {
  const { result } = renderHook(() => useForm<Values>({ defaultValues: { pin: '' } }));
  const { control, trigger, setError } = result.current;
  render(<InputPin {...props} control={control} name="pin" />);
  // Validation is asynchronous, and `act` waits until its message is rendered.
  return { setError, validate: () => act(async () => void (await trigger('pin'))) };
}
const field = () => screen.getByPlaceholderText('Pincode');

// In the first case the leading zero, the space and the letter go, which leaves five digits, one
// too few. A lone zero leaves nothing, so the field counts as empty.
test.each([
  ['0682 03x', '68203', 'Please enter at least 6 characters'],
  ['0', '', 'This field is required'],
  ['682031', '682031', undefined],
])('typing "%s" stores "%s"', async (typed, pin, message) => {
  const afterChangeText = jest.fn();
  const { validate } = open({ afterChangeText });
  fireEvent.changeText(field(), typed);
  expect(field()).toHaveDisplayValue(pin);
  expect(afterChangeText).toHaveBeenCalledWith(pin);
  await validate();
  // Without an alert both sides are `undefined`, so the last case expects no message at all.
  expect(screen.queryByRole('alert')?.children).toEqual(message && [message]);
});

test('a pasted PIN is cut to six digits after its space is removed', () => {
  const afterChangeText = jest.fn();
  open({ afterChangeText });
  // A native limit of six would cut the text to "682 01" before the space is removed, and lose a
  // digit.
  expect(field().props.maxLength).toBeUndefined();
  // The digits are 6820111, of which the first six stay.
  fireEvent.changeText(field(), '682 011, Kochi 1');
  expect(field()).toHaveDisplayValue('682011');
  fireEvent.changeText(field(), '6820113');
  expect(field()).toHaveDisplayValue('682011');
  // The seventh digit changes nothing in the stored PIN, so the second text isn't reported.
  expect(afterChangeText).toHaveBeenCalledTimes(1);
});

test('a PIN to which the shop doesn’t deliver is rejected, others are accepted', async () => {
  const pinInfo = {
    pin: 744301,
    city: 'Car Nicobar',
    state: 'Andaman and Nicobar Islands',
    expressAvailable: false,
    checkoutBlocked: true,
    checkoutBlockedMessage: 'We don’t deliver there',
    onlyIndiaPost: false,
  };
  const { validate } = open({ pinInfo });
  fireEvent.changeText(field(), '744301');
  await validate();
  expect(screen.getByText('We don’t deliver there')).toBeOnTheScreen();
  // `pinInfo` still describes 744301, so its block must not apply to this PIN.
  fireEvent.changeText(field(), '744302');
  await validate();
  expect(screen.queryByRole('alert')).toBeNull();
});

// The server's reason is shown only outside the box; without a reason the general text takes its
// place.
test.each([
  [undefined, false, 'Wrong PIN'],
  ['Another state', false, 'Another state'],
  ['Another state', true, 'Wrong PIN'],
])('the server’s error "%s", in a box: %s, reads "%s"', (reason, styledWrongPin, message) => {
  const { setError } = open({ styledWrongPin });
  act(() => setError('pin', { type: 'api', message: reason }));
  expect(screen.getByText(message)).toBeOnTheScreen();
});
