/*
 * Checks the order and the search of the checkbox list through what is on the screen. A small
 * stateful wrapper plays the owner of the selection, so that a press comes back to the list as new
 * props.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { CheckboxList } from './CheckboxList';

/**
 * The ids run from 1, so 4 is Stopwell. The names aren't in alphabetical order, which lets the
 * tests tell sorted rows from the plain data.
 */
const data = ['Voltaro', 'Brakora', 'Clenair', 'Stopwell'].map((name, index) => ({
  id: index + 1,
  name,
  quantity: 3,
}));

function List({ ids }: { ids: number[] }) {
  const [selected, setSelected] = useState(ids);
  return (
    <CheckboxList
      type="Brand"
      needSeparatorSelected
      data={data}
      selectedItems={selected}
      onChange={(id) => setSelected([...selected, id])}
    />
  );
}

const row = (name: string) => screen.getByRole('checkbox', { name: new RegExp(name) });
const expectRows = (...names: string[]) =>
  screen
    .getAllByRole('checkbox')
    .forEach((box, index) => expect(box).toHaveTextContent(`${names[index]} (3)`));

test('selected values come first, and selecting another one doesn’t reorder the list', async () => {
  render(<List ids={[4]} />);
  expectRows('Stopwell', 'Brakora', 'Clenair', 'Voltaro');
  await userEvent.press(row('Voltaro'));
  expect(row('Voltaro')).toBeChecked();
  expectRows('Stopwell', 'Brakora', 'Clenair', 'Voltaro');
});

// The second typing adds to the first, so the field holds "braxx" and all four rows return.
test('a text that nothing matches hides nothing', async () => {
  render(<List ids={[]} />);
  const field = screen.getByPlaceholderText('Filter Brand');
  await userEvent.type(field, 'bra');
  expect(screen.getAllByRole('checkbox')).toHaveLength(1);
  await userEvent.type(field, 'xx');
  expect(screen.getAllByRole('checkbox')).toHaveLength(4);
});
