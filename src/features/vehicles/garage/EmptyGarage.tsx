/*
 * Chooses between three views for a garage without cars to show: a spinner, a notice with a retry,
 * or an invitation to add the first car. It holds no state, so the caller's flags decide alone.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Text } from '@/ui/Text';
import { Title } from '@/ui/Title';
import { UnavailableNotice } from '@/ui/UnavailableNotice';

interface Props {
  isLoading: boolean;
  /** Whether there are cars could not be found out. */
  hasFailed: boolean;
  onRetry: () => void;
  onAdd: () => void;
}

/** Stands in the garage's place for its cars while there are none to show. */
export function EmptyGarage({ isLoading, hasFailed, onRetry, onAdd }: Props) {
  if (isLoading) return <LoadingSpinner />;
  // Loading is checked first, so a retry shows the spinner even if `hasFailed` is still set. The
  // failure must come before the text below, which would otherwise claim that no cars were added.
  if (hasFailed) {
    return (
      <View style={styles.view}>
        <UnavailableNotice onRetry={onRetry} />
      </View>
    );
  }
  return (
    <View style={styles.view}>
      <Title style={styles.heading}>No Cars Added</Title>
      <Text style={styles.text}>
        Save your cars to My Garage and find spare parts for them in the catalogue with just one
        click!
      </Text>
      <ButtonSolid title="ADD CAR NOW" onPress={onAdd} />
    </View>
  );
}

const styles = StyleSheet.create({
  view: { paddingHorizontal: 30, gap: 15 },
  heading: { textAlign: 'center' },
  text: { lineHeight: 22, color: colors.PRIMARY, textAlign: 'center' },
});
