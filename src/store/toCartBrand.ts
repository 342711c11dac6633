import type { Brand } from '@/api/records/parts';

/** The brand fields in the part of a cart line. A few parts have no brand. */
export const toCartBrand = (brand: Brand | null) => ({
  brandId: brand?.id ?? 0,
  brandName: brand?.name ?? '',
  brandSlug: brand?.slug ?? '',
  brandIsOem: Boolean(brand?.oem),
  brandIsGenuine: Boolean(brand?.genuine),
  brandCustomLabel: brand?.customLabel,
});
