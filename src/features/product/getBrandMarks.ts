import type { Brand } from '@/api/records/parts';

/** The props of `ProductLabelsOem` that depend on the brand. */
export const getBrandMarks = (brand?: Brand | null) => ({
  oem: Boolean(brand?.oem && brand.genuine),
  brandImage: brand?.image_for_catalog,
  brandLabel: brand?.customLabel,
});
