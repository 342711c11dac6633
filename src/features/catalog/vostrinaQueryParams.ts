import { settings } from '@/config/settings';

const backTo = (path: string) => encodeURIComponent(settings.PRODUCT_SITE_URL + path);

/**
 * The query string of every link to the OEM catalogue. It gives that site the URLs of our parts, by their
 * id and by their number, for its links back to the shop.
 */
export const VOSTRINA_QUERY_PARAMS = [
  `back_url_id=${backTo('/catalog/part-p-{item_id}/')}`,
  `back_url_pn=${backTo('/search/{pn}/')}`,
].join('&');
