import { fireEvent, screen } from '@testing-library/react-native';
import { selectAlertState } from '@/store/alertSlice';
import { useAppSelector } from '@/store/hooks';
import { HtmlText } from '@/ui/HtmlText';
import { renderScreen } from '../../../test/renderScreen';
import { WarehouseRating } from './WarehouseRating';

/** Draws the modal alert's text as that does. */
const Alert = () => <HtmlText html={useAppSelector(selectAlertState).alertMessage ?? ''} />;

test.each([
  [{ star: 1, success: 0, rejections: 0, late: 0 }, 'New on tarvel'],
  [{ star: 1, success: 10, rejections: 0, late: 0 }, '1'],
])('a seller with %o is %s', (rating, text) => {
  renderScreen(() => <WarehouseRating rating={rating} sellerName="Sharma" />);
  expect(screen.getByText(text)).toBeOnTheScreen();
});

test('a press tells the seller’s numbers, under the very name that the seller chose', async () => {
  const name = 'Best <a href="https://elsewhere.example">Parts</a> & Co';
  const rating = { star: 4.6, success: 96, rejections: 1, late: 3 };
  renderScreen(() => (
    <>
      <WarehouseRating rating={rating} sellerName={name} />
      <Alert />
    </>
  ));
  fireEvent.press(screen.getByText('4.6'));
  expect(await screen.findByText(`${name} - statistic for 90 days`)).toBeOnTheScreen();
  expect(screen.getByText('96%')).toBeOnTheScreen();
});
