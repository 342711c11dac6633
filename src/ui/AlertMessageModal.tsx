import { useEffect, useRef } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { announce } from '@/platform/announce';
import { useKeyboardAnimation } from '@/platform/useKeyboardAnimation';
import { hideTimeoutAlert, selectAlertState, showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { startAppListening } from '@/store/listeners';
import { ALERT_COLORS, AlertMessage } from './AlertMessage';
import { fonts } from './fonts';
import { Icons } from './Icons';

const STAY_MS = 4000;
const CLICK_MS = 50;
const MIN_DEPTH = 100;
/** Keeps the toast off the buttons at the foot of the screen: it would take presses meant for them. */
const BAR_HEIGHT = 40;
const MOVE = { duration: 200, easing: Easing.inOut(Easing.cubic) };

// Not in the component: every open sheet renders one, and each would announce the toast.
startAppListening({
  actionCreator: showTimeoutAlert,
  effect: ({ payload }) => announce(payload.message),
});

interface Props {
  /** Puts the toast elsewhere. Without it, the toast lies at the foot of the screen, above the keyboard. */
  styleContainer?: StyleProp<ViewStyle>;
}

/**
 * The toast: a message that rises from the foot of the screen and sinks away by itself. The app's
 * root and every `BottomSheet` hold one; a full-screen modal that covers the root needs its own.
 */
export function AlertMessageModal({ styleContainer }: Props) {
  const dispatch = useAppDispatch();
  const toast = useAppSelector(selectAlertState).timeoutAlertParams;
  const { bottom } = useSafeAreaInsets();
  const leave = useRef<() => void>(undefined);

  const gap = bottom + (toast?.buttons === false ? 0 : BAR_HEIGHT);
  const progress = useSharedValue(0);
  const height = useSharedValue(0);
  const keyboard = useKeyboardAnimation();
  const isAtFoot = !styleContainer;
  const rise = useAnimatedStyle(() => ({
    // While it moves, the toast passes over buttons and must not take presses meant for them.
    pointerEvents: progress.get() === 1 ? 'auto' : 'none',
    opacity: interpolate(progress.get(), [0, 1], [0.4, 1]),
    transform: [
      // The keyboard lies over the window, and doesn't resize it.
      { translateY: isAtFoot ? Math.min(0, gap + keyboard.height.get()) : 0 },
      // A tall toast rises from further below, so that it leaves the screen altogether.
      { translateY: (1 - progress.get()) * Math.max(MIN_DEPTH, height.get() + gap) },
      { scale: interpolate(progress.get(), [0, 1], [0.75, 1]) },
    ],
  }));

  useEffect(() => {
    if (!toast?.type) return;
    let isCurrent = true;
    // If the next toast interrupts this one's exit, don't clear the next toast.
    const onLeft = (finished = false) => {
      if (finished && isCurrent) dispatch(hideTimeoutAlert());
    };
    leave.current = () => {
      clearTimeout(timer);
      progress.set(
        withTiming(0, MOVE, (finished) => {
          'worklet';
          scheduleOnRN(onLeft, finished);
        }),
      );
    };
    progress.set(withTiming(1, MOVE));
    const timer = setTimeout(leave.current, STAY_MS);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [toast, progress, dispatch]);

  return (
    <Animated.View
      role="alert"
      onStartShouldSetResponder={() => true}
      // In a browser a click event follows the touch: without the delay, it would press what lies beneath.
      onResponderRelease={() => setTimeout(() => leave.current?.(), CLICK_MS)}
      onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}
      style={[styles.container, { bottom: gap }, styleContainer, rise]}
    >
      {toast && (
        <AlertMessage
          type={toast.type}
          message={toast.message}
          isAnnounced={false}
          style={styles.box}
          titleStyle={styles.message}
          iconComponent={() => (
            <Icons
              name={`alert-${toast.type}`}
              width={32}
              height={32}
              fill={ALERT_COLORS[toast.type]}
              style={styles.icon}
            />
          )}
        />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    left: 0,
    right: 0,
    marginTop: 10,
    marginHorizontal: 15,
    marginBottom: 10,
  },
  box: { boxShadow: '0 2px 8px rgba(0, 0, 0, 0.15)' },
  message: { color: '#000', fontFamily: fonts.regular, fontSize: 13 },
  icon: { marginRight: 10 },
});
