import { render, screen, userEvent } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { standIns } from '@/platform/standIns.web';
import { createStore } from '@/store/store';
import { backend } from '../../../../test/backend';
import { NumberPlateDetectorModal } from './NumberPlateDetectorModal';

jest.mock('@/app/constants', () => ({
  ...jest.requireActual('@/app/constants'),
  ENABLE_NUMBER_PLATE_DETECTOR_DEBUG: true,
}));

const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

test('a photo is sent and its result used only on request', async () => {
  standIns.setPermission('camera', 'granted');
  standIns.setPhoto(new File([new Uint8Array(1_572_864)], 'KA05MN7788.jpg'));
  const onResult = jest.fn();
  render(
    <Provider store={createStore()}>
      <NumberPlateDetectorModal visible onClose={jest.fn()} onResult={onResult} />
    </Provider>,
  );
  await press('UPLOAD PHOTO');
  expect(await screen.findByText('Size: 1.50 MB')).toBeOnTheScreen();
  expect(await backend.requests('/recognize')).toEqual([]);

  await press('DETECT NUMBER PLATE');
  expect(await screen.findByText('Confidence: 97.00%')).toBeOnTheScreen();
  expect(onResult).not.toHaveBeenCalled();

  await press('USE RESULTS');
  expect(onResult.mock.calls).toEqual([['KA05MN7788']]);
});
