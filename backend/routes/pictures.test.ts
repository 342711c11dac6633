/*
 * Checks that the picture paths in API replies lead to real pictures. The first test gathers paths
 * from categories, brands, parts, one gallery and car models, then loads them one after another
 * through `media`. The images of parts and models lack the cache folder, so the test puts it in
 * front of them.
 */
import type { PartInfo, PartListReply } from '../../src/api/records/parts';
import type { ModificationReply } from '../../src/api/records/vehicles';
import { getJson } from '../../test/getJson';
import { seedIds } from '../seeds/seedIds';

interface Pictured {
  image_svg?: string;
  main_image?: string;
}

const media = (path: string) => fetch(`${location.origin}/pictures/media${path}`);

test('every picture that the records name can be loaded', async () => {
  const categories = await getJson<{ items: Pictured[] }>('/catalog/category/list');
  const brands = await getJson<{ items: Pictured[] }>('/catalog/brand/list');
  const parts = await getJson<PartListReply>('/catalog/part/list', {
    'filter[carMaker]': seedIds.carMakers.popular,
    'page[limit]': 500,
  });
  const part = await getJson<PartInfo>(`/catalog/part/${seedIds.parts.ordinary}`);
  const cars = await getJson<{ items: ModificationReply[] }>('/catalog/vehicle/modification-list');
  const paths = [
    ...categories.items.map(({ image_svg }) => image_svg),
    ...brands.items.map(({ main_image }) => main_image),
    ...parts.items.map(({ image }) => `/cache/catalog_list${image}`),
    ...(part.image_gallery ?? []),
    ...cars.items.map(({ parent }) => `/cache/vehicle_model${parent.model.image}`),
    '/cache/catalog_list/placeholder/product_default.jpg',
  ];
  // The set loads a path that several records share only once.
  for (const path of new Set(paths)) {
    const picture = await media(path ?? '');
    // Comparing the path along with the status makes a failure name the picture.
    expect([path, picture.status]).toEqual([path, 200]);
    expect(picture.headers.get('Content-Type')).toBe('image/svg+xml');
    // `[^]` also matches line breaks, which a dot would not.
    expect(await picture.text()).toMatch(/^<svg [^]*<\/svg>$/);
  }
});

test('an unknown picture is not found', async () => {
  expect((await media('/part/unicorn-1.svg')).status).toBe(404);
});
