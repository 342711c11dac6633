import { fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { renderScreen } from '../../../test/renderScreen';

test('on iOS, the help desk offers a retry if its first page can’t be reached', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const { SupportBrowser } = await import('./SupportBrowser');
  const url = 'https://help.tarvel.example/my/tickets';
  renderScreen(SupportBrowser, { name: 'SupportBrowser', params: { url } });
  const nativeEvent = { url: '', canGoBack: false, code: -1009, description: 'Offline' };
  const event = { nativeEvent, persist: jest.fn(), isDefaultPrevented: () => false };
  fireEvent(screen.UNSAFE_getByType('RNCWebView' as never), 'loadingError', event);
  expect(screen.getByText('TRY AGAIN')).toBeVisible();
});
