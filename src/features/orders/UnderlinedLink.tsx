import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons, type IconName } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';

interface Props extends Omit<ComponentProps<typeof PressableView>, 'children' | 'style'> {
  title: string;
  icon?: IconName;
}

/** A lesser thing to do, at the right edge of what it belongs to. */
export const UnderlinedLink = ({ title, icon, ...props }: Props) => (
  <PressableView hitSlop={10} {...props} style={styles.link}>
    <Text style={styles.text}>{title}</Text>
    {icon && <Icons name={icon} width={15} height={15} fill={colors.PRIMARY} />}
  </PressableView>
);

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 6 },
  text: {
    fontSize: 14,
    fontFamily: fonts.medium,
    color: colors.PRIMARY,
    textDecorationLine: 'underline',
  },
});
