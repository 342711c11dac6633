import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../colors';
import { Text } from '../Text';

interface Props {
  /** One a line. */
  facts: ReactNode[];
  /** They are what a recognition has found. */
  isResult?: boolean;
}

/** For builds that test a recognition: what there is to know of a photo, or of what was found in it. */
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
