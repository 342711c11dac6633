import { act, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { standIns } from '@/platform/standIns.web';
import { renderScreen } from '../../../test/renderScreen';
import { CameraModal } from './CameraModal';

test('the camera opens once the customer has allowed it in the settings', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  standIns.setPermission('camera', 'blocked');
  renderScreen(() => (
    <CameraModal isVisible onClose={jest.fn()} onCapture={jest.fn()} featureName="test" />
  ));
  expect(await screen.findByText('Camera permission is required')).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Take photo' })).toBeNull();

  standIns.setPermission('camera', 'granted');
  await act(async () => listen.mock.calls.forEach(([, report]) => report('active')));
  expect(screen.getByRole('button', { name: 'Take photo' })).toBeVisible();
});
