/*
 * Draws a rounded white card from two nested views: the outer one casts the shadow, the inner one
 * pads the children and keeps a minimum height of 40.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { deviceInfo } from '@/platform/deviceInfo';

interface Props {
  children?: ReactNode;
  /**
   * Goes to the outer view, so margins and changes to the shadow belong here.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Goes to the inner view, so padding and the layout of the children belong here.
   */
  contentContainerStyle?: StyleProp<ViewStyle>;
}

/** The white card that holds most blocks of content. */
export function ShadowContainer({ children, style, contentContainerStyle }: Props) {
  return (
    <View style={[styles.card, style]}>
      <View style={[styles.content, contentContainerStyle]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: 5,
    backgroundColor: '#fff',
    // Android versions before 9 draw a shadow darker.
    elevation: (deviceInfo.androidApiLevel ?? 0) >= 28 ? 6 : 4,
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.15,
    shadowRadius: 6,
  },
  content: { minHeight: 40, padding: 10, borderRadius: 5, backgroundColor: '#fff' },
});
