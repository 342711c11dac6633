import { useEffect, useEffectEvent, useState } from 'react';
import { SignIn } from '@/features/account/SignIn';
import { useAuthUser } from '@/platform/useAuthUser';
import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { StepBody } from '../steps/StepBody';

/** The sign-in step for guests. It completes once a customer is signed in. */
export function CheckoutAuthView({ onComplete }: { onComplete: () => void }) {
  const { access_token: accessToken, profile, isFetching } = useAppSelector(selectUserState);
  const metadata = useAuthUser()?.metadata;
  const isReturning = metadata && metadata.creationTime !== metadata.lastSignInTime;

  // For a new customer, wait until the profile request ends. If it fails, the next step repeats it.
  const [hasRequested, setHasRequested] = useState(false);
  if (accessToken && isFetching && !hasRequested) setHasRequested(true);
  const isKnown = isReturning || profile || (hasRequested && !isFetching);

  const isDone = Boolean(metadata && accessToken && isKnown);
  const complete = useEffectEvent(onComplete);
  useEffect(() => {
    if (isDone) complete();
  }, [isDone]);

  // The next step is displayed once the guest's cart is merged into the account's.
  return <StepBody>{isDone ? <LoadingSpinner /> : <SignIn pageType="checkout" />}</StepBody>;
}
