import {
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useState,
  type ReactNode,
} from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useKeyboardAnimation } from '@/platform/useKeyboardAnimation';
import { AlertMessageModal } from './AlertMessageModal';
import { registerSheet, afterSheetsClosed } from './leavingSheets';
import { SheetModal, type SheetModalProps } from './SheetModal';
import { useForceClose } from './useForceClose';
import { useIsShownFor } from './useIsShownFor';
import { useSwipeDown } from './useSwipeDown';

const BACKDROP_PAUSE_MS = 500;
/** How long a closing sheet blocks the screen at least: a double tap must not hit what lies beneath. */
export const MIN_SHEET_BLOCK_MS = 400;

/** True inside a sheet. On an iPhone, only a sheet within an open sheet may open above it. */
const IsInSheet = createContext(false);

/**
 * "open" until the sheet has slid out; "left" while its empty window still blocks the screen; "closing"
 * until that window has gone.
 */
type Stage = 'closed' | 'open' | 'left' | 'closing';

export interface BottomSheetProps {
  isVisible: boolean;
  children?: ReactNode;
  /** What a screen reader calls the sheet. */
  accessibilityLabel?: string;
  onBackdropPress?: () => void;
  /** The phone's back button, or Escape in a browser. */
  onBackButtonPress?: () => void;
  /** Has to hide the sheet when it would cover a new screen or prompt. Default: `onBackButtonPress`. */
  onForceClose?: () => void;
  /** Lets the sheet be swiped down; it stays unless this hides it. */
  onSwipeDown?: () => void;
  onWillShow?: () => void;
  onShow?: () => void;
  onWillHide?: () => void;
  onHide?: () => void;
  enterMs?: number;
  leaveMs?: number;
  backdropOpacity?: number;
  /** Leaves the sheet's content blank while the sheet moves. */
  hideModalContentWhileAnimating?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * The base of all bottom sheets: it slides up from the bottom edge, stays above the keyboard, and shows
 * toasts above itself. It is open exactly while `isVisible` is true, but on an iPhone it first waits for
 * other sheets to close.
 */
export function BottomSheet({
  isVisible,
  leaveMs = 300,
  onHide,
  children,
  ...props
}: BottomSheetProps) {
  const isNested = useContext(IsInSheet);
  const [stage, setStage] = useState<Stage>('closed');
  if (isVisible && stage === 'left') setStage('open');

  const isMounted = stage !== 'closed';
  const isOpening = isVisible && !isMounted;
  const isLeaving = !isVisible || stage === 'closing';
  // A layout effect, as that runs before the effect below: one render may close a sheet and open another.
  useLayoutEffect(() => (isMounted ? registerSheet(isLeaving) : undefined), [isMounted, isLeaving]);
  useEffect(
    () => (isOpening ? afterSheetsClosed(() => setStage('open'), !isNested) : undefined),
    [isOpening, isNested],
  );
  useEffect(() => {
    if (stage !== 'left') return;
    const timer = setTimeout(() => setStage('closing'), MIN_SHEET_BLOCK_MS - leaveMs);
    return () => clearTimeout(timer);
  }, [stage, leaveMs]);
  // In a browser, modals stack in the order in which they are mounted: mount this one on opening.
  if (!isMounted) return null;
  return (
    <SheetWindow
      {...props}
      isVisible={!isLeaving}
      leaveMs={leaveMs}
      onHide={() => {
        setStage('left');
        onHide?.();
      }}
      isOpen={stage !== 'closing'}
      onClosed={() => setStage('closed')}
      isNested={isNested}
    >
      <IsInSheet value>{stage === 'open' && children}</IsInSheet>
    </SheetWindow>
  );
}

function SheetWindow({
  isVisible,
  children,
  accessibilityLabel,
  onBackdropPress,
  onBackButtonPress,
  onForceClose = onBackButtonPress,
  onSwipeDown,
  onWillShow,
  onShow,
  onWillHide,
  onHide,
  enterMs = 300,
  leaveMs,
  backdropOpacity = 0.4,
  hideModalContentWhileAnimating = false,
  style,
  ...modal
}: BottomSheetProps & Omit<SheetModalProps, 'onRequestClose'>) {
  const insets = useSafeAreaInsets();
  const [wasVisible, setWasVisible] = useState(false);
  const isMoving = isVisible !== wasVisible;
  const isMotionReduced = useReducedMotion();
  const [contentHeight, setContentHeight] = useState(0);
  const { distance, panHandlers, scrollHandlers } = useSwipeDown(onSwipeDown);
  useForceClose(() => isVisible && onForceClose?.());

  const height = useSharedValue(useWindowDimensions().height);
  const progress = useSharedValue(0);
  const keyboard = useKeyboardAnimation();
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - progress.get()) * height.get() + distance.get() }],
    paddingBottom: Math.max(insets.bottom, -keyboard.height.get()),
  }));

  const begin = useEffectEvent(() => {
    if (isVisible) onWillShow?.();
    else onWillHide?.();
    return isVisible
      ? { duration: enterMs, easing: Easing.out(Easing.cubic) }
      : {
          duration: leaveMs,
          easing: Easing.in(Easing.cubic),
          // With reduced motion the sheet disappears at once, but its modal stays for the usual time, to
          // keep the second half of a double tap from the screen beneath.
          reduceMotion: ReduceMotion.Never,
        };
  });
  const end = useEffectEvent((hasOpened: boolean) => {
    // The end of the opening may be reported after the sheet was closed.
    if (hasOpened !== isVisible) return;
    setWasVisible(isVisible);
    if (isVisible) onShow?.();
    else onHide?.();
  });
  useEffect(() => {
    // An animation that the opposite one interrupts isn't finished, and must not report its end.
    const onEnd = (finished = false) => finished && end(isVisible);
    progress.set(
      withTiming(isVisible ? 1 : 0, begin(), (finished) => {
        'worklet';
        scheduleOnRN(onEnd, finished);
      }),
    );
  }, [isVisible, progress]);

  return (
    <SheetModal
      {...modal}
      accessibilityLabel={accessibilityLabel}
      onRequestClose={isVisible ? onBackButtonPress : undefined}
    >
      <Backdrop isVisible={isVisible} opacity={backdropOpacity} onPress={onBackdropPress} />
      <View
        {...scrollHandlers}
        // Keeps the native view even while React Native could leave it out: the content would then move to
        // another native view, and a text field in it would lose the focus.
        collapsable={false}
        pointerEvents={isVisible ? 'box-none' : 'none'}
        style={[styles.place, { paddingTop: insets.top }]}
      >
        <Animated.View
          {...panHandlers}
          // Takes the focus when the sheet opens, so that no button or field in it does.
          tabIndex={-1}
          accessibilityViewIsModal
          // VoiceOver's gesture to go back: it can't reach the backdrop.
          onAccessibilityEscape={isVisible ? onBackButtonPress : undefined}
          onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}
          style={[styles.panel, style, slide, isMotionReduced && !isVisible && styles.hidden]}
        >
          <View
            collapsable={false}
            onLayout={({ nativeEvent }) => {
              if (isVisible) setContentHeight(nativeEvent.layout.height);
            }}
            style={[
              styles.content,
              // Keep the height while the sheet slides out: its content may be gone already.
              !isVisible && { height: contentHeight },
              hideModalContentWhileAnimating && isMoving && styles.hidden,
            ]}
          >
            {children}
          </View>
        </Animated.View>
      </View>
      <AlertMessageModal styleContainer={[styles.toast, { top: insets.top }]} />
    </SheetModal>
  );
}

interface BackdropProps {
  isVisible: boolean;
  opacity: number;
  onPress?: () => void;
}

function Backdrop({ isVisible, opacity, onPress }: BackdropProps) {
  const isSettled = useIsShownFor(BACKDROP_PAUSE_MS, isVisible);
  const backgroundColor = `rgba(0, 0, 0, ${opacity})`;
  return (
    <View
      testID="backdrop"
      pointerEvents={isSettled ? 'auto' : 'none'}
      style={[StyleSheet.absoluteFill, isVisible && { backgroundColor }]}
      onStartShouldSetResponder={() => true}
      onResponderRelease={onPress}
    />
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'flex-end' },
  panel: {
    flexShrink: 1,
    outlineWidth: 0,
    backgroundColor: '#fff',
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
  },
  content: { flexGrow: 1, flexShrink: 1 },
  hidden: { opacity: 0 },
  // At the top, and clear of the cross at the right: the sheet's other buttons are at its foot.
  toast: { bottom: 'auto', marginRight: 60 },
});
