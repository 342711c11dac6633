import type { MediaFile } from '@/platform/mediaPicker';
import { checkPicked, nameAttachments } from './attachments';

const MEGABYTE = 1_048_576;

const file = (facts: Partial<MediaFile>): MediaFile => ({
  path: 'file:///cache/picked',
  mime: 'image/jpeg',
  size: 1,
  width: 4,
  height: 3,
  ...facts,
});

test.each([
  ['image/png', 20 * MEGABYTE - 1, true],
  ['image/png', 20 * MEGABYTE, false],
  ['video/mp4', 200 * MEGABYTE - 1, true],
  ['video/mp4', 200 * MEGABYTE, false],
  ['application/pdf', 300 * MEGABYTE, true],
])('a file of type %s with %i bytes is accepted: %p', (mime, size, isAccepted) => {
  const picked = [file({ mime, size })];
  expect(checkPicked(picked, 0)).toEqual({
    accepted: isAccepted ? picked : [],
    isTooMany: false,
    isTooLarge: !isAccepted,
  });
});

test('a file that is too large still counts towards the maximum number', () => {
  const picked = [file({ size: 20 * MEGABYTE }), file({}), file({})];
  expect(checkPicked(picked, 8)).toEqual({
    accepted: [picked[1]],
    isTooMany: true,
    isTooLarge: true,
  });
});

test('each file gets a unique name in the storage', () => {
  const files = [
    file({ filename: 'pad.jpg' }),
    file({ filename: 'pad.jpg' }),
    file({ path: '/dcim/Camera/front view' }),
    file({ path: 'content://media/', mime: 'video/mp4' }),
  ];
  const named = nameAttachments(files, {
    taken: new Set(['pad.jpg', 'pad-2.jpg']),
    ticketKey: 'key',
    from: 3,
  });
  expect(named.map(({ storedName }) => storedName)).toEqual([
    'pad-3.jpg',
    'pad-4.jpg',
    'front view',
    'key_6.mp4',
  ]);
});
