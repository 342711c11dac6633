import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigationRef, push } from '@/api/navigationService';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { deviceStorage } from '@/platform/deviceStorage';
import type { PermissionStatus } from '@/platform/permissions';
import { recorder } from '@/platform/recorder.web';
import { standIns } from '@/platform/standIns.web';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { NumberPlateForm } from './NumberPlateForm';

const { plates, categories } = seedIds;

let store = createStore();
const onFound = jest.fn();
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));
const plateField = () => screen.getByLabelText('Number plate');
const getToast = () => store.getState().alert.timeoutAlertParams;

const photo = (name: string, size = 5) =>
  new File([new Uint8Array(size)], name, { type: 'image/jpeg' });

const Page = () => (
  <NumberPlateForm
    categoryId={categories.lowest}
    successGetCarByNumberPlate={onFound}
    openSignInModalRef={jest.fn()}
  />
);
function open(camera: PermissionStatus = 'granted') {
  standIns.setPermission('camera', camera);
  renderScreen(Page, { store });
}

beforeEach(async () => {
  store = createStore();
  deviceStorage.clearAll();
  recorder.clear();
  onFound.mockClear();
  await backend.forgetRequests();
});
afterEach(() => auth.signOut().catch(() => undefined));

test('a plate is passed on with its car, and is in the field the next time', async () => {
  await signIn(store);
  open();
  await userEvent.type(plateField(), plates.withShortChassisNumber, { submitEditing: true });
  await waitFor(() => expect(onFound).toHaveBeenCalled());
  expect(onFound.mock.calls).toEqual([
    [
      {
        numberPlate: plates.withShortChassisNumber,
        lookwell: expect.objectContaining({ result: expect.any(Object) }),
        numberPlateCar: {
          carMakerId: seedIds.carMakers.popular,
          modelLineId: seedIds.modelLines.swift,
          year: 2019,
          modificationId: expect.any(Number),
          chasiNo: expect.stringMatching(/^.{16}$/),
        },
      },
    ],
  ]);
  const [request] = await backend.requests('/number-plate/');
  expect(JSON.parse(request?.body ?? '')).toEqual({ categoryId: categories.lowest });

  screen.unmount();
  open();
  expect(plateField()).toHaveDisplayValue(plates.withShortChassisNumber);
});

test('only the plate looked up last counts, but the result of the first one isn’t lost', async () => {
  await signIn(store);
  open();
  await backend.misbehave({ path: plates.knownCar, isHeld: true });
  await userEvent.type(plateField(), plates.knownCar, { submitEditing: true });
  await userEvent.clear(plateField());
  await userEvent.type(plateField(), plates.electricCar, { submitEditing: true });
  await waitFor(() => expect(onFound).toHaveBeenCalled());
  await backend.behave();
  await act(() => waitForRequests(store));
  expect(onFound.mock.calls).toEqual([
    [expect.objectContaining({ numberPlate: plates.electricCar })],
  ]);
  expect(getToast()).toBeNull();

  await userEvent.clear(plateField());
  await userEvent.type(plateField(), plates.knownCar, { submitEditing: true });
  await waitFor(() =>
    expect(onFound).toHaveBeenLastCalledWith(
      expect.objectContaining({ numberPlate: plates.knownCar }),
    ),
  );
  expect(await backend.requests('/number-plate/')).toHaveLength(2);
});

test('a second press on the search key sends no second request', async () => {
  await signIn(store);
  open();
  await backend.misbehave({ path: '/number-plate/', isHeld: true });
  await userEvent.type(plateField(), plates.knownCar, { submitEditing: true });
  fireEvent(plateField(), 'submitEditing');
  await backend.behave();
  await act(() => waitForRequests(store));
  expect(onFound).toHaveBeenCalledTimes(1);
  expect(await backend.requests('/number-plate/')).toHaveLength(1);
});

test.each([
  ['the customer’s next search gets the result without a request', EMAILS.plain, 1],
  ['another customer’s search sends a request', EMAILS.newcomer, 2],
])('if another screen was opened before the response, %s', async (_what, email, count) => {
  await signIn(store);
  open();
  await backend.misbehave({ path: '/number-plate/', isHeld: true });
  await userEvent.type(plateField(), plates.knownCar, { submitEditing: true });
  act(() => push('Contacts'));
  await backend.behave();
  await act(() => waitForRequests(store));
  expect(onFound).not.toHaveBeenCalled();

  act(() => navigationRef.goBack());
  await act(() => signIn(store, email));
  await userEvent.clear(plateField());
  await userEvent.type(plateField(), plates.knownCar, { submitEditing: true });
  await waitFor(() => expect(onFound).toHaveBeenCalledTimes(1));
  expect(await backend.requests('/number-plate/')).toHaveLength(count);
});

describe('a photo', () => {
  const choose = async (file: File | null) => {
    standIns.setPhoto(file);
    await press('Find parts by number plate photo');
    await press('UPLOAD PHOTO');
  };

  test.each([
    ['of a plate', 'KA05MN7788.jpg', 'KA05MN7788', 'success', 'Number plate recognized'],
    [
      'of an unclear plate',
      'unsure-KA05MN7788.jpg',
      'KA05MN7788',
      'success',
      'Number plate recognized',
    ],
    ['of something else', 'nothing.jpg', '', 'warning', Messages.imageNotRecognized],
    ['that the service fails at', 'failing.jpg', '', 'error', Messages.imageNotRecognized],
  ])('%s (%s) sets the field to “%s”', async (_case, name, plate, type, message) => {
    open();
    await userEvent.type(plateField(), 'DL1');
    await choose(photo(name));
    await waitFor(() => expect(getToast()).toEqual({ type, message }));
    expect(plateField()).toHaveDisplayValue(plate);
    expect(screen.queryByText('UPLOAD PHOTO')).not.toBeOnTheScreen();
  });

  test('that takes long fills the field although its window was closed', async () => {
    await backend.misbehave({ path: '/recognize', isHeld: true });
    open();
    await choose(photo('KA05MN7788.jpg'));
    await press('Close');
    expect(plateField()).toHaveDisplayValue('');
    await backend.behave();
    await waitFor(() => expect(plateField()).toHaveDisplayValue('KA05MN7788'));
  });

  test('that takes long doesn’t replace what was typed after it', async () => {
    await backend.misbehave({ path: '/recognize', isHeld: true });
    open();
    await choose(photo('KA05MN7788.jpg'));
    await press('Close');
    await userEvent.type(plateField(), 'DL1');
    await backend.behave();
    await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
    expect(plateField()).toHaveDisplayValue('DL1');
    expect(getToast()).toBeNull();
  });

  test.each([
    ['of 10 MB', 10 * 1024 * 1024, 'Number plate recognized'],
    ['above 10 MB', 10 * 1024 * 1024 + 1, Messages.uploadPhotoLimit],
  ])('%s (%d bytes) shows “%s”', async (_case, size, message) => {
    open();
    await choose(photo('KA05MN7788.jpg', size));
    await waitFor(() => expect(getToast()?.message).toBe(message));
  });

  test('that isn’t chosen changes nothing', async () => {
    open();
    await choose(null);
    expect(getToast()).toBeNull();
    expect(screen.getByText('UPLOAD PHOTO')).toBeOnTheScreen();
  });
});

describe('the camera', () => {
  const openCamera = async (camera?: PermissionStatus) => {
    open(camera);
    await press('Find parts by number plate photo');
    await press('TAKE PHOTO');
  };

  test('takes the photo of a plate', async () => {
    standIns.setPhoto(photo('KA05MN7788.jpg'));
    await openCamera();
    await press('Take photo');
    await waitFor(() => expect(plateField()).toHaveDisplayValue('KA05MN7788'));
    expect(screen.queryByLabelText('Take photo')).not.toBeOnTheScreen();
  });

  test('shows an error if it fails to take a photo', async () => {
    const alert = jest.fn();
    Object.assign(globalThis, { alert });
    standIns.setPhoto(null);
    await openCamera();
    await press('Take photo');
    await waitFor(() => expect(alert).toHaveBeenCalledWith('Error\n\nFailed to take photo'));
    expect(recorder.calls('errorMonitor', 'captureException')).toEqual([
      [expect.any(Error), { tags: { feature: 'NumberPlateDetector' } }],
    ]);
    await press('Close camera');
    expect(screen.queryByLabelText('Take photo')).not.toBeOnTheScreen();
  });

  // "unavailable": an iPhone's settings forbid the camera to all apps.
  test.each(['blocked', 'unavailable'] as const)('leads to the settings if %s', async (status) => {
    await openCamera(status);
    expect(await screen.findByText('Camera permission is required')).toBeOnTheScreen();
    expect(getToast()?.message).toBe(Messages.cameraPermissionDenied);
    await press('Open Settings');
    expect(recorder.calls('links', 'openAppSettings')).toHaveLength(1);
    expect(recorder.calls('errorMonitor', 'addBreadcrumb')).toEqual([
      [expect.objectContaining({ message: 'camera permission denied', level: 'warning' })],
    ]);
  });

  test('shows a message if the phone has none', async () => {
    standIns.setHasCamera(false);
    await openCamera();
    expect(await screen.findByText('No camera device found')).toBeOnTheScreen();
    standIns.setHasCamera(true);
  });
});
