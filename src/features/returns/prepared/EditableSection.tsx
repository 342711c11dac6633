/*
 * Lays out a titled block whose whole area, children included, is one press target. The edit icon
 * is only a sign for this and has no handler of its own, so `onPress` is the single way into
 * editing.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { Icons } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { Subheading } from './Subheading';

interface Props {
  title: string;
  onPress: () => void;
  children: ReactNode;
}

/** A section of a package's card. A press anywhere on the section edits it. */
export const EditableSection = ({ title, onPress, children }: Props) => (
  <PressableView onPress={onPress} style={styles.section}>
    <View style={styles.heading}>
      <Subheading>{title}</Subheading>
      <Icons name="edit" width={20} height={20} fill={colors.PRIMARY} />
    </View>
    {children}
  </PressableView>
);

/**
 * `space-between` keeps the icon at the far edge, whatever the title's length.
 */
const styles = StyleSheet.create({
  section: { gap: 6 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
