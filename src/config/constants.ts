import { settings } from './settings';

/** The name under which the root component is registered, and which the native projects start. */
export const APP_NAME = 'tarvel';

export const WEBSITE_HOST = settings.WEBSITE_URL;
export const MP_HOST = `${settings.API_URL}/v1/customer/api`;
export const LOOKWELL_HOST = settings.LOOKWELL_URL;

/**
 * The base URL of each kind of picture, to which the path from the backend is appended unchanged.
 * `placeholder` is a complete URL.
 */
export const MEDIA_URL = {
  root: settings.MEDIA_URL,
  base: `${settings.MEDIA_URL}/media`,
  storage: `${settings.MEDIA_URL}/storage`,
  bigBrand: `${settings.MEDIA_URL}/media/cache/big_brand`,
  article: `${settings.MEDIA_URL}/media/cache/articles_image`,
  partZoom: `${settings.MEDIA_URL}/media/cache/part_zoom_horizontal`,
  galleryPart: `${settings.MEDIA_URL}/media/cache/gallery_part`,
  catalogPart: `${settings.MEDIA_URL}/media/cache/catalog_part`,
  smallPart: `${settings.MEDIA_URL}/media/cache/small_part`,
  catalogList: `${settings.MEDIA_URL}/media/cache/catalog_list`,
  catalogGrid: `${settings.MEDIA_URL}/media/cache/catalog_image`,
  vehicleModel: `${settings.MEDIA_URL}/media/cache/vehicle_model`,
  placeholder: `${settings.MEDIA_URL}/media/cache/catalog_list/placeholder/product_default.jpg`,
  // Reserved: nothing uses these paths yet, or any more.
  cache: `${settings.MEDIA_URL}/media/cache`,
  catalogImage: `${settings.MEDIA_URL}/media/cache/catalog_image`,
  sliderImage: `${settings.MEDIA_URL}/media/cache/slider_image`,
  sliderImageSmall: `${settings.MEDIA_URL}/media/cache/slider_image_small`,
  kiosk: `${settings.MEDIA_URL}/images/kiosk`,
} as const;

/** A part's page is this, then "-", its slug, "-", its id and "/". */
export const PRODUCT_URL_PREFIX = `${settings.PRODUCT_SITE_URL}/catalog/part`;
export const VOS_URL = settings.OEM_CATALOGUE_URL;
export const SUPPORT_PHONE_URL = `tel:${settings.SUPPORT_PHONE}`;
export const SUPPORT_CHAT_URL = `${settings.CHAT_URL}/${settings.SUPPORT_PHONE.replace(/\D/g, '')}`;
export const CURRENT_CURRENCY = 'INR';
export const TARVEL_LOGO_SMALL = `${settings.PRODUCT_SITE_URL}/assets/images/logo-md.png`;
export const DEFAULT_SORTED_BY = { id: 'new', name: 'Best match' } as const;

export const ENABLE_CLEVERTAP_APP_INBOX = true;
export const ENABLE_CATEGORY_DETECTOR_DEBUG = settings.CATEGORY_DETECTOR_DEBUG === 'true';
export const ENABLE_NUMBER_PLATE_DETECTOR_DEBUG = settings.NUMBER_PLATE_DETECTOR_DEBUG === 'true';

// Reserved names: nothing uses these constants yet, or any more.
export const MP_HOST_V2 = `${settings.API_URL}/v2/customer/api`;
export const DOCUMENTS_HOST = settings.DOCUMENTS_URL;
export const METRIC_HOST = settings.METRIC_URL;
export const ENABLE_CLEVERTAP_DEV = true;
