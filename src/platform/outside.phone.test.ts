import { getCurrentPositionAsync, getLastKnownPositionAsync } from 'expo-location';
import { generateKeyPairSync } from 'node:crypto';
import { DeviceEventEmitter, Platform } from 'react-native';
import { nativeFunction } from '../../test/nativeModules';
import { biometrics } from './biometrics';
import { paytm, razorpay, type RazorpayOptions } from './payments';
import { position } from './position';
import { speech, type SpeechListener } from './speech';

jest.mock('expo-speech-recognition', () => {
  const { EventEmitter } = jest.requireActual('expo');
  const recognizer = Object.assign(new EventEmitter(), { start: jest.fn(), abort: jest.fn() });
  recognizer.stop = () => recognizer.emit('end', null);
  recognizer.abort.mockImplementation(() => recognizer.emit('end', null));
  return { ExpoSpeechRecognitionModule: recognizer };
});
jest.mock('expo-location', () => ({
  Accuracy: { Low: 2 },
  getCurrentPositionAsync: jest.fn(),
  getLastKnownPositionAsync: jest.fn(async () => null),
}));

const fail = (code: string, message = code) => Object.assign(new Error(message), { code });

describe('speech recognition', () => {
  const { ExpoSpeechRecognitionModule: recognizer } = jest.requireMock('expo-speech-recognition');
  const result = (isFinal: boolean, ...texts: string[]) =>
    recognizer.emit('result', { isFinal, results: texts.map((transcript) => ({ transcript })) });

  async function start(listener: SpeechListener) {
    const session = speech.start('en-IN', listener);
    await Promise.resolve();
    recognizer.emit('start', null);
    return session;
  }

  test('reports results, the best candidate first, until the session ends', async () => {
    const heard: unknown[] = [];
    const session = await start({
      onPartialResults: (texts) => heard.push(['partial', ...texts]),
      onResults: (texts) => heard.push(['result', ...texts]),
      onEnd: () => heard.push('end'),
    });
    expect(recognizer.start).toHaveBeenCalledWith({ lang: 'en-IN', interimResults: true });
    result(false, 'brake');
    result(true, 'brake pads', 'break pads');
    await session.stop();
    result(true, 'late');
    expect(heard).toEqual([['partial', 'brake'], ['result', 'brake pads', 'break pads'], 'end']);
  });

  test('calls only the newest listener', async () => {
    const first = { onPartialResults: jest.fn(), onEnd: jest.fn() };
    const second = { onPartialResults: jest.fn() };
    await start(first);
    const session = await start(second);
    result(false, 'oil');
    expect(first.onPartialResults).not.toHaveBeenCalled();
    expect(first.onEnd).not.toHaveBeenCalled();
    expect(second.onPartialResults).toHaveBeenCalledWith(['oil']);
    await session.release();
  });

  test('rejects when the device can’t listen', async () => {
    const session = speech.start('en-IN', {});
    await Promise.resolve();
    recognizer.emit('error', { error: 'network', message: 'No connection' });
    recognizer.emit('end', null);
    await expect(session).rejects.toThrow('No connection');
  });
});

describe('the position', () => {
  test('rejects after a time-out', async () => {
    jest.mocked(getCurrentPositionAsync).mockReturnValue(new Promise(() => undefined));
    await expect(position.getCurrent(1)).rejects.toThrow();
  });

  test('has only a latitude and a longitude', async () => {
    const coords = { latitude: 18.5, longitude: 73.8, accuracy: 9 };
    jest.mocked(getCurrentPositionAsync).mockResolvedValue({ coords, timestamp: 0 } as never);
    expect(await position.getCurrent(1000)).toEqual({ latitude: 18.5, longitude: 73.8 });
    expect(getCurrentPositionAsync).toHaveBeenLastCalledWith({ accuracy: 2 });
  });

  test('is the last known one if that is recent', async () => {
    const coords = { latitude: 19.1, longitude: 72.9 };
    jest.mocked(getCurrentPositionAsync).mockReturnValue(new Promise(() => undefined));
    jest.mocked(getLastKnownPositionAsync).mockResolvedValueOnce({ coords, timestamp: 0 } as never);
    expect(await position.getCurrent(1000)).toEqual(coords);
  });
});

describe('biometrics', () => {
  const native = (name: string) => nativeFunction('ReactNativeBiometrics', name);

  test('a cancelled prompt resolves to false, another failure rejects', async () => {
    const prompt = native('authenticateWithOptions');
    prompt.mockRejectedValueOnce(fail('USER_CANCELED'));
    expect(await biometrics.prompt('Enable')).toBe(false);
    prompt.mockRejectedValueOnce(fail('BIOMETRIC_LOCKOUT', 'Too many attempts'));
    await expect(biometrics.prompt('Enable')).rejects.toThrow('Too many attempts');
    prompt.mockResolvedValueOnce({ success: true });
    expect(await biometrics.prompt('Enable')).toBe(true);
  });

  test('a cancelled signature resolves to null, another failure rejects', async () => {
    const sign = native('verifyKeySignatureWithOptions');
    sign.mockResolvedValueOnce({ success: false, errorCode: 'USER_CANCELED', error: 'Cancelled' });
    expect(await biometrics.sign('text', 'Sign in')).toBeNull();
    sign.mockResolvedValueOnce({ success: false, errorCode: 'KEY_NOT_FOUND', error: 'No key' });
    await expect(biometrics.sign('text', 'Sign in')).rejects.toThrow('No key');
    sign.mockResolvedValueOnce({ success: true, signature: 'signed' });
    expect(await biometrics.sign('text', 'Sign in')).toBe('signed');
    expect(sign.mock.lastCall?.slice(0, 3)).toEqual(['signIn', 'text', 'Sign in']);
  });

  test('keys are created, found and deleted', async () => {
    native('createKeys').mockResolvedValue({ publicKey: 'public' });
    native('getKeyAttributes').mockResolvedValue({ exists: true });
    native('deleteKeys').mockResolvedValue({ success: true });
    native('isSensorAvailable').mockResolvedValue({ available: false, biometryType: 'None' });
    expect(await biometrics.createKeys()).toBe('public');
    expect(await biometrics.hasKeys()).toBe(true);
    expect(await biometrics.deleteKeys()).toBe(true);
    expect(await biometrics.getSensor()).toBe('Biometrics');
  });

  test.each([
    ['a new fingerprint', 'deleted', 'Key permanently invalidated'],
    ['removing the screen lock', 'deleted', 'User changed or deleted their auth credentials'],
    ['another failure', 'kept', 'System busy'],
  ])('after %s, the keys are %s', async (_, outcome, reason) => {
    const error = `Failed to verify signature: ${reason}`;
    const failure = { success: false, errorCode: 'SIGNATURE_CREATION_FAILED', error };
    native('verifyKeySignatureWithOptions').mockResolvedValueOnce(failure);
    native('deleteKeys').mockClear().mockResolvedValue({ success: true });
    await expect(biometrics.sign('text', 'Sign in')).rejects.toThrow(error);
    expect(native('deleteKeys')).toHaveBeenCalledTimes(outcome === 'deleted' ? 1 : 0);
  });

  test('an iPhone’s public key is given in the format of Android phones', async () => {
    const { publicKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
    const encode = (type: 'pkcs1' | 'spki') =>
      publicKey.export({ format: 'der', type }).toString('base64');
    native('createKeys').mockResolvedValueOnce({ publicKey: encode('pkcs1') });
    const platform = jest.replaceProperty(Platform, 'OS', 'ios');
    const key = await biometrics.createKeys();
    platform.restore();
    expect(key).toBe(encode('spki'));
  });
});

describe('payments', () => {
  const OPTIONS = { key: 'key', amount: 145_000 } as RazorpayOptions;

  test('Razorpay resolves to the payment', async () => {
    const payment = razorpay.open(OPTIONS);
    DeviceEventEmitter.emit('Razorpay::PAYMENT_SUCCESS', { razorpay_payment_id: 'pay_1' });
    expect(await payment).toEqual({ razorpay_payment_id: 'pay_1' });
    expect(nativeFunction('RNRazorpayCheckout', 'open')).toHaveBeenCalledWith(OPTIONS);
  });

  test('Razorpay rejects with its error code when there is no payment', async () => {
    const payment = razorpay.open(OPTIONS);
    DeviceEventEmitter.emit('Razorpay::PAYMENT_ERROR', { code: 0, description: 'Cancelled' });
    await expect(payment).rejects.toMatchObject({ name: 'RazorpayError', code: 0 });
  });

  test('a result settles only the last Razorpay sheet, not an earlier pending one', async () => {
    const answered: string[] = [];
    const follow = (name: string) => () => answered.push(name);
    razorpay.open(OPTIONS).then(follow('first'), follow('first'));
    const last = razorpay.open(OPTIONS).then(follow('last'));
    DeviceEventEmitter.emit('Razorpay::PAYMENT_SUCCESS', { razorpay_payment_id: 'pay_2' });
    await last;
    expect(answered).toEqual(['last']);
  });

  test('Paytm gets its eight values', async () => {
    await paytm.startTransaction({
      orderId: 'order',
      mid: 'merchant',
      txnToken: 'token',
      amount: '1450.00',
      callbackUrl: 'https://tarvel.example/',
      isStaging: true,
    });
    const startTransaction = nativeFunction('AllInOneSDKManager', 'startTransaction');
    expect(startTransaction.mock.lastCall).toEqual([
      ...['order', 'merchant', 'token', '1450.00', 'https://tarvel.example/'],
      ...[true, true, 'paytmmerchant'],
    ]);
  });
});
