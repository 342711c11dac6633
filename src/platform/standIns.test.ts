import { backend } from '../../test/backend';
import { askInDialog } from './askInDialog.web';
import { cleverTap } from './cleverTap';
import { googleSignIn } from './googleSignIn';
import { links } from './links';
import { messaging } from './messaging';
import { network, type ConnectionInfo } from './network';
import { permissions } from './permissions';
import { remoteConfig } from './remoteConfig';
import { standIns } from './standIns.web';

jest.mock('./askInDialog.web', () => ({ askInDialog: jest.fn() }));

test('the connection is reported soon after subscribing, and at each change', async () => {
  const seen: ConnectionInfo['isInternetReachable'][] = [];
  const unsubscribe = network.subscribe((info) => seen.push(info.isInternetReachable));
  expect(seen).toEqual([]);
  await network.fetch();
  standIns.setConnection('offline');
  standIns.setConnection('unknown');
  standIns.setConnection('online');
  unsubscribe();
  standIns.setConnection('offline');
  expect(seen).toEqual([true, false, true]);
});

describe('links', () => {
  afterEach(() => {
    location.search = '';
  });

  test('the page’s own URL isn’t a deep link', async () => {
    location.search = '?utm_source=news';
    expect(await links.getInitialUrl()).toBeNull();
  });

  test('the page’s URL can contain a deep link', async () => {
    location.search = `?link=${encodeURIComponent('https://tarvel.example/?p=12')}`;
    expect(await links.getInitialUrl()).toBe('https://tarvel.example/?p=12');
  });

  test('a link that only another app could open rejects', async () => {
    await expect(links.open('market://details?id=com.tarvel.shop')).rejects.toThrow();
    await links.open('tel:1800');
    expect(standIns.recorder.calls('links', 'open')).toHaveLength(2);
  });
});

test('a listener gets opened push notifications until it is removed', () => {
  const listener = jest.fn();
  const unsubscribe = messaging.onNotificationOpened(listener);
  standIns.openPushMessage({ data: { url: 'https://tarvel.example/' } });
  unsubscribe();
  standIns.openPushMessage({});
  expect(listener).toHaveBeenCalledTimes(1);
});

describe('permissions', () => {
  test('have the status that a test has set, without a dialog', async () => {
    standIns.setPermission('camera', 'blocked');
    expect(await permissions.request('camera')).toBe('blocked');
  });

  test('are requested in one dialog if no test has set them', async () => {
    jest.mocked(askInDialog).mockResolvedValueOnce('Allow');
    expect(await permissions.check('microphone')).toBe('denied');
    const requests = [permissions.request('microphone'), permissions.request('microphone')];
    expect(await Promise.all(requests)).toEqual(['granted', 'granted']);
    expect(await permissions.request('microphone')).toBe('granted');
    expect(askInDialog).toHaveBeenCalledTimes(1);
  });

  test('are blocked after a refusal', async () => {
    jest.mocked(askInDialog).mockResolvedValueOnce('Deny');
    expect(await permissions.request('storage')).toBe('denied');
    expect(await permissions.request('storage')).toBe('blocked');
    expect(await permissions.check('storage')).toBe('denied');
  });
});

test('Google sign-in resolves to a token, and rejects if its dialog is closed', async () => {
  const person = { id: '7', email: 'asha@example.com', name: 'Asha' };
  standIns.setPerson('google', person);
  expect(await googleSignIn.signIn()).toBe(JSON.stringify(person));
  standIns.setPerson('google', null);
  await expect(googleSignIn.signIn()).rejects.toHaveProperty(
    'code',
    googleSignIn.errorCodes.cancelled,
  );
});

describe('remote configuration', () => {
  afterEach(() => remoteConfig.setMinimumFetchInterval(0));

  test('has its values after a fetch', async () => {
    expect(remoteConfig.getBoolean('flag_number_plate_search')).toBe(false);
    await backend.setRemoteConfig({ flag_debug_mode: 2, config_points: { hint: 'Earn' } });
    await remoteConfig.fetchAndActivate();
    expect(remoteConfig.getBoolean('flag_number_plate_search')).toBe(true);
    expect(remoteConfig.getNumber('flag_debug_mode')).toBe(2);
    expect(remoteConfig.getString('config_points')).toBe('{"hint":"Earn"}');
  });

  test('keeps its values when a fetch fails', async () => {
    await backend.misbehave({ path: '/remote-config', status: 503, times: 1 });
    await expect(remoteConfig.fetchAndActivate()).rejects.toThrow();
    expect(remoteConfig.getBoolean('flag_number_plate_search')).toBe(true);
  });

  test('is fetched at most once in the minimum interval', async () => {
    await remoteConfig.fetchAndActivate();
    await backend.setRemoteConfig({ flag_number_plate_search: null });
    remoteConfig.setMinimumFetchInterval(60_000);
    await remoteConfig.fetchAndActivate();
    expect(remoteConfig.getBoolean('flag_number_plate_search')).toBe(true);
    remoteConfig.setMinimumFetchInterval(0);
    await remoteConfig.fetchAndActivate();
    expect(remoteConfig.getBoolean('flag_number_plate_search')).toBe(false);
  });
});

test('the inbox counts unread messages until all are marked read', async () => {
  expect(await cleverTap.getUnreadInboxMessageCount()).toBeGreaterThan(0);
  await cleverTap.markAllInboxMessagesRead();
  expect(await cleverTap.getUnreadInboxMessageCount()).toBe(0);
  expect(await cleverTap.getInboxMessages()).not.toHaveLength(0);
});
