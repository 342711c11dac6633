import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectRechargeModal, selectSignInModal } from '@/store/searchPointsSlice';
import { useNotificationTransition } from './useNotificationTransition';

/**
 * Runs when something comes up that must not lie beneath a sheet: the screen of a notification or a
 * link, or one of the two prompts that any feature can raise. What opens after such a prompt stays.
 */
export function useForceClose(leave: () => void) {
  useNotificationTransition(leave);

  const hasSignIn = useAppSelector(selectSignInModal).visible;
  const hasRecharge = useAppSelector(selectRechargeModal).visible;
  const prompts = Number(hasSignIn) + Number(hasRecharge);
  const promptsBefore = useRef(prompts);
  const leaveForPrompt = useEffectEvent(leave);
  useEffect(() => {
    if (prompts > promptsBefore.current) leaveForPrompt();
    promptsBefore.current = prompts;
  }, [prompts]);
}
