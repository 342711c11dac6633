import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import type { Paise } from '@/api/records/parts';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { useRemoteRecord } from '@/platform/useRemoteConfig';
import { showAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';

interface Props {
  subtotal: Paise;
  labelStyle?: StyleProp<TextStyle>;
  /** The style of the number of points. The icons take its colour, too. */
  textStyle?: StyleProp<TextStyle>;
  iconColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** How many points an order earns. Renders nothing if it earns none. */
export function TarvelPointsEarnedView({
  subtotal,
  labelStyle,
  textStyle,
  iconColor,
  style,
}: Props) {
  const dispatch = useAppDispatch();
  const programme = useRemoteRecord(REMOTE_CONFIG_KEYS.CONFIG_POINTS);
  const earned = useRemoteRecord(REMOTE_CONFIG_KEYS.CONFIG_POINTS_EARNED);

  const percent = earned?.valuePercent;
  const points = typeof percent === 'number' ? Math.floor((subtotal * percent) / 10_000) : 0;
  if (!programme || points <= 0 || typeof earned?.label !== 'string') return null;

  const { hint } = programme;
  const explain = () => {
    if (typeof hint === 'string') dispatch(showAlert({ alertHeader: '', alertMessage: hint }));
  };
  const color = StyleSheet.flatten(textStyle)?.color;
  return (
    <PressableView disabled={!hint} onPress={explain} style={[styles.row, style]}>
      <View style={styles.labelRow}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.label, labelStyle]}>
          {earned.label}
        </Text>
        <Icons name="info" width={22} height={22} fill={iconColor ?? color ?? colors.MENU_ICON} />
      </View>
      <Icons name="coin" width={16} height={16} fill={color} />
      <Text style={[styles.points, textStyle]}>{points}</Text>
    </PressableView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  labelRow: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  label: { flexShrink: 1, fontSize: 14, color: colors.PRIMARY },
  points: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
});
