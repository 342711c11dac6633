import { render, screen } from '@testing-library/react-native';
import { Text as MockText } from 'react-native';
import { HtmlContent } from './HtmlContent';

jest.mock('@/platform/WebView', () => ({
  WebView: ({ url }: { url: string }) => <MockText>{`Page ${url}`}</MockText>,
}));

test('iframes show only http and https pages, and nothing without hasFrames', async () => {
  const addresses = [
    'javascript:alert(1)',
    'data:text/html,<script>alert(1)</script>',
    '',
    'https://video.example/1',
    '//video.example/2',
  ];
  const html = addresses.map((src) => `<iframe src="${src}"></iframe>`).join('');
  const { rerender } = render(<HtmlContent hasFrames html={html} />);
  const pages = await screen.findAllByText(/^Page/);
  expect(pages.map(({ props }) => props.children)).toEqual([
    'Page https://video.example/1',
    expect.stringMatching(/^Page https?:\/\/video\.example\/2$/),
  ]);

  // As for a part's description, which a seller writes.
  rerender(<HtmlContent html={html} />);
  expect(screen.queryByText(/^Page/)).toBeNull();
});
