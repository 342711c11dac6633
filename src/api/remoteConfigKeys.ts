/** "config_" keys hold configuration texts, "flag_" keys switches, "text_" keys texts to show. */
export const REMOTE_CONFIG_KEYS = {
  CONFIG_POINTS: 'config_points',
  CONFIG_POINTS_EARNED: 'config_points_earned',
  CONFIG_FREE_DELIVERY_PROMO: 'config_free_delivery_promo',
  CONFIG_GEO_LOCATION: 'config_geo_location',
  CONFIG_CAMPAIGN_LINKS: 'config_campaign_links',
  CONFIG_APP_RELEASE: 'config_app_release',
  CONFIG_TARVEL_POINTS_SEARCH: 'config_tarvel_points_search',
  CONFIG_RETURNS: 'config_returns',
  FLAG_GEO_LOCATION: 'flag_geo_location',
  FLAG_DISABLE_REPLACEMENTS: 'flag_disable_replacements',
  FLAG_MVP_PURCHASE_VISIBLE_PN: 'flag_mvp_purchase_visible_PN',
  FLAG_NUMBER_PLATE_SEARCH: 'flag_number_plate_search',
  FLAG_SERVICE_KIT_BUTTON: 'flag_service_kit_button',
  TEXT_TARVEL_POINTS_HINT: 'text_tarvel_points_hint',
  // Reserved: nothing reads these keys yet, or any more.
  CONFIG_NUMBER_PLATES_SUBSCRIPTION: 'config_number_plates_subscription',
  CONFIG_MVP_PURCHASE_VISIBLE_PN: 'config_mvp_purchase_visible_PN',
  FLAG_CUSTOMER_IDENTIFICATION: 'flag_customer_identification',
} as const;
