import { EMAILS, PASSWORD } from '../../backend/seeds/customers';
import { backend } from '../../test/backend';
import { requestWithToken, requestAsCustomer } from '../../test/requestAsCustomer';
import { auth } from './auth';
import { biometrics } from './biometrics';
import { cloudStorage } from './cloudStorage';
import { cookies } from './cookies';
import { localBackendUrl } from './localBackendUrl';
import { mediaPicker } from './mediaPicker';
import { PageLoader, type WebPage } from './PageLoader.web';
import { razorpay, type RazorpayOptions } from './payments';
import { speech } from './speech';
import { standIns } from './standIns.web';

test('the backend accepts a signature made with this device’s key', async () => {
  standIns.setBiometrics('accepted');
  const sendRequest = await requestAsCustomer(EMAILS.plain);
  const publicKey = await biometrics.createKeys();
  await sendRequest('POST', '/customer/credentials/register', { credentials: { publicKey } });
  const data = `${Date.now()}abcde`;
  const signature = await biometrics.sign(data, 'Sign in');
  const credentials = { data, signature };
  expect(
    (await requestWithToken()('POST', '/customer/credentials/login', { credentials })).status,
  ).toBe(201);
  expect(await biometrics.deleteKeys()).toBe(true);
  expect(await biometrics.hasKeys()).toBe(false);
});

test('only signed-in customers can upload files, which the media host then serves', async () => {
  standIns.setFiles([new File(['picture'], 'front view.webp', { type: 'image/webp' })]);
  const photo = await mediaPicker.pickPhoto();
  if (!photo) throw new Error('There is no photo');
  const place = { bucket: 'returns', path: 'u1/7 (a)/front view.webp' };
  await expect(cloudStorage.upload(photo, place)).rejects.toThrow();

  await auth.signInWithEmailAndPassword(EMAILS.plain, PASSWORD);
  const onProgress = jest.fn();
  const stored = await cloudStorage.upload(photo, place, onProgress);
  expect(stored).toMatchObject({ name: 'front view.webp', path: place.path });
  expect(onProgress).toHaveBeenLastCalledWith(7);
  const address = `${localBackendUrl}/pictures/storage/returns/${place.path}`;
  const shown = await fetch(address);
  expect(shown.headers.get('Content-Type')).toBe('image/webp');
  expect(await shown.text()).toBe('picture');

  await cloudStorage.delete(place);
  expect((await fetch(address)).status).toBe(404);
});

test('speech is reported word by word', async () => {
  standIns.setSpeech('brake pads');
  const heard: string[][] = [];
  await new Promise<void>((resolve) => {
    void speech.start('en-IN', {
      onPartialResults: (texts) => heard.push(texts),
      onResults: (texts) => heard.push(texts),
      onEnd: resolve,
    });
  });
  expect(heard).toEqual([['brake'], ['brake pads'], ['brake pads']]);
  standIns.setSpeech(null);
  await expect(speech.start('en-IN', {})).rejects.toThrow();
});

test('a cancelled payment rejects with Razorpay’s code', async () => {
  standIns.setPayment('Cancel');
  const options = { amount: 100, theme: {} } as RazorpayOptions;
  await expect(razorpay.open(options)).rejects.toHaveProperty('code', 2);
});

describe('a web view', () => {
  const SITE = 'https://tarvel.example';
  const show = jest.fn<void, [WebPage]>();
  const shown = () => show.mock.lastCall?.[0].url;

  test('asks before it follows a redirect', async () => {
    const loader = new PageLoader(show);
    const allows = jest.fn((url: string) => !url.includes('link='));
    loader.setListeners({ allows });
    await loader.open(`${SITE}/pages/static/about/`, { 'Client-App': 'tarvel' });
    await loader.follow(`${SITE}/brands/`);
    expect(allows).toHaveBeenCalledTimes(2);
    expect(shown()).toBe(`${SITE}/pages/static/about/`);
    const [request] = await backend.requests('/sites/tarvel.example/pages/static/about/');
    expect(request?.headers).toMatchObject({ 'client-app': 'tarvel' });
  });

  test('goes back, and ignores a page that arrives after a stop', async () => {
    const loader = new PageLoader(show);
    const onArrival = jest.fn();
    loader.setListeners({ onArrival });
    await loader.open(`${SITE}/pages/one/`);
    await loader.follow(`${SITE}/pages/two/`);
    expect(onArrival).toHaveBeenLastCalledWith({ url: `${SITE}/pages/two/`, canGoBack: true });
    const late = loader.follow(`${SITE}/pages/three/`);
    loader.stop();
    await late;
    expect(shown()).toBe(`${SITE}/pages/two/`);
    expect(onArrival).toHaveBeenCalledTimes(2);
    loader.goBack();
    expect(shown()).toBe(`${SITE}/pages/one/`);
  });

  test('has a new session once the cookies are cleared', async () => {
    const loader = new PageLoader(show);
    await loader.open(`${SITE}/pages/first/`);
    await cookies.clear();
    await loader.follow(`${SITE}/pages/second/`);
    const visitors = await backend.requests('/sites/tarvel.example/pages/');
    const [first, second] = visitors.slice(-2).map(({ headers }) => headers['web-view-session']);
    expect(first).toBeTruthy();
    expect(second).not.toBe(first);
  });
});
