import { settings } from '@/config/settings';

/** Where the device keeps the returns that the customers prepare on it. */
export const STORE_NAME_PREPARED_RETURNS = 'prepared-returns';

/** For these reasons photos are asked for, and a video of the unpacking. */
export const RETURN_PHOTO_REASONS_CODE: readonly string[] = [
  'products_and_shipping_box_are_damaged',
  'part_name_or_part_number_was_wrong',
  'item_defective_or_does_not_work',
];

/** The cloud storage bucket of the photos. */
export const CUSTOMER_RETURNS_BUCKET_NAME = settings.RETURN_PHOTOS_BUCKET;
