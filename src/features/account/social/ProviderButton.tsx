import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { Icons, type IconName } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';

interface Props {
  /** Such as "Google". */
  name: string;
  icon: IconName;
  iconColor?: string;
  /** Whether the provider is linked to the signed-in account; undefined if the button signs in. */
  connected?: boolean;
  isBusy?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

function getLabel({ name, connected }: Props) {
  if (connected === undefined) return `Sign in with ${name}`;
  return connected ? `Disconnect ${name}` : `Connect ${name}`;
}

/** The square button of one way to sign in, with a badge when the account has it. */
export function ProviderButton(props: Props) {
  const { icon, iconColor, connected, isBusy = false, disabled = false, onPress } = props;
  return (
    <PressableView
      aria-label={getLabel(props)}
      aria-busy={isBusy}
      disabled={disabled || isBusy}
      onPress={onPress}
      style={[styles.button, disabled && !isBusy && styles.disabled]}
    >
      <Icons
        name={icon}
        width={40}
        height={40}
        fill={iconColor}
        style={isBusy && styles.busyIcon}
      />
      {isBusy && <ActivityIndicator size="large" color={colors.PRIMARY} style={styles.spinner} />}
      {connected && (
        <View style={styles.badge}>
          <Icons name="verified" width={18} height={18} />
        </View>
      )}
    </PressableView>
  );
}

const styles = StyleSheet.create({
  button: {
    padding: 7,
    borderWidth: 1,
    borderColor: colors.INPUT_BORDER,
    borderRadius: 5,
  },
  disabled: { opacity: 0.5 },
  busyIcon: { opacity: 0.2 },
  spinner: StyleSheet.absoluteFill,
  badge: { position: 'absolute', right: -7, bottom: -7 },
});
