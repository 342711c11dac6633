import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../colors';
import { Text } from '../Text';

interface Props {
  /** Each is shown on a line of its own. */
  facts: ReactNode[];
  /** The facts are the result of a recognition. */
  isResult?: boolean;
}

/** For builds that test photo recognition: the properties of a photo, or what was recognised in it. */
export const FactsBox = ({ facts, isResult = false }: Props) => (
  <View style={[styles.box, isResult && styles.result]}>
    {facts.map((fact, index) => (
      <Text key={index} style={styles.fact}>
        {fact}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  box: {
    gap: 4,
    padding: 10,
    backgroundColor: colors.DISABLED_BACKGROUND,
    borderWidth: 1,
    borderColor: colors.INPUT_BORDER,
    borderRadius: 5,
  },
  result: { borderColor: colors.PRIMARY },
  fact: { fontSize: 12, color: colors.BLOCK_TEXT },
});
