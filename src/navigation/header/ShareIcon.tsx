import { Share } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { HeaderIcon } from './HeaderIcon';

interface Props {
  size: number;
  onPress: () => void;
}

const appearing = ZoomIn.duration(200);

/** Appears when the page has loaded what there is to share. */
export function ShareIcon(props: Props) {
  return (
    <Animated.View entering={appearing}>
      <HeaderIcon name="share-android" label="Share" {...props} />
    </Animated.View>
  );
}

export function shareLink(title: string, url: string): void {
  // A browser reports a share sheet that was closed as a failure.
  Share.share({ title, message: url }, { dialogTitle: title }).catch(() => undefined);
}
