import type { Brand } from '@/api/records/parts';

/** A brand as the part of a cart line names it. A few parts have none. */
export const toCartBrand = (brand: Brand | null) => ({
  brandId: brand?.id ?? 0,
  brandName: brand?.name ?? '',
  brandSlug: brand?.slug ?? '',
  brandIsOem: Boolean(brand?.oem),
  brandIsGenuine: Boolean(brand?.genuine),
  brandCustomLabel: brand?.customLabel,
});
