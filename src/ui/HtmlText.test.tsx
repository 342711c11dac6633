import { render, screen, userEvent } from '@testing-library/react-native';
import { WEBSITE_HOST } from '@/config/constants';
import { HtmlText } from './HtmlText';
import { LinkOpenerContext } from './LinkOpenerContext';

// The first load may take longer than a test waits for a text.
beforeAll(() => import('./HtmlContent'));

test('a relative link is opened by the app, with the website as its host', async () => {
  const openLink = jest.fn();
  render(
    <LinkOpenerContext value={openLink}>
      <HtmlText html='<b>Sold &amp; sent</b> by us. <a href="/returns?part=7">Returns</a>' />
    </LinkOpenerContext>,
  );
  await userEvent.press(await screen.findByRole('link', { name: 'Returns' }));
  expect(openLink).toHaveBeenCalledWith(`${WEBSITE_HOST}/returns?part=7`);
  expect(screen.getByText('Sold & sent')).toBeOnTheScreen();
});

test('a text without markup is rendered at once', () => {
  render(<HtmlText html="This PIN is unknown" />);
  expect(screen.getByText('This PIN is unknown')).toBeOnTheScreen();
});
