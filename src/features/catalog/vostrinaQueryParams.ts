import { settings } from '@/config/settings';

const backTo = (path: string) => encodeURIComponent(settings.PRODUCT_SITE_URL + path);

/**
 * Follows "?" in every link to the catalogue of original parts. It tells that site how to lead back
 * to a part, by our id for it or by its number.
 */
export const VOSTRINA_QUERY_PARAMS = [
  `back_url_id=${backTo('/catalog/part-p-{item_id}/')}`,
  `back_url_pn=${backTo('/search/{pn}/')}`,
].join('&');
