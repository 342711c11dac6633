import {
  ActivityIndicator,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { ButtonOutlined } from './ButtonOutlined';
import { colors } from './colors';
import { FadingModal } from './FadingModal';
import { fonts } from './fonts';
import { Text } from './Text';

interface Props {
  loading: boolean;
  message?: string;
  subtitle?: string;
  style?: StyleProp<ViewStyle>;
  messageStyle?: StyleProp<TextStyle>;
  /** Adds a cancel button. The phone's back button then cancels, too. */
  onCancel?: () => void;
}

/** Blocks the whole screen while something long is under way. */
export function LoadingModal({ loading, message, subtitle, style, messageStyle, onCancel }: Props) {
  const hasText = Boolean(message || subtitle);
  return (
    <FadingModal visible={loading} backdropOpacity={0.55} onRequestClose={onCancel}>
      <View role="status" style={[styles.box, hasText && styles.boxWithText, style]}>
        <ActivityIndicator
          size="large"
          aria-label="Loading"
          color={hasText ? colors.PRIMARY : colors.GREY_LIGHT}
          style={hasText && styles.spinner}
        />
        {message && <Text style={[styles.message, messageStyle]}>{message}</Text>}
        {subtitle && <Text style={[styles.subtitle, messageStyle]}>{subtitle}</Text>}
        {onCancel && <ButtonOutlined title="CANCEL" onPress={onCancel} style={styles.cancel} />}
      </View>
    </FadingModal>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 180,
    minHeight: 180,
    padding: 20,
  },
  boxWithText: {
    width: 240,
    backgroundColor: '#fff',
    borderWidth: 1,
    borderColor: colors.GREY_LIGHT,
    borderRadius: 5,
  },
  spinner: { marginBottom: 10 },
  message: {
    marginVertical: 5,
    fontSize: 15,
    fontFamily: fonts.bold,
    color: colors.PRIMARY,
    textAlign: 'center',
  },
  subtitle: { marginTop: 5, fontSize: 14, color: colors.PRIMARY, textAlign: 'center' },
  cancel: { marginTop: 15 },
});
