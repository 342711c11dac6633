import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '@/ui/colors';
import { Icons, type IconName } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { floating } from './floating';

interface Props {
  icon: IconName;
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A button that lies on the map. */
export const RoundButton = ({ icon, label, onPress, style }: Props) => (
  <PressableView aria-label={label} onPress={onPress} style={[floating, styles.button, style]}>
    <Icons name={icon} width={20} height={20} fill={colors.PRIMARY} />
  </PressableView>
);

const styles = StyleSheet.create({
  button: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
  },
});
