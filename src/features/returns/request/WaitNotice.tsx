import { useState } from 'react';
import { LoadingModal } from '@/ui/LoadingModal';

export const PREPARING = 'Preparing files...';

interface Props {
  loading: boolean;
  message: string;
}

/** A modal that blocks the screen while `loading` is true. */
export function WaitNotice({ loading, message }: Props) {
  // `message` may change as soon as `loading` ends: keep the last text while the modal fades out.
  const [lastMessage, setLastMessage] = useState(message);
  if (loading && lastMessage !== message) setLastMessage(message);
  return (
    <LoadingModal
      loading={loading}
      message={lastMessage}
      subtitle="Please don’t close the app and don't leave the page"
    />
  );
}
