import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from './colors';

export function HorizontalLine({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.line, style]} />;
}

const styles = StyleSheet.create({
  line: { flexShrink: 1, width: '100%', height: 1, backgroundColor: colors.INPUT_BORDER },
});
