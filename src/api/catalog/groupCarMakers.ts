import type { CarMaker, CarMakerReply } from '../records/vehicles';
import { byName } from './byName';

/** The rows of the maker pickers, and the makers that have a page to look up a VIN. */
export function groupCarMakers(items?: CarMakerReply[] | null) {
  const makers = [...(items ?? [])].sort(byName);
  return {
    carMakers: makers.length > 0 ? toRows(makers) : [],
    carMakers_vin: makers
      .filter(({ vin_url }) => vin_url)
      .map(({ id, name, is_featured, vin_url, slug }) => ({ id, name, is_featured, vin_url, slug }))
      .sort((a, b) => Number(b.is_featured) - Number(a.is_featured)),
  };
}

/** The popular makers come first, and again among all. A heading has a negative id. */
function toRows(makers: CarMakerReply[]): CarMaker[] {
  const popular = makers
    .filter(({ is_featured }) => is_featured)
    .map(({ id, name, is_featured, slug }) => ({ id, name, isFeatured: is_featured, slug }));
  const all = makers.map(({ id, name, slug }) => ({ id, name, slug }));
  const heading = 'Carmakers in alphabetical order';
  if (popular.length === 0) return [{ id: -1, name: heading }, ...all];
  return [{ id: -1, name: 'Popular carmakers' }, ...popular, { id: -2, name: heading }, ...all];
}
