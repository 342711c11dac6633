import { useState } from 'react';
import { LoadingModal } from '@/ui/LoadingModal';

export const PREPARING = 'Preparing files...';

interface Props {
  loading: boolean;
  message: string;
}

/** A modal that blocks the screen while `loading` is true. */
export function WaitNotice({ loading, message }: Props) {
  // While the notice fades it still says what it was for.
  const [shown, setShown] = useState(message);
  if (loading && shown !== message) setShown(message);
  return (
    <LoadingModal
      loading={loading}
      message={shown}
      subtitle="Please don’t close the app and don't leave the page"
    />
  );
}
