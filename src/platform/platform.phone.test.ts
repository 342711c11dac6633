import { waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter, Linking, NativeModules, Platform } from 'react-native';
import { AccessToken, AppEventsLogger, LoginManager, Settings } from 'react-native-fbsdk-next';
import { nativeFunction } from '../../test/nativeModules';
import { analytics } from './analytics';
import { cleverTap, type CleverTap } from './cleverTap';
import { cookies } from './cookies';
import { crashLog } from './crashLog';
import { deviceInfo } from './deviceInfo';
import { deviceStorage } from './deviceStorage';
import { errorMonitor } from './errorMonitor';
import { facebook } from './facebook';
import { googleSignIn } from './googleSignIn';
import { links } from './links';
import { messaging } from './messaging';
import { network } from './network';
import { performance } from './performance';
import { permissions } from './permissions';
import { remoteConfig } from './remoteConfig';
import { secureStorage } from './secureStorage';
import { tagManager } from './tagManager';

// Each module calls the real package once, over mocks of the packages' native halves: an import,
// a name or an argument that the package doesn't have fails here.

test('analytics passes its calls on to Firebase Analytics', async () => {
  const native = (name: string) => nativeFunction('NativeRNFBTurboAnalytics', name);
  await analytics.setCollectionEnabled(true);
  await analytics.logEvent('Continue_shopping');
  await analytics.logEvent('app_open', { first_open: null });
  await analytics.setUserId(null);
  await analytics.setUserProperty('ct_objectId', '1');
  await analytics.setUserProperties({ car_id: null, email: 'asha@example.com' });
  expect(native('setAnalyticsCollectionEnabled')).toHaveBeenCalledWith(true);
  expect(native('logEvent')).toHaveBeenCalledWith('app_open', { first_open: null });
  expect(native('setUserId')).toHaveBeenCalledWith(null);
  expect(native('setUserProperty')).toHaveBeenCalledWith('ct_objectId', '1');
  expect(native('setUserProperty')).toHaveBeenCalledWith('car_id', null);
  expect(native('setUserProperty')).toHaveBeenCalledWith('email', 'asha@example.com');
});

test('the tag manager’s pushes are analytics events', async () => {
  await tagManager.push({ event: 'openScreen', screenName: 'MyOrders', ecommerce: null });
  const logEvent = nativeFunction('NativeRNFBTurboAnalytics', 'logEvent');
  expect(logEvent).toHaveBeenCalledWith('openScreen', { screenName: 'MyOrders' });
});

test('crashLog passes its calls on to Firebase Crashlytics', async () => {
  const native = (name: string) => nativeFunction('NativeRNFBTurboCrashlytics', name);
  await crashLog.setCollectionEnabled(true);
  await crashLog.log('logout');
  await crashLog.setAttribute('appState', 'active');
  await crashLog.setAttributes({ connection: 'online' });
  await crashLog.setUserId('');
  await crashLog.recordError(new Error('No cart'), 'getCart');
  await new Promise(process.nextTick);
  expect(native('log')).toHaveBeenCalledWith('logout');
  expect(native('setAttribute')).toHaveBeenCalledWith('appState', 'active');
  expect(native('setAttributes')).toHaveBeenCalledWith({ connection: 'online' });
  expect(native('setUserId')).toHaveBeenCalledWith('');
  expect(native('recordErrorPromise')).toHaveBeenCalledWith(
    expect.objectContaining({ message: 'No cart' }),
  );
});

test('performance starts and stops a trace of Firebase Performance', () => {
  const native = (name: string) => nativeFunction('NativeRNFBTurboPerf', name);
  performance.startTrace('splash_screen').stop();
  expect(native('startTrace')).toHaveBeenCalledWith(expect.anything(), 'splash_screen');
  expect(native('stopTrace')).toHaveBeenCalled();
});

test('remoteConfig returns the values of earlier runs, then the fetched ones', async () => {
  const native = (name: string) => nativeFunction('NativeRNFBTurboConfig', name);
  const kept = { flag: { value: 'true', source: 'remote' } };
  const fetched = { ...kept, level: { value: '2', source: 'remote' } };
  native('setConfigSettings').mockResolvedValue({ constants: { values: kept } });
  native('fetchAndActivate').mockResolvedValue({ result: true, constants: { values: fetched } });
  remoteConfig.setMinimumFetchInterval(60_000);
  await waitFor(() => expect(remoteConfig.getBoolean('flag')).toBe(true));
  const settings = expect.objectContaining({ minimumFetchInterval: 60 });
  expect(native('setConfigSettings').mock.lastCall).toContainEqual(settings);
  await remoteConfig.fetchAndActivate();
  expect(remoteConfig.getNumber('level')).toBe(2);
  expect(remoteConfig.getString('missing')).toBe('');
});

test('messaging returns Firebase’s push token', async () => {
  nativeFunction('NativeRNFBTurboMessaging', 'getToken').mockResolvedValue('token');
  expect(await messaging.getToken()).toBe('token');
  messaging.onTokenRefresh(jest.fn())();
  messaging.onNotificationOpened(jest.fn())();
});

test('getInitialNotification ignores notifications that were opened while the app ran', async () => {
  const open = (messageId: string) =>
    DeviceEventEmitter.emit('rnfb_messaging_notification_opened', { messageId });
  const getInitial = nativeFunction('NativeRNFBTurboMessaging', 'getInitialNotification');
  const listener = jest.fn();
  const stop = messaging.onNotificationOpened(listener);
  open('first');
  getInitial.mockResolvedValueOnce({ messageId: 'first' });
  expect(await messaging.getInitialNotification()).toEqual({ messageId: 'first' });

  open('later');
  expect(listener).toHaveBeenLastCalledWith({ messageId: 'later' });
  getInitial.mockResolvedValueOnce({ messageId: 'later' });
  expect(await messaging.getInitialNotification()).toBeNull();
  getInitial
    .mockResolvedValueOnce({ messageId: 'later' })
    .mockResolvedValueOnce({ messageId: 'next' });
  expect(await messaging.getInitialNotification()).toEqual({ messageId: 'next' });
  stop();
});

test('a campaign that arrives as data becomes a notification', () => {
  const createNotification = nativeFunction('CleverTapReact', 'createNotification');
  const receive = (data: object) =>
    DeviceEventEmitter.emit('rnfb_messaging_message_received', { data });
  receive({ url: 'https://tarvel.example/' });
  expect(createNotification).not.toHaveBeenCalled();
  receive({ wzrk_pn: 'true', nt: 'Monsoon offers' });
  expect(createNotification).toHaveBeenCalledWith({ wzrk_pn: 'true', nt: 'Monsoon offers' });
});

test('cleverTap passes its calls on to the SDK, without logging the push token', async () => {
  const native = (name: string) => nativeFunction('CleverTapReact', name);
  const print = jest.spyOn(console, 'log');
  cleverTap.setDebugLevel(0);
  cleverTap.enableDeviceNetworkInfoReporting(true);
  cleverTap.setPushToken('token');
  cleverTap.recordEvent('Login', { method: 'password' });
  cleverTap.recordScreenView('Home');
  cleverTap.setProfile({ BT: '2' });
  cleverTap.suspendInAppNotifications();
  cleverTap.resumeInAppNotifications();
  cleverTap.initializeInbox();
  cleverTap.reportInboxMessageViewed('m1');
  cleverTap.reportInboxMessageClicked('m1');
  expect(native('setFCMPushTokenAsString')).toHaveBeenCalledWith('token');
  expect(print).not.toHaveBeenCalled();
  expect(native('recordEvent')).toHaveBeenCalledWith('Login', { method: 'password' });
  expect(native('profileSet')).toHaveBeenCalledWith({ BT: '2' });

  native('getCleverTapID').mockImplementation((answer) => answer(null, 'ct1'));
  native('profileGetProperty').mockImplementation((_name, answer) => answer(null, '1'));
  native('getInitialUrl').mockImplementation((answer) => answer('CleverTap InitialUrl is null'));
  expect(await cleverTap.getId()).toBe('ct1');
  expect(await cleverTap.getProfileProperty('review_android')).toBe('1');
  expect(await cleverTap.getInitialUrl()).toBeNull();
});

test('customers who share a phone have separate CleverTap profiles, also after a restart', () => {
  jest.useFakeTimers();
  const native = (name: string) => nativeFunction('CleverTapReact', name);
  native('profileSet').mockClear();
  const asha = { Identity: '81', Name: 'Asha' };
  const ravi = { Identity: '82', Name: 'Ravi' };
  cleverTap.setProfile(asha);
  cleverTap.setProfile({ pin: '682011' });
  jest.isolateModules(() => {
    jest.doMock('./deviceStorage', () => ({ deviceStorage }));
    const restarted: typeof cleverTap = jest.requireActual('./cleverTap').cleverTap;
    restarted.setProfile(asha);
    restarted.setProfile(ravi);
  });
  jest.useRealTimers();
  expect(native('onUserLogin').mock.calls).toEqual([[asha], [ravi]]);
  expect(native('profileSet').mock.calls).toEqual([[{ pin: '682011' }], [asha]]);
});

test.each(['id', '_id'])(
  'a message of the inbox has its SDK’s `%s` as `messageId`',
  async (field) => {
    const getMessages = nativeFunction('CleverTapReact', 'getAllInboxMessages');
    getMessages.mockImplementationOnce((answer) => answer(null, [{ [field]: 'm7', isRead: true }]));
    expect(await cleverTap.getInboxMessages()).toMatchObject([{ messageId: 'm7' }]);
  },
);

test('the inbox is read only once it is the new customer’s', async () => {
  const native = (name: string) => nativeFunction('CleverTapReact', name);
  const messages = [{ messageId: 'm1', isRead: false }];
  const written = JSON.stringify(messages);
  native('getAllInboxMessages').mockImplementation((answer) => answer(null, messages));
  native('getUnreadInboxMessages').mockImplementation((answer) => answer(null, written));
  native('getInboxMessageUnreadCount').mockImplementation((answer) => answer('Not initialized'));
  expect(await cleverTap.getInboxMessages()).toEqual(messages);
  expect(await cleverTap.getUnreadInboxMessages()).toEqual(messages);
  await expect(cleverTap.getUnreadInboxMessageCount()).rejects.toThrow('Not initialized');
  await cleverTap.markAllInboxMessagesRead();
  expect(native('markReadInboxMessagesForIDs')).toHaveBeenCalledWith(['m1']);

  // Until `CleverTapInboxDidInitialize` fires, the inbox is still the previous customer's.
  const announceInbox = () => DeviceEventEmitter.emit('CleverTapInboxDidInitialize');
  cleverTap.initializeInbox();
  cleverTap.setProfile({ Identity: '83' });
  announceInbox();
  cleverTap.setProfile({ Identity: '84' });
  native('getAllInboxMessages').mockClear();
  const loading = cleverTap.getInboxMessages();
  await new Promise(process.nextTick);
  expect(native('getAllInboxMessages')).not.toHaveBeenCalled();
  announceInbox();
  expect(await loading).toEqual(messages);
});

test('on iOS, the inbox is read only after the event of the new profile', async () => {
  const getAllInboxMessages = nativeFunction('CleverTapReact', 'getAllInboxMessages');
  getAllInboxMessages.mockClear();
  let events = DeviceEventEmitter;
  jest.isolateModules(() => {
    jest.doMock('./deviceStorage', () => ({ deviceStorage }));
    const iphone = jest.requireActual('react-native');
    events = iphone.DeviceEventEmitter;
    iphone.Platform.OS = 'ios';
    const { cleverTap: restarted } = jest.requireActual<{ cleverTap: CleverTap }>('./cleverTap');
    restarted.initializeInbox();
    restarted.setProfile({ Identity: '85' });
    void restarted.getInboxMessages();
  });
  await new Promise(process.nextTick);
  expect(getAllInboxMessages).not.toHaveBeenCalled();
  events.emit('CleverTapProfileDidInitialize');
  await new Promise(process.nextTick);
  expect(getAllInboxMessages).toHaveBeenCalled();
});

test('facebook reports events, and only the customer data that Facebook knows', () => {
  facebook.initialize();
  facebook.logEvent('modification_view', null, { ModIdView: '5' });
  facebook.logEvent('fb_mobile_add_to_cart', 0, {});
  facebook.logPurchase(7.6, 'INR', {});
  facebook.setUserId('81');
  facebook.setUserId(null);
  expect(AppEventsLogger.clearUserID).toHaveBeenCalledTimes(1);
  facebook.setUserData({ email: 'asha@example.com', zip: null, BT: '2' });
  expect(AppEventsLogger.setUserData).toHaveBeenLastCalledWith({ email: 'asha@example.com' });
  facebook.clearUserData();
  expect(AppEventsLogger.setUserData).toHaveBeenLastCalledWith(
    expect.objectContaining({ email: '', phone: '', zip: '' }),
  );
});

test('an iPhone reports events to Facebook, but not who the customer is', () => {
  jest.clearAllMocks();
  const platform = jest.replaceProperty(Platform, 'OS', 'ios');
  facebook.setUserId('81');
  facebook.setUserData({ email: 'asha@example.com' });
  facebook.logPurchase(7.6, 'INR', {});
  platform.restore();
  expect(AppEventsLogger.setUserID).not.toHaveBeenCalled();
  expect(AppEventsLogger.setUserData).not.toHaveBeenCalled();
  expect(AppEventsLogger.logPurchase).toHaveBeenCalledWith(7.6, 'INR', {});
});

test('Facebook’s login resolves to an access token, or to null if it is cancelled', async () => {
  const token = { accessToken: 'token', userID: '7', permissions: [] };
  Settings.getAdvertiserTrackingEnabled = jest.fn().mockResolvedValue(false);
  AccessToken.getCurrentAccessToken = jest.fn().mockResolvedValue(token);
  const logIn = jest.mocked(LoginManager.logInWithPermissions);
  logIn.mockResolvedValueOnce({ isCancelled: false }).mockResolvedValueOnce({ isCancelled: true });
  expect(await facebook.logIn('hash')).toEqual({
    isCancelled: false,
    token: { accessToken: 'token', userID: '7' },
  });
  expect(logIn).toHaveBeenCalledWith(['public_profile', 'email'], 'limited', 'hash');
  expect(await facebook.logIn('hash')).toEqual({ isCancelled: true, token: null });
  facebook.logOut();
});

test('Facebook’s limited login resolves to an identity token', async () => {
  AccessToken.getCurrentAccessToken = jest.fn().mockResolvedValue(null);
  const token = { authenticationToken: 'identity', nonce: 'hash', graphDomain: 'facebook' };
  const getAuthenticationTokenIOS = jest.fn().mockResolvedValue(token);
  Object.assign(jest.requireMock('react-native-fbsdk-next'), {
    AuthenticationToken: { getAuthenticationTokenIOS },
  });
  jest.mocked(LoginManager.logInWithPermissions).mockResolvedValueOnce({ isCancelled: false });
  const login = await facebook.logIn('hash');
  expect(login).toEqual({ isCancelled: false, token: { accessToken: 'identity' } });
});

test('Google sign-in resolves to an ID token', async () => {
  googleSignIn.configure({ webClientId: 'web', iosClientId: 'ios' });
  expect(await googleSignIn.hasPlayServices()).toBe(true);
  expect(googleSignIn.hasPreviousSignIn()).toBe(true);
  expect(await googleSignIn.signIn()).toBe('mockIdToken');
  await googleSignIn.signOut();
});

test('errorMonitor passes its calls on to Sentry, without the queries of URLs', () => {
  jest.useFakeTimers();
  errorMonitor.initialize({
    dsn: 'https://key@monitor.example/1',
    environment: 'production',
    errorSampleRate: 0.3,
    tracesSampleRate: 0.05,
  });
  errorMonitor.wrap(() => null);
  errorMonitor.registerNavigation({ current: null });
  errorMonitor.setUser({ id: '81', email: '' });
  errorMonitor.setUser(null);
  errorMonitor.captureMessage('HTTP 431', { level: 'error', fingerprint: ['http-431'] });
  errorMonitor.captureException(new Error('No camera'), { tags: { feature: 'plate' } });
  errorMonitor.addBreadcrumb({
    category: 'xhr',
    message: '',
    level: 'info',
    data: { url: 'https://tarvel.example/tickets?token=secret', status_code: 200 },
  });
  errorMonitor.startSpan({ name: 'flow', operation: 'ui.action' }).end('ok');
  errorMonitor.startChildSpan({ name: 'camera', operation: 'ui.modal' })?.end();
  // Restore the timers before the first `expect`: if that fails, the clean-up needs real timers.
  jest.useRealTimers();
  expect(nativeFunction('RNSentry', 'addBreadcrumb')).toHaveBeenCalledWith(
    expect.objectContaining({
      data: { url: 'https://tarvel.example/tickets', status_code: 200 },
    }),
  );
  expect(nativeFunction('RNSentry', 'initNativeSdk')).toHaveBeenCalledWith(
    expect.objectContaining({ environment: 'production', sampleRate: 0.3, sendDefaultPii: false }),
  );
});

describe('permissions', () => {
  const native = (name: string) => nativeFunction('RNPermissions', name);
  const withSystemNames = (statuses: Record<string, string>) =>
    Object.fromEntries(
      Object.entries(statuses).map(([name, status]) => [`android.permission.${name}`, status]),
    );

  test('are checked and requested by their system names', async () => {
    native('check').mockResolvedValue('blocked');
    native('request').mockResolvedValue('granted');
    expect(await permissions.check('notifications')).toBe('blocked');
    expect(await permissions.request('notifications')).toBe('granted');
    native('checkMultiple').mockResolvedValue(withSystemNames({ CAMERA: 'denied' }));
    expect(await permissions.check('camera')).toBe('denied');
    native('requestMultiple').mockResolvedValue(withSystemNames({ RECORD_AUDIO: 'blocked' }));
    expect(await permissions.request('microphone')).toBe('blocked');
    const reading = { READ_EXTERNAL_STORAGE: 'granted' };
    const storage = withSystemNames({ WRITE_EXTERNAL_STORAGE: 'denied', ...reading });
    native('requestMultiple').mockResolvedValue(storage);
    expect(await permissions.request('storage')).toBe('denied');
  });

  test.each([
    ['blocked', 'granted', 'granted'],
    ['granted', 'granted', 'granted'],
    ['denied', 'denied', 'denied'],
    ['blocked', 'blocked', 'blocked'],
  ])(
    'exact location %s, approximate location %s: the status is %s',
    async (exact, rough, status) => {
      const statuses = withSystemNames({
        ACCESS_FINE_LOCATION: exact,
        ACCESS_COARSE_LOCATION: rough,
      });
      native('checkMultiple').mockResolvedValue(statuses);
      native('requestMultiple').mockResolvedValue(statuses);
      expect(await permissions.check('location')).toBe(status);
      expect(await permissions.request('location')).toBe(status);
      expect(native('requestMultiple')).toHaveBeenLastCalledWith(Object.keys(statuses));
    },
  );
});

test('network returns the reading of the device’s connection', async () => {
  expect(await network.fetch()).toHaveProperty('isInternetReachable', true);
  expect(await network.refresh()).toHaveProperty('type', 'cellular');
  network.subscribe(jest.fn())();
});

test('links opens URLs and the app’s settings through the system', async () => {
  await links.getInitialUrl();
  await links.open('tel:1800');
  await links.openAppSettings();
  expect(Linking.openURL).toHaveBeenCalledWith('tel:1800');
  expect(Linking.openSettings).toHaveBeenCalled();
});

test('onOpened ignores Firebase’s reCAPTCHA links', () => {
  const listener = jest.fn();
  const listen = jest.spyOn(Linking, 'addEventListener');
  const stop = links.onOpened(listener);
  const open = (url: string) => listen.mock.lastCall?.[1]({ url });
  open('app-1-100000000000-ios-0123abcd://firebaseauth/link?deep_link_id=https%3A%2F%2Fa.example');
  expect(listener).not.toHaveBeenCalled();
  open('https://tarvel.example/brands/');
  expect(listener).toHaveBeenCalledWith('https://tarvel.example/brands/');
  stop();
});

test('open ignores a URL that Android gives back, but opens one again after a failure or two seconds', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockClear();
  openURL.mockRejectedValueOnce(new Error('No app opens it'));
  const url = 'https://help.tarvel.example/unknown';
  await expect(links.open(url)).rejects.toThrow();
  await links.open(url);
  await links.open(url);
  expect(openURL).toHaveBeenCalledTimes(2);
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5_000);
  await links.open(url);
  expect(openURL).toHaveBeenCalledTimes(3);
  now.mockRestore();
});

test('cookies.clear deletes React Native’s cookies', async () => {
  const clearCookies = jest.fn((done: (cleared: boolean) => void) => done(true));
  NativeModules.Networking.clearCookies = clearCookies;
  await cookies.clear();
  expect(clearCookies).toHaveBeenCalled();
});

test('secureStorage writes, reads and removes a value without an error', async () => {
  await secureStorage.write('token', 'secret');
  await secureStorage.read('token');
  await secureStorage.remove('token');
});

test('deviceInfo describes the app and the device', () => {
  expect(deviceInfo).toMatchObject({ appVersion: 'mock', packageName: 'mock', brand: 'mock' });
});
