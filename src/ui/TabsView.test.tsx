/*
 * Tests which selections the tab strip reports, using one list that collects the ids in order, and
 * that it draws nothing without tabs.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { TabsView } from './TabsView';

const tabs = [
  { id: 'all', name: 'All' },
  { id: 'promotions', name: 'Promotions' },
  { id: 'orders', name: 'Orders' },
];

test('reports the first selection and each later one once, whatever caused it', () => {
  const reported: string[] = [];
  const strip = (value?: string) => (
    <TabsView tabs={tabs} value={value} onChange={(id) => reported.push(id)} />
  );
  const { rerender } = render(strip());
  // Neither `value` nor `initialValue` is given, so the first tab is selected and reported.
  expect(reported).toEqual(['all']);

  fireEvent.press(screen.getByRole('tab', { name: 'Promotions' }));
  expect(screen.getByRole('tab', { name: 'Promotions' })).toBeSelected();
  expect(screen.getByRole('tab', { name: 'All' })).not.toBeSelected();

  rerender(strip('orders'));
  // The second render with the same value must not add another "orders".
  rerender(strip('orders'));
  expect(reported).toEqual(['all', 'promotions', 'orders']);
});

test('without tabs there is nothing to draw or to report', () => {
  const onChange = jest.fn();
  // Even an `initialValue` is not reported when no tab exists.
  render(<TabsView tabs={[]} initialValue="all" onChange={onChange} />);
  expect(screen.toJSON()).toBeNull();
  expect(onChange).not.toHaveBeenCalled();
});
