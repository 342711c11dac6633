import { colors } from '@/ui/colors';
import { TooltipView } from '@/ui/TooltipView';

/** Explains the list that the app itself keeps for the customer. */
export const SystemListInfo = () => (
  <TooltipView
    color={colors.MAIN_ACTION}
    message="All products that were once added to your cart and then became unavailable will be automatically saved to this wishlist for your convenience"
  />
);
