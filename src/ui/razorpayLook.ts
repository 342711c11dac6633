import { CURRENT_CURRENCY, TARVEL_LOGO_SMALL } from '@/app/constants';
import { settings } from '@/app/settings';
import { colors } from './colors';

/** How Razorpay's sheet presents the shop, whatever is paid. */
export const razorpayLook = {
  name: settings.MERCHANT_NAME,
  image: TARVEL_LOGO_SMALL,
  currency: CURRENT_CURRENCY,
  theme: { color: colors.RAZORPAY_THEME },
};
