import { settings } from '@/config/settings';

/** The storage key of the returns that are prepared on this device. */
export const STORE_NAME_PREPARED_RETURNS = 'prepared-returns';

/** The codes of the return reasons that require photos, and allow a video of the unpacking. */
export const RETURN_PHOTO_REASONS_CODE: readonly string[] = [
  'products_and_shipping_box_are_damaged',
  'part_name_or_part_number_was_wrong',
  'item_defective_or_does_not_work',
];

/** The cloud storage bucket of the photos. */
export const CUSTOMER_RETURNS_BUCKET_NAME = settings.RETURN_PHOTOS_BUCKET;
