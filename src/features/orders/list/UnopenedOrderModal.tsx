/*
 * Waits for an order error in the orders state and presents it once the screen has focus. An error
 * with an email opens the sheet, while any other becomes a plain alert. Either way the error is
 * cleared in the end, at once after an alert or when the sheet closes, so that it isn't shown
 * again on the next focus.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { CleverTapService } from '@/analytics/CleverTapService';
import { OPEN_ORDER_NOT_EXIST } from '@/analytics/events';
import { FirebaseService } from '@/analytics/FirebaseService';
import { push } from '@/api/navigationService';
import type { OrderInfoFailure } from '@/api/records/orders';
import { Messages } from '@/config/Messages';
import { logout } from '@/features/account/logout';
import { showAlert } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { resetOrderInfoError } from '@/store/ordersActions';
import { selectOrdersState } from '@/store/ordersReducer';
import { afterSheet } from '@/ui/afterSheet';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { Text } from '@/ui/Text';

/**
 * The timeout is checked first, by name. A missing or non-numeric status becomes NaN, fails the
 * comparison with 500 and so ends in the last message, as a 404 does.
 */
function getReason({ name, status, detail }: OrderInfoFailure): string {
  if (name === 'AbortError') return Messages.timeOut;
  // After a server error the order may exist: don't say that it doesn't.
  if (Number(status) >= 500) return detail || Messages.requestError;
  return Messages.order.orderNotExist;
}

/** Shows why an order couldn't be opened. If it belongs to another account, offers to sign in to that one. */
export function UnopenedOrderModal() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { orderInfoError } = useAppSelector(selectOrdersState);
  const sheet = useRef<ConfirmModalHandle>(null);

  const clearError = () => void dispatch(resetOrderInfoError());
  const signInAgain = () => {
    sheet.current?.close();
    const leaveAccount = () => {
      void dispatch(logout());
      push('Authorization', { orderNotExist: true });
    };
    afterSheet(leaveAccount, () => true);
  };
  const showFailure = useEffectEvent((failure: OrderInfoFailure) => {
    if (failure.email) {
      void FirebaseService.logEvent(OPEN_ORDER_NOT_EXIST);
      CleverTapService.recordEvent('Order error', { ...failure });
      // The error stays in the state while the sheet is open, because the sheet's text reads the
      // order number and email from it.
      sheet.current?.open(signInAgain);
    } else {
      dispatch(showAlert({ alertHeader: 'Error', alertMessage: getReason(failure) }));
      clearError();
    }
  });
  // An error that arrives while another screen has focus waits here until this one regains it.
  useEffect(() => {
    if (isFocused && orderInfoError) showFailure(orderInfoError);
  }, [isFocused, orderInfoError]);

  return (
    <ConfirmModal
      ref={sheet}
      buttonTitle="RE-SIGN"
      cancelButton
      cancelButtonText="CLOSE"
      swipeDirection={false}
      onClose={clearError}
      onForceClose={clearError}
    >
      <Text style={styles.text}>
        {`You're trying to open order #${orderInfoError?.orderNumber} that does not exist in the current tarvel account. Please sign in to ${orderInfoError?.email} to access it`}
      </Text>
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 24, color: colors.PRIMARY },
});
