import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppSelector } from '@/store/hooks';
import { selectRechargeModal, selectSignInModal } from '@/store/searchPointsSlice';
import { useNotificationTransition } from './useNotificationTransition';

/**
 * Calls `leave` when something opens that the sheet would cover: a screen from a notification or link, or
 * the sign-in or points prompt. Sheets that open after the prompt stay.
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
