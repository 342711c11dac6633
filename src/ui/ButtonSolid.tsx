import type { ComponentPropsWithRef } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type PressableProps,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { colors } from './colors';
import { fonts } from './fonts';
import { Icons, type IconName, type IconProps } from './Icons';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { usePressGuard } from './usePressGuard';

type SurfaceProps = Omit<
  ComponentPropsWithRef<typeof Pressable>,
  'children' | 'style' | 'onPress' | 'onPressIn' | 'onPressOut'
>;

interface Props extends SurfaceProps {
  title: string;
  onPress: PressableProps['onPress'];
  disabled?: boolean;
  /** Shows a spinner beside the title and takes no presses. */
  loading?: boolean;
  backgroundColor?: string;
  icon?: IconName;
  /** The colour of the icon and the spinner. Default: the title's colour. */
  iconColor?: string;
  iconWidth?: number;
  iconHeight?: number;
  iconViewBox?: string;
  iconProps?: Partial<IconProps>;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** Lets the content grow to the button's full width. */
  fullWidth?: boolean;
}

/** The app's standard filled button, which acts once on a double tap. */
export function ButtonSolid({
  title,
  onPress,
  disabled = false,
  loading = false,
  backgroundColor = colors.MAIN_ACTION,
  icon,
  iconColor,
  iconWidth = 24,
  iconHeight = 24,
  iconViewBox,
  iconProps,
  textStyle,
  style,
  fullWidth = false,
  ...props
}: Props) {
  const contentColor = iconColor ?? StyleSheet.flatten(textStyle)?.color ?? '#fff';
  return (
    <Pressable
      role="button"
      // Without a label, TalkBack reads "busy" in place of the title.
      aria-label={title}
      aria-busy={loading}
      {...props}
      {...usePressGuard(onPress)}
      disabled={disabled || loading}
      style={[
        styles.surface,
        { backgroundColor: disabled ? DISABLED_COLOR : backgroundColor },
        style,
      ]}
    >
      <View style={[styles.content, fullWidth && styles.fullWidth]}>
        {icon && (
          <Icons
            width={iconWidth}
            height={iconHeight}
            fill={contentColor}
            style={styles.icon}
            {...iconProps}
            name={icon}
            viewBox={iconViewBox}
          />
        )}
        <Text style={[styles.title, textStyle]}>{title}</Text>
        {loading && <ActivityIndicator size={14} color={contentColor} style={styles.spinner} />}
      </View>
    </Pressable>
  );
}

const DISABLED_COLOR = '#93e5fd';

const styles = StyleSheet.create({
  surface: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 10,
    borderRadius: 4,
  },
  content: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    // A button is as high without an icon as with one.
    minHeight: 24,
    borderRadius: 4,
  },
  fullWidth: { flexGrow: 1 },
  icon: { marginRight: 5 },
  title: {
    flexShrink: 1,
    fontSize: 14,
    fontFamily: fonts.medium,
    color: '#fff',
    textAlign: 'center',
  },
  spinner: { marginLeft: 5 },
});
