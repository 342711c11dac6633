import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { deviceInfo } from '@/platform/deviceInfo';
import { Text } from './Text';

interface Props extends Omit<ComponentProps<typeof Text>, 'ellipsizeMode'> {
  containerStyle?: StyleProp<ViewStyle>;
}

/** One line of text whose end fades into the white behind it. */
export function FadeText({ containerStyle, style, ...props }: Props) {
  // OPPO phones draw the gradient as a white box.
  const fades = deviceInfo.brand.toLowerCase() !== 'oppo';
  return (
    <View style={[styles.container, containerStyle]}>
      <Text
        numberOfLines={1}
        {...props}
        ellipsizeMode={fades ? 'clip' : 'tail'}
        style={[fades && CLIPPED, style]}
      />
      {fades && (
        <LinearGradient
          colors={['rgba(255,255,255,0)', 'rgba(255,255,255,1)']}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.fade}
        />
      )}
    </View>
  );
}

/** Browsers go by this style where phones go by `ellipsizeMode`. */
const CLIPPED: TextStyle & { textOverflow: 'clip' } = { textOverflow: 'clip' };

const styles = StyleSheet.create({
  container: { flexGrow: 1, flexShrink: 1, position: 'relative' },
  fade: { position: 'absolute', top: 0, right: -1, bottom: 0, width: 21, pointerEvents: 'none' },
});
