/*
 * Handles a press in one of three ways: a guest is asked to sign in, a customer who has already
 * asked gets a warning, and otherwise the request is recorded as an analytics event. The
 * component's state answers repeated presses while it is mounted, and the remembered request
 * answers them after it is mounted again.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CleverTapService } from '@/analytics/CleverTapService';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { showSignInModal } from '@/store/searchPointsSlice';
import { afterSheet } from '@/ui/afterSheet';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { rememberRequest, wasRequested } from './availabilityRequests';

interface Props {
  partId: number;
  /** The signed-in customer's id; missing for a guest. */
  userId?: number;
}

/** Requests a notification for when the part is available again, at most once a day. */
export function NotifyButton({ partId, userId }: Props) {
  const dispatch = useAppDispatch();
  // The initializer runs on the first render only, so the remembered requests aren't looked up
  // again on each render.
  const [isRequested, setIsRequested] = useState(() => wasRequested(userId, partId));

  const request = () => {
    if (!userId) {
      const description = 'You should be signed in to use this feature';
      afterSheet(() => dispatch(showSignInModal(description)));
      return;
    }
    // The button is only dimmed after a request, not disabled, so that a further press can still
    // explain why nothing more is sent.
    if (isRequested) {
      const message = 'Notification already requested';
      dispatch(showTimeoutAlert({ type: 'warning', message }));
      return;
    }
    // From the next render on, a press ends in the warning above, so the event isn't recorded
    // twice.
    setIsRequested(true);
    CleverTapService.recordEvent('Request Notify Availability Part Offers', {
      part_id: partId,
      customer_id: userId,
    });
    rememberRequest(userId, partId);
    const message = 'We will notify you when the product is back in stock';
    dispatch(showTimeoutAlert({ type: 'success', message }));
  };
  return (
    <ButtonOutlined
      fullWidth
      title="Notify When Available"
      icon="bell-xml"
      iconWidth={25}
      iconHeight={25}
      iconColor={colors.MAIN_ACTION}
      style={[styles.button, isRequested && styles.requested]}
      onPress={request}
    />
  );
}

const styles = StyleSheet.create({
  button: { height: 40 },
  requested: { opacity: 0.5 },
});
