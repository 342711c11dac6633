import type { Category } from '../seeds/categories';

/** A category as the lists of categories and the facets hold it. */
export const toCategoryRecord = ({ id, name, slug, sort, parent, trail, drawing }: Category) => ({
  id,
  name,
  slug,
  sort,
  parent_id: parent?.id ?? null,
  path: trail.map((category) => category.id).join('.'),
  image: `/category/${drawing}.svg`,
  image_svg: `/category/${drawing}.svg`,
});
