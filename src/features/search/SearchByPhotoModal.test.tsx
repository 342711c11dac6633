import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Messages } from '@/config/Messages';
import { deviceStorage } from '@/platform/deviceStorage';
import { recorder } from '@/platform/recorder.web';
import { standIns } from '@/platform/standIns.web';
import { createStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { waitForRequests } from '../../../test/waitForRequests';
import { SearchByPhotoModal } from './SearchByPhotoModal';

let store = createStore();
const getToast = () => store.getState().alert.timeoutAlertParams;
const getSearch = () => store.getState().smartSearch;

function Page() {
  const [isVisible, setIsVisible] = useState(true);
  return <SearchByPhotoModal visible={isVisible} setVisible={setIsVisible} />;
}
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

async function upload(name: string, content = 'photo') {
  standIns.setPhoto(new File([content], name, { type: 'image/jpeg' }));
  renderScreen(Page, { store });
  await press('UPLOAD PHOTO');
}
const logged = (method: string) => recorder.calls('errorMonitor', method);

beforeEach(async () => {
  store = createStore();
  recorder.clear();
  deviceStorage.clearAll();
  await backend.forgetRequests();
});
afterEach(() => act(() => waitForRequests(store)));

test('the category of a photo is searched for once the sheet is gone', async () => {
  await upload('oil-filter.jpg');
  await waitFor(() => expect(getSearch().fetched).toBe(true));
  expect(getToast()).toMatchObject({ type: 'success', message: Messages.categoryDetected });
  expect(getSearch()).toMatchObject({ term: 'Oil Filter', visible: true });
  expect(screen.queryByText('Search by Photo')).toBeNull();
});

test.each([
  ['nothing.jpg', 'warning', 0],
  ['failing.jpg', 'error', 2],
])('after %s the search sheet offers another photo', async (name, type, reports) => {
  await upload(name);
  await waitFor(() => expect(getSearch().fetched).toBe(true));
  expect(getToast()).toMatchObject({ type, message: Messages.imageNotRecognized });
  expect(getSearch()).toMatchObject({ term: null, showRetryUploadButton: true });
  expect(logged('captureException')).toHaveLength(reports);
  expect(logged('endSpan')).toContainEqual(['Predict category from image', 'internal_error']);
});

test.each([
  [10 * 1024 * 1024, 1],
  [10 * 1024 * 1024 + 1, 0],
])('a photo of %d bytes leads to %d uploads', async (size, count) => {
  await upload('oil-filter.jpg', 'x'.repeat(size));
  await waitFor(() => expect(getToast()).not.toBeNull());
  expect(await backend.requests('/predict')).toHaveLength(count);
  if (count === 0) expect(getToast()?.message).toBe(Messages.uploadPhotoLimit);
});

test('closing the gallery or the sheet starts nothing', async () => {
  standIns.setPhoto(null);
  renderScreen(Page, { store });
  await press('UPLOAD PHOTO');
  await press('Close');
  await waitFor(() => expect(screen.queryByText('Search by Photo')).toBeNull());
  expect(getToast()).toBeNull();
  expect(getSearch().visible).toBe(false);
  expect(logged('captureException')).toEqual([]);
});

test('a slow detection can be cancelled', async () => {
  await backend.misbehave({ path: '/predict', isHeld: true });
  await upload('oil-filter.jpg');
  await press('CANCEL');
  await waitFor(() => expect(screen.queryByText('Uploading photo')).toBeNull());
  await backend.behave();
  await act(() => waitForRequests(store));
  expect(getToast()).toBeNull();
  expect(getSearch().visible).toBe(false);
  expect(await screen.findByRole('button', { name: 'UPLOAD PHOTO' })).toBeEnabled();
});

test('the buttons are explained once', async () => {
  standIns.setPhoto(null);
  renderScreen(Page, { store });
  await press('Next');
  expect(screen.getByText('Take a photo of the part with your camera')).toBeOnTheScreen();
  await press('OK');
  expect(deviceStorage.getString('@category_detector_tooltip_shown:category-detector-modal')).toBe(
    'true',
  );
  expect(screen.queryByText('Take a photo of the part with your camera')).toBeNull();
});
