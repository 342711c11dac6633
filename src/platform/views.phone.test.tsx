import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Button, Platform, Text, View } from 'react-native';
import { nativeFunction } from '../../test/nativeModules';
import { dayPicker } from './dayPicker';
import { askForDate, DayPickerDialog } from './DayPickerDialog';
import { imagePicker } from './imagePicker';
import { MapView } from './MapView';
import { Overlay } from './Overlay';
import { WebView, type WebViewHandle } from './WebView';

const REGION = { latitude: 18.5, longitude: 73.8, latitudeDelta: 0.01, longitudeDelta: 0.01 };
const PAGE = 'https://oem.tarvel.example/';

test('a map reports drags, taps and its new region', () => {
  const listeners = { onDrag: jest.fn(), onPress: jest.fn(), onRegionChangeEnd: jest.fn() };
  render(
    <MapView
      region={REGION}
      type="satellite"
      marker={{ at: REGION, icon: <View /> }}
      {...listeners}
    />,
  );
  const map = screen.UNSAFE_getByType('RNMapsMapView' as never);
  expect(map.props).toMatchObject({ region: REGION, mapType: 'satellite' });
  fireEvent(map, 'mapReady');
  expect(screen.UNSAFE_getByType('RNMapsMarker' as never).props).toMatchObject({
    coordinate: { latitude: 18.5, longitude: 73.8 },
  });
  fireEvent(map, 'regionChangeStart', { nativeEvent: { region: REGION, isGesture: false } });
  fireEvent(map, 'regionChangeStart', { nativeEvent: { region: REGION, isGesture: true } });
  fireEvent(map, 'press', { nativeEvent: {} });
  fireEvent(map, 'regionChangeComplete', { nativeEvent: { region: REGION, isGesture: true } });
  expect(listeners.onDrag).toHaveBeenCalledTimes(1);
  expect(listeners.onPress).toHaveBeenCalledTimes(1);
  expect(listeners.onRegionChangeEnd).toHaveBeenCalledWith(REGION, { isGesture: true });
});

describe('a web view', () => {
  const getPage = () => screen.UNSAFE_getByType('RNCWebView' as never);
  const shouldLoad = (url: string, more: object = {}) => {
    const shouldStartLoad = nativeFunction('RNCWebViewModule', 'shouldStartLoadWithLockIdentifier');
    const nativeEvent = { url, loading: false, lockIdentifier: 1, isTopFrame: true, ...more };
    fireEvent(getPage(), 'shouldStartLoadWithRequest', { nativeEvent });
    return shouldStartLoad.mock.lastCall?.[0];
  };

  test('asks before it follows a link', () => {
    const allows = jest.fn((url: string) => !url.includes('/part-'));
    render(<WebView url={PAGE} headers={{ 'Client-App': 'tarvel' }} allows={allows} />);
    expect(getPage().props.newSource).toMatchObject({
      uri: PAGE,
      headers: [{ name: 'Client-App', value: 'tarvel' }],
    });
    expect(shouldLoad(`${PAGE}engine`)).toBe(true);
    expect(shouldLoad(`${PAGE}part-7`)).toBe(false);
    expect(shouldLoad('tel:1800')).toBe(false);
    expect(allows).toHaveBeenCalledTimes(3);
    expect(shouldLoad(`${PAGE}part-8`, { isTopFrame: false })).toBe(true);
    expect(allows).toHaveBeenCalledTimes(3);
  });

  test('reports its page, and can be controlled', () => {
    const ref = createRef<WebViewHandle>();
    const listeners = { onLoadStart: jest.fn(), onLoadEnd: jest.fn(), onArrival: jest.fn() };
    render(<WebView ref={ref} url={PAGE} {...listeners} />);
    const nativeEvent = { url: PAGE, loading: true, canGoBack: true };
    fireEvent(getPage(), 'loadingStart', { nativeEvent });
    fireEvent(getPage(), 'loadingFinish', { nativeEvent });
    for (const listener of Object.values(listeners)) {
      expect(listener.mock.calls).toEqual([[{ url: PAGE, canGoBack: true }]]);
    }
    act(() => {
      ref.current?.goBack();
      ref.current?.stop();
      ref.current?.runScript('scroll(0, 0)');
    });
  });

  test('offers a retry when a page can’t be reached, and doesn’t log the URL', () => {
    const logged = jest.spyOn(console, 'warn');
    render(
      <WebView
        url={`${PAGE}?token=secret`}
        renderFailure={(retry) => <Button title="TRY AGAIN" onPress={retry} />}
      />,
    );
    const nativeEvent = { url: `${PAGE}?token=secret`, code: -2, description: 'No connection' };
    const event = { nativeEvent, persist: jest.fn(), isDefaultPrevented: () => false };
    fireEvent(getPage(), 'loadingError', event);
    fireEvent.press(screen.getByText('TRY AGAIN'));
    expect(screen.queryByText('TRY AGAIN')).toBeNull();
    expect(logged).not.toHaveBeenCalled();
  });

  test('loads its page again after the system has ended the page’s process', () => {
    render(<WebView url={PAGE} loadingIndicator={<Text>Loading</Text>} />);
    const load = () => {
      expect(screen.getByText('Loading')).toBeVisible();
      fireEvent(getPage(), 'loadingStart', { nativeEvent: { url: PAGE } });
      fireEvent(getPage(), 'loadingFinish', { nativeEvent: { url: PAGE } });
      expect(screen.queryByText('Loading')).toBeNull();
    };
    load();
    const deadView = getPage();
    fireEvent(deadView, 'renderProcessGone', { nativeEvent: { didCrash: false } });
    expect(getPage() === deadView).toBe(false);
    load();
    fireEvent(getPage(), 'contentProcessDidTerminate', { nativeEvent: { url: '' } });
    load();
  });
});

test('Android’s calendar resolves to the chosen day, or to null when it is closed', async () => {
  const open = nativeFunction('RNCDatePicker', 'open');
  const timestamp = new Date('2026-03-05T23:30:00').getTime();
  open.mockResolvedValueOnce({ action: 'dateSetAction', timestamp, utcOffset: 0 });
  expect(await dayPicker.pick({ earliest: '1970-01-01', latest: '2026-03-05' })).toBe('2026-03-05');
  open.mockResolvedValueOnce({ action: 'dismissedAction' });
  expect(await dayPicker.pick({})).toBeNull();
});

test('on iOS, the calendar’s OK button resolves to its date and closes the dialog', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  render(<DayPickerDialog />);
  const value = new Date('2026-03-05T12:00:00');
  let answer: Promise<Date | null> | undefined;
  act(() => {
    answer = askForDate({ value });
  });
  fireEvent.press(screen.getByText('OK'));
  expect(await answer).toBe(value);
  expect(screen.queryByText('OK')).toBeNull();
});

test('on iOS, an overlay gives way to the gallery, which opens beneath it', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  let closeGallery = () => {};
  const gallery = new Promise<void>((resolve) => (closeGallery = resolve));
  nativeFunction('RNCImageCropPicker', 'openPicker').mockReturnValueOnce(gallery);
  render(
    <Overlay>
      <Text>Upload a photo</Text>
    </Overlay>,
  );
  await act(async () => void imagePicker.pick({ mediaType: 'photo' }));
  expect(screen.queryByText('Upload a photo')).toBeNull();
  closeGallery();
  expect(await screen.findByText('Upload a photo')).toBeVisible();
});
