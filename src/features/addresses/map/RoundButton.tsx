/*
 * Draws a white 40 by 40 control holding one icon, or a spinner while `loading` also disables the
 * press.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '@/ui/colors';
import { Icons, type IconName } from '@/ui/Icons';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PressableView } from '@/ui/PressableView';
import { floating } from './floating';

interface Props {
  icon: IconName;
  /**
   * The button shows no text, so this is its only name for a screen reader.
   */
  label: string;
  /** Shows a spinner in place of the icon and takes no presses. */
  loading?: boolean;
  onPress: () => void;
  /**
   * Applied last, so it can override the size and background above as well as place the button.
   */
  style?: StyleProp<ViewStyle>;
}

/** A button that lies on the map. */
export const RoundButton = ({ icon, label, loading = false, onPress, style }: Props) => (
  <PressableView
    aria-label={label}
    disabled={loading}
    onPress={onPress}
    style={[floating, styles.button, style]}
  >
    {loading ? (
      <LoadingSpinner size="small" />
    ) : (
      <Icons name={icon} width={20} height={20} fill={colors.PRIMARY} />
    )}
  </PressableView>
);

/**
 * The radius is half the side, 40 / 2 = 20, which makes a circle.
 */
const styles = StyleSheet.create({
  button: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
  },
});
