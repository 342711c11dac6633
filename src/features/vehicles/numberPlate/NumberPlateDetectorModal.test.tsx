/*
 * Checks that on iOS the camera is a second full-window overlay after the dialog's, and that
 * neither of them is a React Native `Modal`.
 */
import { screen, userEvent, within } from '@testing-library/react-native';
import { Modal, Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { standIns } from '@/platform/standIns.web';
import { renderScreen } from '../../../../test/renderScreen';
import { NumberPlateForm } from '../NumberPlateForm';

// Loads the iOS variants of both windows explicitly. Replacing `Platform.OS` in the test changes
// what code reads at run time, not which platform's file an import resolves to.
jest.mock('@/ui/FadingModal', () => jest.requireActual('@/ui/FadingModal.ios'));
jest.mock('@/ui/photo/CameraWindow', () => jest.requireActual('@/ui/photo/CameraWindow.ios'));

const Page = () => (
  <NumberPlateForm successGetCarByNumberPlate={jest.fn()} openSignInModalRef={jest.fn()} />
);
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

test('on iOS the camera opens above the dialog, which covers every modal', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  standIns.setPermission('camera', 'granted');
  renderScreen(Page);
  await press('Find parts by number plate photo');
  await press('TAKE PHOTO');
  expect(await screen.findByRole('button', { name: 'Take photo' })).toBeVisible();
  expect(screen.UNSAFE_queryByType(Modal)).toBeNull();
  // Overlays are found in tree order: the dialog's comes first and is skipped, the camera's is
  // second.
  const [, camera] = screen.UNSAFE_getAllByType(FullWindowOverlay);
  expect(within(camera!).getByRole('button', { name: 'Take photo' })).toBeVisible();
});
