import { useState } from 'react';
import { navigate } from '@/api/navigationService';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { hideRechargeModal, hideSignInModal, selectSignInModal } from '@/store/searchPointsSlice';
import { afterSheet } from '@/ui/afterSheet';
import { SweetAlertConfirm } from '@/ui/SweetAlertConfirm';
import { useNotificationTransition } from '@/ui/useNotificationTransition';

/** Tells a guest why she should sign in, over any screen, and leads her there. */
export function SignInModal() {
  const dispatch = useAppDispatch();
  const { visible, description } = useAppSelector(selectSignInModal);
  // Hiding empties the state's text, which is still seen while the prompt fades.
  const [message, setMessage] = useState(description);
  if (visible && message !== description) setMessage(description);

  const hide = () => void dispatch(hideSignInModal());
  const close = () => {
    hide();
    // It may have come up for points, which wait only for a customer who signs in now.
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
