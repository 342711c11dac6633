import { StyleSheet, View } from 'react-native';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Text } from '@/ui/Text';
import { Title } from '@/ui/Title';
import { UnavailableNotice } from '@/ui/UnavailableNotice';

interface Props {
  isLoading: boolean;
  /** Whether there are addresses could not be found out. */
  hasFailed: boolean;
  onRetry: () => void;
  onAdd: () => void;
}

/** Stands in the list's place while there are no addresses to show. */
export function NoAddresses({ isLoading, hasFailed, onRetry, onAdd }: Props) {
  if (isLoading) return <LoadingSpinner />;
  return (
    <View style={styles.view}>
      {hasFailed ? (
        <UnavailableNotice onRetry={onRetry} />
      ) : (
        <>
          <Title style={styles.centred}>No Address Added</Title>
          <Text style={[styles.centred, styles.text]}>
            Save delivery address here and select it during Checkout
          </Text>
          <ButtonSolid title="ADD ADDRESS NOW" onPress={onAdd} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { paddingHorizontal: 30, gap: 15 },
  centred: { textAlign: 'center' },
  text: { lineHeight: 22, color: colors.PRIMARY },
});
