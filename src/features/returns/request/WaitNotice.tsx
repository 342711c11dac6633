import { LoadingModal } from '@/ui/LoadingModal';

export const PREPARING = 'Preparing files...';

interface Props {
  loading: boolean;
  message: string;
}

/** Keeps her from leaving while files are on their way. */
export const WaitNotice = (props: Props) => (
  <LoadingModal {...props} subtitle="Please don’t close the app and don't leave the page" />
);
