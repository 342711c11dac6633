import { StyleSheet } from 'react-native';
import { colors } from './colors';
import { Icons } from './Icons';
import { Pressable } from './Pressable';

interface Props {
  size: number;
  onPress?: () => void;
}

/** The cross at the right end of a sheet's heading. */
export function CloseCross({ size, onPress }: Props) {
  return (
    <Pressable role="button" aria-label="Close" onPress={onPress} hitSlop={15} style={styles.cross}>
      <Icons name="cross" width={size} height={size} fill={colors.PRIMARY} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ cross: { marginLeft: 'auto', alignSelf: 'center' } });
