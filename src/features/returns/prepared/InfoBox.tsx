/*
 * Lays out an icon beside an optional title row and an optional text, on a tinted background. The
 * same content goes into a pressable or a plain container, depending on whether there is a
 * handler.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons, type IconName } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';

interface Props {
  icon: IconName;
  title?: string;
  /** Stands after the title. */
  amount?: string;
  /** Rendered within a `Text`. */
  children?: ReactNode;
  onPress?: () => void;
}

/** A hint about a return, beside an icon. */
export function InfoBox({ icon, title, amount, children, onPress }: Props) {
  // The amount belongs to the title row, so an amount without a title isn't shown.
  const content = (
    <>
      <Icons name={icon} width={24} height={24} fill={colors.PRIMARY} />
      <View style={styles.texts}>
        {title && (
          <View style={styles.row}>
            <Text style={[styles.text, styles.title]}>{title}</Text>
            <Text style={[styles.text, styles.title]}>{amount}</Text>
          </View>
        )}
        {children && <Text style={styles.text}>{children}</Text>}
      </View>
    </>
  );
  // Without a handler, the box must not present itself as something to press, hence the plain
  // `View`.
  return onPress ? (
    <PressableView onPress={onPress} style={styles.box}>
      {content}
    </PressableView>
  ) : (
    <View style={styles.box}>{content}</View>
  );
}

/**
 * `flexShrink` lets a long title wrap instead of pushing the amount out of the row.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: 10,
    padding: 12,
    borderRadius: 5,
    backgroundColor: colors.BLOCK_BACKGROUND,
  },
  texts: { flex: 1, gap: 4 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
  text: { fontSize: 13, lineHeight: 19, color: colors.PRIMARY },
  title: { flexShrink: 1, fontFamily: fonts.bold },
});
