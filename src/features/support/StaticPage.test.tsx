import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { navigate, navigationRef } from '@/api/navigationService';
import { CONNECTIONS } from '@/platform/standIns.web';
import { setConnectionInfo } from '@/store/deviceActions';
import { createStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { StaticPage } from './StaticPage';

let store = createStore();
const getRoute = () => navigationRef.getCurrentRoute();

beforeEach(async () => {
  store = createStore();
});

async function open(pageSlug: string) {
  renderScreen(StaticPage, { store, name: 'Static', startAt: 'Home' });
  await waitFor(() => expect(getRoute()?.name).toBe('Home'));
  act(() => navigate('Static', { pageSlug }));
}

test('a link closes the page and opens its target', async () => {
  store.dispatch(setConnectionInfo(CONNECTIONS.online));
  await open('terms-of-use');
  await userEvent.press(await screen.findByText('our people'));
  await waitFor(() => expect(getRoute()?.name).toBe('Contacts'));
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual([
    'Home',
    'Contacts',
  ]);
});

test('in the policy, `figure` tags become `div` tags, but the word “figure” stays', async () => {
  await open('anti_corruption_policy');
  expect(await screen.findByText(/whatever the figure\.$/)).toBeVisible();
  expect(screen.queryByTestId('figure')).toBeNull();
  expect(screen.getByText('A calendar')).toBeVisible();
});

test('two blocks of half the width share a row, and the text around them keeps its spaces', async () => {
  const halves = ['Left', 'Right'].map((text) => `<div class="bee-block-2">${text}</div>`);
  const content = `<p>Above</p> ${halves.join('\n')} <b>Call</b> <a href="/">us</a> now`;
  await backend.misbehave({ path: '/cms/page/', body: { content } });
  await open('about');
  await screen.findByText('Above');
  const [row] = screen
    .getAllByTestId('div')
    .filter(({ props }) => StyleSheet.flatten(props.style).flexDirection === 'row');
  expect(row).toHaveTextContent('LeftRight');
  expect(screen.getByText('Call us now')).toBeVisible();
});

test.each([
  ['about', 'There is no such page'],
  ['seller_terms', undefined],
])('if the page %s is missing, the screen closes, with the toast %j', async (slug, message) => {
  const body = { detail: 'There is no such page' };
  await backend.misbehave({ path: '/cms/page/', status: 404, body });
  await open(slug);
  await waitFor(() => expect(getRoute()?.name).toBe('Home'));
  expect(store.getState().alert.timeoutAlertParams?.message).toBe(message);

  // The next visit requests the page again.
  await backend.behave();
  act(() => navigate('Static', { pageSlug: slug }));
  expect(await screen.findByTestId('h1')).toBeVisible();
});
