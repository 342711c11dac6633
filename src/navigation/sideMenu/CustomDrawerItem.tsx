import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { colors } from '@/ui/colors';
import { Icons, type IconName } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { SvgSource } from './SvgSource';

interface Props {
  label: string;
  icon?: IconName;
  /** The source of an SVG drawing, for rows without an `icon`. */
  iconApi?: string;
  /** A row of a submenu. */
  secondary?: boolean;
  /** Whether the row's submenu is closed. Rows without a submenu leave it out. */
  collapsed?: boolean;
  onPress: () => void;
}

const TURNING = { transitionProperty: 'transform', transitionDuration: 200 } as const;

/** One row of the side menu. */
export function CustomDrawerItem({
  label,
  icon,
  iconApi,
  secondary = false,
  collapsed,
  onPress,
}: Props) {
  const hasSubmenu = collapsed !== undefined;
  const iconSize = icon === 'document-list' ? 22 : 24;
  return (
    <PressableView
      aria-expanded={hasSubmenu ? !collapsed : undefined}
      style={[styles.row, secondary && styles.secondaryRow]}
      onPress={onPress}
    >
      <View style={styles.icon}>
        {icon && <Icons name={icon} width={iconSize} height={iconSize} fill={colors.MENU_ICON} />}
        {!icon && iconApi && <SvgSource source={iconApi} />}
      </View>
      <Text style={[styles.label, secondary && styles.secondaryLabel]}>{label}</Text>
      {hasSubmenu && (
        <Animated.View
          style={[
            styles.arrow,
            TURNING,
            { transform: [{ rotate: collapsed ? '90deg' : '-90deg' }] },
          ]}
        >
          <Icons name="angle-right" />
        </Animated.View>
      )}
    </PressableView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10, paddingHorizontal: 20 },
  secondaryRow: { paddingVertical: 8 },
  icon: { width: 30, height: 24, marginRight: 10, alignItems: 'center', justifyContent: 'center' },
  label: { flexShrink: 1, fontSize: 16, color: colors.PRIMARY },
  secondaryLabel: { color: colors.MENU_ICON },
  arrow: { marginLeft: 5 },
});
