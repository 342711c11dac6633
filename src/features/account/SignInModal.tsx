import { useState } from 'react';
import { navigate } from '@/api/navigationService';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { hideRechargeModal, hideSignInModal, selectSignInModal } from '@/store/searchPointsSlice';
import { afterSheet } from '@/ui/afterSheet';
import { SweetAlertConfirm } from '@/ui/SweetAlertConfirm';
import { useNotificationTransition } from '@/ui/useNotificationTransition';

/** Tells a guest why to sign in, and opens the sign-in screen. It can appear over any screen. */
export function SignInModal() {
  const dispatch = useAppDispatch();
  const { visible, description } = useAppSelector(selectSignInModal);
  // Hiding empties the state's text, which is still seen while the prompt fades.
  const [message, setMessage] = useState(description);
  if (visible && message !== description) setMessage(description);

  const hide = () => void dispatch(hideSignInModal());
  const close = () => {
    hide();
    // The prompt may belong to an offer of points, which would open after a later sign-in: cancel the offer.
    dispatch(hideRechargeModal());
  };
  useNotificationTransition(close);
  const signIn = () => {
    hide();
    afterSheet(() => navigate('Authorization'));
  };

  return (
    <SweetAlertConfirm
      visible={visible}
      message={message}
      leftButtonText="CLOSE"
      rightButtonText="SIGN IN"
      onCancel={close}
      onConfirm={signIn}
    />
  );
}
