import type { ComponentProps } from 'react';
import { ActivityIndicator, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from './colors';
import { fonts } from './fonts';
import { Icons, type IconName } from './Icons';
import { PressableView } from './PressableView';
import { Text } from './Text';

interface Props extends Omit<ComponentProps<typeof PressableView>, 'children' | 'style'> {
  title: string;
  /** Stands after the text. */
  icon?: IconName;
  /** Shows a spinner before the text and takes no presses. */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A centred, underlined text for a secondary action, below the main button. */
export const TextLink = ({ title, icon, loading = false, disabled, style, ...props }: Props) => (
  <PressableView
    hitSlop={10}
    // Without a label, TalkBack reads "busy" in place of the title.
    aria-label={title}
    {...props}
    aria-busy={loading}
    disabled={disabled || loading}
    style={[styles.link, style]}
  >
    {loading && <ActivityIndicator size={14} color={colors.PRIMARY} />}
    <Text style={styles.text}>{title}</Text>
    {icon && <Icons name={icon} width={15} height={15} fill={colors.PRIMARY} />}
  </PressableView>
);

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 6 },
  text: {
    fontSize: 14,
    fontFamily: fonts.medium,
    color: colors.PRIMARY,
    textDecorationLine: 'underline',
  },
});
