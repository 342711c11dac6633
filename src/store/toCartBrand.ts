import type { Brand } from '@/api/records/parts';

/** A brand as the part of a cart line names it. */
export const toCartBrand = (brand: Brand) => ({
  brandId: brand.id,
  brandName: brand.name,
  brandSlug: brand.slug,
  brandIsOem: brand.oem,
  brandIsGenuine: brand.genuine,
  brandCustomLabel: brand.customLabel,
});
