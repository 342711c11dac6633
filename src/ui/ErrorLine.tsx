import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { colors } from './colors';
import { Text } from './Text';
import { useAnnouncement } from './useAnnouncement';

interface Props {
  text: string | undefined;
  style?: StyleProp<TextStyle>;
}

/** The line under a form field. It keeps its place while there is no error, so that no form jumps. */
export function ErrorLine({ text, style }: Props) {
  useAnnouncement(text);
  return (
    <Text role={text ? 'alert' : undefined} aria-live="polite" style={[styles.line, style]}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 20, paddingVertical: 2, fontSize: 12, color: colors.ERROR_MESSAGE },
});
