import { screen, userEvent } from '@testing-library/react-native';
import { Modal, Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { standIns } from '@/platform/standIns.web';
import { renderScreen } from '../../../../test/renderScreen';
import { NumberPlateForm } from '../NumberPlateForm';

jest.mock('@/ui/FadingModal', () => jest.requireActual('@/ui/FadingModal.ios'));

const Page = () => (
  <NumberPlateForm successGetCarByNumberPlate={jest.fn()} openSignInModalRef={jest.fn()} />
);
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

test('on iOS the camera opens outside the overlay, from which no modal can open', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  standIns.setPermission('camera', 'granted');
  renderScreen(Page);
  await press('Find parts by number plate photo');
  await press('TAKE PHOTO');
  expect(await screen.findByRole('button', { name: 'Take photo' })).toBeVisible();
  const overlay = screen.UNSAFE_getByType(FullWindowOverlay);
  expect(overlay.findAllByType(Modal)).toEqual([]);
});
