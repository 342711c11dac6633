import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useIsShownFor } from '@/ui/useIsShownFor';
import { useIsTapBlocked } from '@/ui/useIsTapBlocked';

const MARGIN = 15;
const MAX_WIDTH = 280;
const POINTER = 12;
/** Measures the anchor repeatedly: it may move, as in a sheet that slides in or a page that scrolls. */
const MEASURE_EVERY_MS = 100;
const PAUSE_MS = 500;

interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Props {
  /** The view that is explained. It stays usable. */
  anchor: RefObject<View | null>;
  placement: 'above' | 'below';
  text: string;
  /** The button that leads on, such as "Next". A tap beside the tooltip does the same. */
  action: string;
  onAction: () => void;
  /** Adds a "Skip" button. */
  onSkip?: () => void;
  /** What a tap beside the tooltip does, where that isn't the action. */
  onPressOutside?: () => void;
}

/**
 * A tooltip beside a view, while the rest of the window is dimmed. Render it as the last child of a page or
 * a sheet, so that it covers the others.
 */
export function AnchoredTooltip({
  anchor,
  placement,
  text,
  action,
  onAction,
  onSkip,
  onPressOutside = onAction,
}: Props) {
  const window = useWindowDimensions();
  // Just after the tooltip has appeared, let taps through to the page: they were meant for it. But ignore
  // the second half of a double tap on the previous tooltip.
  const isSettled = useIsShownFor(PAUSE_MS);
  const isTapBlocked = useIsTapBlocked();
  const origin = useRef<View>(null);
  const [box, setBox] = useState<Box>();
  const [corner, setCorner] = useState({ x: 0, y: 0 });

  const measure = useEffectEvent(() => {
    origin.current?.measureInWindow((x, y) => {
      if (x !== corner.x || y !== corner.y) setCorner({ x, y });
    });
    anchor.current?.measureInWindow((x, y, width, height) => {
      const isSame = box?.x === x && box.y === y && box.width === width && box.height === height;
      if (!isSame) setBox({ x, y, width, height });
    });
  });
  useEffect(() => {
    measure();
    const timer = setInterval(() => measure(), MEASURE_EVERY_MS);
    return () => clearInterval(timer);
  }, []);

  const { x, y, width, height } = box ?? { x: 0, y: 0, width: 0, height: 0 };
  const bottom = y + height;
  const middle = x + width / 2;
  const bubbleWidth = Math.min(MAX_WIDTH, window.width - 2 * MARGIN);
  const left = Math.min(
    Math.max(middle - bubbleWidth / 2, MARGIN),
    window.width - bubbleWidth - MARGIN,
  );
  /** The four dimmed areas around the anchor. */
  const shades = [
    { top: 0, left: 0, right: 0, height: y },
    { top: bottom, left: 0, right: 0, bottom: 0 },
    { top: y, left: 0, width: x, height },
    { top: y, left: x + width, right: 0, height },
  ];

  return (
    <View ref={origin} collapsable={false} pointerEvents="box-none" style={styles.origin}>
      <View
        pointerEvents="box-none"
        style={[
          styles.window,
          { left: -corner.x, top: -corner.y, width: window.width, height: window.height },
          !box && styles.unplaced,
        ]}
      >
        {shades.map((place, index) => (
          <Pressable
            key={index}
            aria-hidden
            tabIndex={-1}
            pointerEvents={isSettled ? 'auto' : 'none'}
            onPress={onPressOutside}
            style={[styles.shade, place]}
          />
        ))}
        {isTapBlocked && <View style={StyleSheet.absoluteFill} />}
        <View
          role="dialog"
          aria-label={text}
          accessibilityLiveRegion="polite"
          style={[
            styles.bubble,
            { left, width: bubbleWidth },
            placement === 'above'
              ? { bottom: window.height - y + POINTER }
              : { top: bottom + POINTER },
          ]}
        >
          <View
            style={[
              styles.pointer,
              { left: middle - left - POINTER / 2 },
              placement === 'above' ? styles.pointerBelow : styles.pointerAbove,
            ]}
          />
          <Text style={styles.text}>{text}</Text>
          <View style={styles.actions}>
            {onSkip && (
              <Pressable role="button" hitSlop={10} onPress={onSkip}>
                <Text style={[styles.action, styles.skip]}>Skip</Text>
              </Pressable>
            )}
            <Pressable role="button" hitSlop={10} onPress={onAction}>
              <Text style={[styles.action, styles.forward]}>{action}</Text>
            </Pressable>
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  origin: { position: 'absolute', top: 0, left: 0, zIndex: 1 },
  window: { position: 'absolute' },
  unplaced: { opacity: 0 },
  shade: { position: 'absolute', backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  bubble: {
    position: 'absolute',
    minWidth: 150,
    gap: 12,
    padding: 15,
    backgroundColor: '#fff',
    borderRadius: 5,
  },
  pointer: {
    position: 'absolute',
    width: POINTER,
    height: POINTER,
    backgroundColor: '#fff',
    transform: [{ rotate: '45deg' }],
  },
  pointerAbove: { top: -POINTER / 2 },
  pointerBelow: { bottom: -POINTER / 2 },
  text: { fontSize: 14, color: '#000' },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: 24 },
  action: { fontSize: 14, textTransform: 'uppercase' },
  skip: { color: '#666' },
  forward: { fontFamily: fonts.bold, color: colors.PRIMARY },
});
