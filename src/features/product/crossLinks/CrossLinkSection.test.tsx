/*
 * Renders the section against the test backend and checks when it sends requests and how it copes
 * with failed and empty pages. The tests press page buttons, wait until the store's requests have
 * settled, and then compare the part names on screen or the pages that the backend has logged.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createStore } from '@/store/store';
import { seedIds } from '../../../../backend/seeds/seedIds';
import { backend } from '../../../../test/backend';
import { renderScreen } from '../../../../test/renderScreen';
import { waitForRequests } from '../../../../test/waitForRequests';
import { CrossLinkSection } from './CrossLinkSection';

const LIST = '/cross-link/list';

/**
 * Shared by `show` and `choosePage`, so that the waiting watches the same store that the section
 * is rendered with.
 */
let store = createStore();

const show = (isReached: boolean) =>
  renderScreen(
    () => (
      <CrossLinkSection
        type="isRelated"
        partId={seedIds.parts.withoutOffers}
        count={15}
        minPrice={9_000}
        isReached={isReached}
        onChangePage={() => undefined}
        onLayout={() => undefined}
      />
    ),
    { store },
  );
/**
 * The logged paths need a base to be parsed as a URL. The offset is the page's number, counted
 * from 1, not the index of a part.
 */
const requestedPages = async () =>
  (await backend.requests(LIST)).map(({ path }) =>
    new URL(path, location.origin).searchParams.get('page[offset]'),
  );
const choosePage = async (page: number) => {
  // The press comes before the wait, and `act` lets the updates caused by the response render
  // before a test goes on.
  fireEvent.press(screen.getByRole('button', { name: `Page ${page}` }));
  await act(() => waitForRequests(store));
};

beforeEach(async () => {
  // A new store has an empty query cache. With the old one, a page loaded by an earlier test could
  // be shown without a request.
  store = createStore();
  await backend.forgetRequests();
});

test('no request is sent before the section is reached', async () => {
  show(false);
  // Gives a request that was sent by mistake the time to be logged before the log is compared.
  await act(() => waitForRequests(store));
  expect(await requestedPages()).toEqual([]);
});

test('if a page fails to load, the previous one stays, and another press retries', async () => {
  show(true);
  await screen.findByRole('button', { name: 'Page 1' });
  const names = () => screen.getAllByText(/Filter/).map((text) => text.props.children);
  const first = names();
  // Only one request fails, so the second press on page 2 gets an answer.
  await backend.misbehave({ path: LIST, status: 500, times: 1 });
  await choosePage(2);
  expect(names()).toEqual(first);
  expect(screen.getByRole('button', { name: 'Page 1' })).toBeSelected();

  // The section already holds 2 as its page, though page 1 is still displayed, so this press takes
  // the refetch path. That makes three requests: 1, 2 and 2.
  await choosePage(2);
  expect(names()).not.toEqual(first);
  expect(screen.getByRole('button', { name: 'Page 2' })).toBeSelected();
  expect(await requestedPages()).toEqual(['1', '2', '2']);
});

test('an empty page keeps the page numbers, which lead to the others', async () => {
  show(true);
  await screen.findByRole('button', { name: 'Page 1' });
  // With 4 parts to a page, a size of 6 makes two pages, so there is still a page 1 to return to.
  await backend.misbehave({ path: LIST, body: { items: null, list: { size: 6 } }, times: 1 });
  await choosePage(2);
  expect(screen.queryByText(/Filter/)).toBeNull();
  await choosePage(1);
  expect(screen.getAllByText(/Filter/)).not.toEqual([]);
});
