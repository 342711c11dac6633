/*
 * Runs the countdown on fake timers with a second `Catalog` screen pushed over the first, and
 * counts the opened links through the recorder.
 */
import { act, screen } from '@testing-library/react-native';
import { push } from '@/api/navigationService';
import { recorder } from '@/platform/recorder.web';
import { renderScreen } from '../../../test/renderScreen';
import { CategoryRedirectModal } from './CategoryRedirectModal';

const redirect = { url: 'https://partner.example/cameras', name: 'Camera Partner' };
const Page = () => <CategoryRedirectModal redirect={redirect} />;
const pass = (seconds: number) => act(() => jest.advanceTimersByTime(1000 * seconds));
const opened = () => recorder.calls('links', 'open');

beforeEach(() => {
  jest.useFakeTimers();
  recorder.clear();
});
afterEach(() => jest.useRealTimers());

test('the focused page opens the partner’s site after seven seconds, and only once', () => {
  renderScreen(Page, { name: 'Catalog' });
  act(() => push('Catalog'));
  expect(screen.getByText(/Camera Partner/)).toBeOnTheScreen();
  // The steps are single seconds because each timeout is set by an effect after the previous count
  // has rendered. Six of them bring the count from 6 to 0.
  for (let second = 0; second < 6; second++) pass(1);
  expect(screen.getByText('Please wait 0s ...')).toBeOnTheScreen();
  expect(opened()).toEqual([]);
  pass(1);
  expect(opened()).toEqual([[redirect.url]]);
  // Ten seconds are enough for another full countdown of seven.
  for (let second = 0; second < 10; second++) pass(1);
  expect(opened()).toHaveLength(1);
});
