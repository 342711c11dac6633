/*
 * Shows a share icon while `getSharedPage` finds something for the route. A press runs a thunk
 * that either starts the flow for a masked part number or shares the link.
 */
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { isMasked } from '@/api/product/isMasked';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { handlePartNumberPress } from '@/features/account/handlePartNumberPress';
import { remoteConfig } from '@/platform/remoteConfig';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getSharedPage } from './getSharedPage';
import { ShareIcon, shareLink } from './ShareIcon';

interface Props {
  size: number;
  routeName: string;
}

const sharePage =
  (routeName: string): AppThunk =>
  (dispatch, getState) => {
    // Other routes get undefined, so a part that is still in the store has no say when a list or a
    // category is shared.
    const number = routeName === 'Product' ? getState().product.partInfo?.number : undefined;
    const isForSale = remoteConfig.getBoolean(REMOTE_CONFIG_KEYS.FLAG_MVP_PURCHASE_VISIBLE_PN);
    if (isForSale && isMasked(number)) {
      dispatch(handlePartNumberPress());
      return;
    }
    // Worked out again from the state at the time of the press, which may have changed since the
    // icon was drawn.
    const page = getSharedPage(routeName, getState());
    if (!page) return;
    CrashlyticsService.log('Header: press Share');
    shareLink(page.title, page.url);
  };

/**
 * Shares the website's URL of the current part, category or list of parts. If the part's number is
 * masked, the customer has to pay for it first.
 */
export function PageShareIcon({ size, routeName }: Props) {
  const dispatch = useAppDispatch();
  // Selects a boolean because `getSharedPage` builds a new object on each call, which would look
  // like a change after every store update.
  const canShare = useAppSelector((state) => Boolean(getSharedPage(routeName, state)));
  return canShare && <ShareIcon size={size} onPress={() => dispatch(sharePage(routeName))} />;
}
