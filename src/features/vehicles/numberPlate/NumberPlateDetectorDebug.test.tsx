/*
 * Walks through the debug flow of the number plate form, from choosing a photo to a filled field,
 * and checks that no step starts the next one by itself.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { standIns } from '@/platform/standIns.web';
import { backend } from '../../../../test/backend';
import { renderScreen } from '../../../../test/renderScreen';
import { NumberPlateForm } from '../NumberPlateForm';

// The detector copies this flag into a module constant on import, so it is replaced for the whole
// file and not inside a test.
jest.mock('@/config/constants', () => ({
  ...jest.requireActual('@/config/constants'),
  ENABLE_NUMBER_PLATE_DETECTOR_DEBUG: true,
}));

const Page = () => (
  <NumberPlateForm successGetCarByNumberPlate={jest.fn()} openSignInModalRef={jest.fn()} />
);
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

test('a photo is sent and its result used only on request', async () => {
  standIns.setPermission('camera', 'granted');
  // 1,572,864 bytes are 1.5 × 1024 × 1024, hence "1.50 MB" below.
  standIns.setPhoto(new File([new Uint8Array(1_572_864)], 'KA05MN7788.jpg'));
  renderScreen(Page);
  await press('Find parts by number plate photo');
  await press('UPLOAD PHOTO');
  expect(await screen.findByText('Size: 1.50 MB')).toBeOnTheScreen();
  expect(await backend.requests('/recognize')).toEqual([]);

  await press('DETECT NUMBER PLATE');
  expect(await screen.findByText('Confidence: 97.00%')).toBeOnTheScreen();
  // The plate has been read by now, but the field must not have it yet.
  expect(screen.queryByDisplayValue('KA05MN7788')).toBeNull();

  await press('USE RESULTS');
  expect(await screen.findByDisplayValue('KA05MN7788')).toBeOnTheScreen();
});
