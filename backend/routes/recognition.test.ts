/*
 * Posts files with telling names to both recognition services and checks the replies. The photo's
 * content is the same text each time, so the name alone makes the difference between the cases.
 */
import { seedIds } from '../seeds/seedIds';

async function send(service: 'recognize' | 'predict', name: string) {
  const form = new FormData();
  form.append('file', new File(['photo'], name, { type: 'image/jpeg' }));
  const response = await fetch(`${location.origin}/recognition/${service}`, {
    method: 'POST',
    body: form,
  });
  return { status: response.status, body: (await response.json()) as unknown };
}

// "photo.jpg" holds no plate and falls back to the known car's. The others take the plate from the
// name, lower the confidence or empty the result.
test.each([
  ['photo.jpg', { numberplate: seedIds.plates.knownCar, is_valid_format: true }],
  ['plate-MH12AB1234.jpg', { numberplate: 'MH12AB1234' }],
  ['unsure.jpg', { is_valid_format: false }],
  ['nothing.jpg', { numberplate: '' }],
])('a plate is read from %s', async (name, plate) => {
  expect(await send('recognize', name)).toMatchObject({ status: 200, body: plate });
});

test.each([
  ['oil-filter.jpg', { result: 'Oil Filter' }],
  ['photo.jpg', { result: 'Brake Pads' }],
  ['nothing.jpg', { result: '', scoring: [] }],
])('a category is read from %s', async (name, prediction) => {
  // `toMatchObject` ignores further fields, so the confidence isn't checked here.
  expect(await send('predict', name)).toMatchObject({ status: 200, body: prediction });
});

test('a photo that can’t be processed gives status 500', async () => {
  expect((await send('predict', 'failing.jpg')).status).toBe(500);
});
