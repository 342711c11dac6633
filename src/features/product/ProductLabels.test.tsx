import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { renderScreen } from '../../../test/renderScreen';
import { ProductLabels } from './ProductLabels';

const show = (props: ComponentProps<typeof ProductLabels>) =>
  renderScreen(() => <ProductLabels {...props} />);

test('a part without labels has no row for them', () => {
  show({ familyName: 'Brake Pads', selfPickupIds: [1] });
  expect(screen.queryAllByRole('button')).toEqual([]);
});

test('the labels stand in one order, whatever the part has', () => {
  show({
    tarvelChoice: true,
    selfPickup: true,
    bestOffer: true,
    freeDelivery: true,
    damaged: true,
  });
  const texts = screen.getAllByText(/\w/).map((text) => text.props.children);
  expect(texts).toEqual([
    'Damaged',
    'Free Delivery',
    'Best Offer',
    'Self Pickup',
    "tarvel's Choice",
  ]);
});

test.each([
  ['Lamps & <b>Bulbs</b>', 'Unmatched price in Lamps &amp; &lt;b&gt;Bulbs&lt;/b&gt; category'],
  [undefined, 'Unmatched price in this category'],
])('the best offer among %s is explained', (familyName, alertMessage) => {
  const store = show({ bestOffer: true, familyName });
  fireEvent.press(screen.getByText('Best Offer'));
  expect(store.getState().alert).toMatchObject({ alertState: true, alertHeader: '', alertMessage });
});
