import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { DashedText } from '@/ui/DashedText';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

interface Props {
  number: string;
  onPress: () => void;
}

/** A part's number. A press shows its alternative numbers. */
export const PartNumberButton = ({ number, onPress }: Props) => (
  <Pressable role="button" hitSlop={5} onPress={onPress} style={styles.row}>
    <Text style={[styles.text, styles.label]}>{'P/N '}</Text>
    <DashedText style={styles.text}>{number}</DashedText>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'flex-start' },
  text: { fontSize: 12, color: colors.PRIMARY },
  label: { color: colors.PRODUCT_LABEL },
});
