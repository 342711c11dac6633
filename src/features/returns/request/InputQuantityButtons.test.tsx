/*
 * Renders the quantity field in a small form and checks the text that it shows after a press of a
 * button or after typing.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';
import { InputQuantityButtons } from './InputQuantityButtons';

function show(packQty: number, canReturnQty: number, quantity: string) {
  const Field = () => {
    const { control } = useForm({ defaultValues: { quantity } });
    return (
      <InputQuantityButtons
        control={control}
        name="quantity"
        packQty={packQty}
        canReturnQty={canReturnQty}
      />
    );
  };
  render(<Field />);
}
const getQuantity = () => screen.getByLabelText('Quantity').props.value as string;

// With packs of 4, a quantity of 10 goes to the next whole pack: 8 or 12. At the lowest pack, at
// the limit, or when emptied and decreased, the value stays.
test.each([
  { packQty: 1, most: 3, quantity: '1', less: '1', more: '2' },
  { packQty: 1, most: 3, quantity: '3', less: '2', more: '3' },
  { packQty: 1, most: 5, quantity: '', less: '', more: '1' },
  { packQty: 4, most: 12, quantity: '4', less: '4', more: '8' },
  { packQty: 4, most: 12, quantity: '10', less: '8', more: '12' },
  { packQty: 4, most: 12, quantity: '', less: '', more: '4' },
])(
  'the buttons change "$quantity" to "$less" or "$more" (of $most in packs of $packQty)',
  ({ packQty, most, quantity, ...expected }) => {
    show(packQty, most, quantity);
    fireEvent.press(screen.getByRole('button', { name: 'Decrease quantity' }));
    expect(getQuantity()).toBe(expected.less);
    // The first press has changed the form's value, so the other button needs a new form with the
    // initial quantity.
    screen.unmount();
    show(packQty, most, quantity);
    fireEvent.press(screen.getByRole('button', { name: 'Increase quantity' }));
    expect(getQuantity()).toBe(expected.more);
  },
);

// Each case starts from 3, so an empty result means that the old value was cleared.
test.each([
  ['12', '12'],
  ['1 2', '12'],
  ['0', ''],
  ['many', ''],
])('the typed text "%s" becomes "%s"', (text, quantity) => {
  // The limit is 5, yet a typed 12 stays: typing isn't cut to the limit.
  show(1, 5, '3');
  fireEvent.changeText(screen.getByLabelText('Quantity'), text);
  expect(getQuantity()).toBe(quantity);
});
