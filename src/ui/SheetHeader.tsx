import type { ComponentProps } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CloseCross } from './CloseCross';
import { PageTitle } from './PageTitle';

interface Props {
  title?: ComponentProps<typeof PageTitle>;
  /** The size of the cross at the right end; there is none without it. */
  cross?: number;
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The heading of a sheet beside the cross that closes it. */
export function SheetHeader({ title, cross, onClose, style }: Props) {
  return (
    <View style={[styles.row, style]}>
      {title && <PageTitle {...title} style={[styles.title, title.style]} />}
      {cross !== undefined && <CloseCross size={cross} onPress={onClose} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  title: { flexShrink: 1 },
});
