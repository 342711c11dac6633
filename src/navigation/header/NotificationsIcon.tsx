/*
 * Draws the bell with the number of unread messages and may shake it after it mounts. The choice
 * is made once per mount; a timer then starts the animation, and its end sets a flag in the store
 * that keeps later bells still.
 */
import { useEffect, useState } from 'react';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { navigate } from '@/api/navigationService';
import { selectCoreState, setNotificationsIconAnimated } from '@/store/coreSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectNotificationsState } from '@/store/notificationsReducer';
import { HeaderIcon } from './HeaderIcon';

const TURN = { duration: 200 };
const SHAKE_DELAY_MS = 500;

function openNotifications() {
  CrashlyticsService.log('Header: press Notifications');
  navigate('Notifications');
}

/** The bell. The first unread messages on this device make it shake, once and never again. */
export function NotificationsIcon({ size }: { size: number }) {
  const dispatch = useAppDispatch();
  const { unreadCount } = useAppSelector(selectNotificationsState);
  const { notificationsIconAnimated } = useAppSelector(selectCoreState);
  // State keeps the first render's answer. Messages that arrive later don't start a shake in this
  // mount, and setting the flag at the end doesn't run the effect again.
  const [shakes] = useState(unreadCount > 0 && !notificationsIconAnimated);

  const angle = useSharedValue(0);
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }));

  useEffect(() => {
    if (!shakes) return;
    // An animation that is cut short reports false, so the flag stays unset and a later mount can
    // shake.
    const onEnd = (finished = false) => finished && dispatch(setNotificationsIconAnimated());
    const timer = setTimeout(() => {
      const end = withTiming(0, TURN, (finished) => {
        'worklet';
        // The callback is a worklet on the UI thread, while `dispatch` has to run on the
        // JavaScript thread.
        scheduleOnRN(onEnd, finished);
      });
      // Five turns of 200 ms and the return to 0 take 1.2 seconds in all.
      const turns = [20, -20, 20, -20, 20].map((degrees) => withTiming(degrees, TURN));
      angle.set(withSequence(...turns, end));
    }, SHAKE_DELAY_MS);
    return () => clearTimeout(timer);
  }, [shakes, angle, dispatch]);

  return (
    <Animated.View style={turn}>
      <HeaderIcon
        name="bell"
        label="Notifications"
        size={size}
        count={unreadCount}
        onPress={openNotifications}
      />
    </Animated.View>
  );
}
