import { StyleSheet, View } from 'react-native';
import { ButtonSolid } from './ButtonSolid';
import { colors } from './colors';
import { LoadingSpinner } from './LoadingSpinner';
import { Text } from './Text';
import { Title } from './Title';
import { UnavailableNotice } from './UnavailableNotice';

interface Props {
  isLoading: boolean;
  /** The list couldn't be loaded, so it may not be empty. */
  hasFailed: boolean;
  onRetry: () => void;
  title: string;
  /** What the list is good for. */
  text: string;
  buttonTitle: string;
  onAdd: () => void;
}

/** Shown in place of an empty list of saved things, such as cars, with a button to add the first one. */
export function EmptyList({ isLoading, hasFailed, onRetry, onAdd, ...texts }: Props) {
  if (isLoading) return <LoadingSpinner />;
  return (
    <View style={styles.view}>
      {hasFailed ? (
        <UnavailableNotice onRetry={onRetry} />
      ) : (
        <>
          <Title style={styles.title}>{texts.title}</Title>
          <Text style={styles.text}>{texts.text}</Text>
          <ButtonSolid title={texts.buttonTitle} onPress={onAdd} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { paddingHorizontal: 30, gap: 15 },
  title: { textAlign: 'center' },
  text: { lineHeight: 22, color: colors.PRIMARY, textAlign: 'center' },
});
