import { fireEvent, screen } from '@testing-library/react-native';
import { nativeFunction } from '../../../test/nativeModules';
import { renderScreen } from '../../../test/renderScreen';
import { Browser } from './Browser';

const FIRST = 'https://oem.tarvel.example/maruti_suzuki/';
const SECOND = `${FIRST}swift/`;

const getPage = () => screen.UNSAFE_getByType('RNCWebView' as never);

/** Asks the app as iOS does before each navigation, and returns the answer. */
function mayLoad(url: string, navigationType: string) {
  const nativeEvent = { url, navigationType, lockIdentifier: 1, isTopFrame: true };
  fireEvent(getPage(), 'shouldStartLoadWithRequest', { nativeEvent });
  const answer = nativeFunction('RNCWebViewModule', 'shouldStartLoadWithLockIdentifier');
  return answer.mock.lastCall?.[0];
}

test('on iOS, the OEM catalogue opens links by itself, but lets the web view go back', () => {
  renderScreen(Browser, { name: 'Browser', params: { url: FIRST } });
  expect(mayLoad(SECOND, 'click')).toBe(false);
  expect(getPage().props.newSource.uri).toBe(SECOND);
  expect(mayLoad(FIRST, 'backforward')).toBe(true);
  // Opened again, the first page would become the newest one, and the way back would never end.
  expect(getPage().props.newSource.uri).toBe(SECOND);
});
