/*
 * Checks when badges appear, in which order, and what a press on "Best Offer" explains.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { renderScreen } from '../../../test/renderScreen';
import { ProductLabels } from './ProductLabels';

/**
 * Returns the store of the rendered screen, through which a test can read the alert that a press
 * has opened.
 */
const show = (props: ComponentProps<typeof ProductLabels>) =>
  renderScreen(() => <ProductLabels {...props} />);

// A class and pickup ids only add detail to badges; they must not produce one themselves.
test('a part without labels has no row for them', () => {
  show({ familyName: 'Brake Pads', selfPickupIds: [1] });
  expect(screen.queryAllByRole('button')).toEqual([]);
});

// The flags are passed in another order than the one expected, so the order has to come from the
// component.
test('the labels have a fixed order', () => {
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

// In the first row the class contains markup characters, which must arrive escaped in the message:
// "&" as "&amp;" and "<b>" as "&lt;b&gt;".
test.each([
  ['Lamps & <b>Bulbs</b>', 'Unmatched price in Lamps &amp; &lt;b&gt;Bulbs&lt;/b&gt; category'],
  [undefined, 'Unmatched price in this category'],
])('for the class %s, “Best Offer” is explained as “%s”', (familyName, alertMessage) => {
  const store = show({ bestOffer: true, familyName });
  fireEvent.press(screen.getByText('Best Offer'));
  expect(store.getState().alert).toMatchObject({ alertState: true, alertHeader: '', alertMessage });
});
