/*
 * Uploads picked photos to the test backend and checks both ends: the request that arrives there,
 * and the value or error that comes back to the caller.
 */
import { imagePicker } from '@/platform/imagePicker';
import { standIns } from '@/platform/standIns.web';
import { createStore } from '@/store/store';
import { DEFAULT_CROPPER_CONFIG } from '@/ui/photo/useImagePicker';
import { backend } from '../../../../test/backend';
import { signIn } from '../../../../test/signIn';
import { recognizeNumberPlate } from './recognizeNumberPlate';

const store = createStore();

/**
 * Goes through the picker because `recognizeNumberPlate` takes a path and not a file. The name
 * decides the outcome: "plate-MH12AB1234.jpg" is read as MH12AB1234, "failing.jpg" ends in a 500.
 */
async function choose(name: string) {
  standIns.setPhoto(new File(['photo'], name, { type: 'image/png' }));
  return (await imagePicker.pick(DEFAULT_CROPPER_CONFIG)).path;
}

beforeEach(() => backend.behave());

test('a photo is sent as a form, with the headers of every request', async () => {
  await signIn(store);
  const path = await choose('plate-MH12AB1234.jpg');
  expect(await store.dispatch(recognizeNumberPlate(path))).toMatchObject({
    numberplate: 'MH12AB1234',
    is_valid_format: true,
  });
  // The token and the boundary are matched by pattern, as their values aren't fixed. Without a
  // boundary in the header, a server couldn't split the form into its parts.
  const [request] = await backend.requests('/recognition/recognize');
  expect(request?.headers).toMatchObject({
    accept: 'application/json',
    'accept-version': 'v1',
    authorization: expect.stringMatching(/^Bearer /),
    'content-type': expect.stringMatching(/^multipart\/form-data; boundary=/),
    'x-client-app': 'app_android',
  });
});

test('a failure reaches the caller', async () => {
  // An empty path rejects with a message of its own, a failed upload with the response.
  await expect(store.dispatch(recognizeNumberPlate(''))).rejects.toThrow('fileUri is missing');
  const path = await choose('failing.jpg');
  await expect(store.dispatch(recognizeNumberPlate(path))).rejects.toMatchObject({
    response: { status: 500 },
  });
});
