/*
 * Tests what a seller's rating looks like and what its alert says. The component only puts HTML
 * into the store, so a small helper renders that HTML next to it.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { selectAlertState } from '@/store/alertSlice';
import { useAppSelector } from '@/store/hooks';
import { HtmlText } from '@/ui/HtmlText';
import { renderScreen } from '../../../test/renderScreen';
import { WarehouseRating } from './WarehouseRating';

/** Renders the text of the current alert in the same way as the alert itself. */
const Alert = () => <HtmlText html={useAppSelector(selectAlertState).alertMessage ?? ''} />;

// Both sellers have one star. Only the one without any statistics counts as new; ten percent of
// successful orders are enough to show the number.
test.each([
  [{ star: 1, success: 0, rejections: 0, late: 0 }, 'New on tarvel'],
  [{ star: 1, success: 10, rejections: 0, late: 0 }, '1'],
])('the rating %o is shown as “%s”', (rating, text) => {
  renderScreen(() => <WarehouseRating rating={rating} sellerName="Sharma" />);
  expect(screen.getByText(text)).toBeOnTheScreen();
});

test('a press shows the seller’s statistics, with the markup in the seller’s name escaped', async () => {
  const name = 'Best <a href="https://elsewhere.example">Parts</a> & Co';
  const rating = { star: 4.6, success: 96, rejections: 1, late: 3 };
  renderScreen(() => (
    <>
      <WarehouseRating rating={rating} sellerName={name} />
      <Alert />
    </>
  ));
  fireEvent.press(screen.getByText('4.6'));
  // The name has to appear literally, tags and ampersand included. Unescaped, the `<a>` would be
  // parsed as a link and this text wouldn't be found.
  expect(await screen.findByText(`${name} - statistic for 90 days`)).toBeOnTheScreen();
  expect(screen.getByText('96%')).toBeOnTheScreen();
});
