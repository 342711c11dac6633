import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { MEDIA_URL } from '@/config/constants';
import { settings } from '@/config/settings';
import { standIns } from '@/platform/standIns.web';
import { CustomImage } from './CustomImage';
import { getPictureUrl } from './getPictureUrl';
import { ImageView } from './ImageView';

test.each([
  ['', MEDIA_URL.smallPart, undefined],
  ['https://a.example/b.jpg', undefined, 'https://a.example/b.jpg'],
  ['/b.jpg', MEDIA_URL.smallPart, `${MEDIA_URL.smallPart}/b.jpg`],
  ['/b.jpg', '', `${MEDIA_URL.catalogList}/b.jpg`],
  ['/family/b.jpg', MEDIA_URL.smallPart, `${MEDIA_URL.base}/family/b.jpg`],
])('the picture %p with the prefix %p lies at %p', (image, prefix, url) => {
  expect(getPictureUrl(image, prefix)).toBe(url);
});

test('in production, pictures of categories come from the media host’s cache', () => {
  jest.replaceProperty(settings, 'ENV', 'production');
  expect(getPictureUrl('/family/b.jpg', '')).toBe(`${MEDIA_URL.catalogPart}/family/b.jpg`);
  jest.restoreAllMocks();
});

const load = (width: number, height: number) =>
  fireEvent(screen.getByLabelText('part'), 'load', { nativeEvent: { source: { width, height } } });

test.each([
  [800, 400, { width: 300, height: 150 }],
  [400, 800, { width: 112.5, height: 225 }],
])('a picture of %p by %p shrinks its box to its own shape', (width, height, size) => {
  const style = { width: 300, height: 225 };
  render(<ImageView image="a.jpg" alt="part" ratio={1.33} style={style} />);
  load(width, height);
  expect(screen.getByLabelText('part')).toHaveStyle(size);
});

test('a list row used again for another picture forgets the failure of the last one', () => {
  const onError = jest.fn();
  const { rerender } = render(<ImageView image="broken.jpg" alt="part" onError={onError} />);
  fireEvent(screen.getByLabelText('part'), 'error', { nativeEvent: { error: 'gone' } });
  expect(onError).toHaveBeenCalled();
  const source = () => JSON.stringify(screen.getByLabelText('part').props.source);
  expect(source()).toContain('product_default.png');
  rerender(<ImageView image="good.jpg" alt="part" onError={onError} />);
  expect(source()).toContain('good.jpg');
});

test.each([
  ['ImageView', <ImageView key="a" image="https://a.example/a.jpg" alt="part" />],
  ['CustomImage', <CustomImage key="b" source={{ uri: 'https://a.example/a.jpg' }} alt="part" />],
])('%s loads a failed picture again once the phone is back online', async (_name, picture) => {
  render(picture);
  const source = () => JSON.stringify(screen.getByLabelText('part').props.source);
  await act(async () => standIns.setConnection('offline'));
  const error = { nativeEvent: { error: 'offline' } };
  await act(async () => void fireEvent(screen.getByLabelText('part'), 'error', error));
  expect(source()).toContain('product_default.png');
  await act(async () => standIns.setConnection('online'));
  expect(source()).toContain('a.jpg');
});
