import { CURRENT_CURRENCY, TARVEL_LOGO_SMALL } from '@/config/constants';
import { settings } from '@/config/settings';
import { colors } from './colors';

/** How Razorpay's sheet presents the shop, whatever is paid. */
export const razorpayLook = {
  name: settings.MERCHANT_NAME,
  image: TARVEL_LOGO_SMALL,
  currency: CURRENT_CURRENCY,
  theme: { color: colors.RAZORPAY_THEME },
};
