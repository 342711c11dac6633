import { CleverTapService } from '@/analytics/CleverTapService';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { remoteConfig } from '@/platform/remoteConfig';
import type { AppThunk } from '@/store/AppThunk';
import { showRechargeModal, showSignInModal } from '@/store/searchPointsSlice';
import { selectAccessToken } from '@/store/selectors';
import { setIsPressedPartNumber } from '@/store/sessionStorageSlice';
import { afterCreditDelay } from './points/afterCreditDelay';

/**
 * Handles a press on a masked part number: a guest is asked to sign in, a customer is offered points to pay
 * for the number. `onReload` is called after the payment, to load the full number.
 */
export const handlePartNumberPress =
  (onReload?: () => void): AppThunk =>
  (dispatch, getState) => {
    if (!selectAccessToken(getState())) {
      dispatch(showSignInModal('You should be signed in to see this part number'));
      return;
    }
    const onPaid = () => {
      dispatch(setIsPressedPartNumber(null));
      onReload?.();
    };
    dispatch(
      showRechargeModal({
        description: remoteConfig.getString(REMOTE_CONFIG_KEYS.TEXT_TARVEL_POINTS_HINT),
        onPurchase: CleverTapService.subscribeVisiblePN,
        onSuccess: () => afterCreditDelay(onPaid),
      }),
    );
  };
