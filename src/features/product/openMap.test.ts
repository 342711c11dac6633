/*
 * Checks how the address is encoded in the web URL that `openMap` falls back to.
 */
import { recorder } from '@/platform/recorder.web';
import { openMap } from './openMap';

test('special characters in an address are encoded in the map’s URL', async () => {
  openMap('Shop #4 & 5?a=b, Main Road', { latitude: 1, longitude: 2 });
  // The fallback runs in a catch handler, so pending promise callbacks need their turn first.
  await Promise.resolve();
  await Promise.resolve();
  const [, [url] = []] = recorder.calls('links', 'open');
  expect(url).toContain('&query_place_id=Shop+%234+%26+5%3Fa%3Db,+Main+Road&');
});
