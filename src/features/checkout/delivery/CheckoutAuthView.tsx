import { useEffect, useEffectEvent, useState } from 'react';
import { SignIn } from '@/features/account/SignIn';
import { useAuthUser } from '@/platform/useAuthUser';
import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { StepBody } from '../steps/StepBody';

/** Lets a guest sign in or up on her way. The step is done once she is a customer. */
export function CheckoutAuthView({ onComplete }: { onComplete: () => void }) {
  const { access_token: accessToken, profile, isFetching } = useAppSelector(selectUserState);
  const metadata = useAuthUser()?.metadata;
  const isReturning = metadata && metadata.creationTime !== metadata.lastSignInTime;

  // A new customer waits for her profile. Should it not come, the next step asks for it again.
  const [hasAsked, setHasAsked] = useState(false);
  if (accessToken && isFetching && !hasAsked) setHasAsked(true);
  const isKnown = isReturning || profile || (hasAsked && !isFetching);

  const isDone = Boolean(metadata && accessToken && isKnown);
  const complete = useEffectEvent(onComplete);
  useEffect(() => {
    if (isDone) complete();
  }, [isDone]);

  // The next step comes when the carts have been joined.
  return <StepBody>{isDone ? <LoadingSpinner /> : <SignIn pageType="checkout" />}</StepBody>;
}
