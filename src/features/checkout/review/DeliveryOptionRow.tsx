/*
 * Draws a delivery option as a row with its name, arrival estimate and price. The row holds no
 * state: a press on its main part goes to onPress, and a press on the marker goes to onShowPoint.
 * They are separate pressables side by side, so looking at a pickup point doesn't select it.
 */
import { StyleSheet, View } from 'react-native';
import type { DeliveryOption, PickupPoint } from '@/api/records/checkout';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { Icons } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { TooltipView } from '@/ui/TooltipView';
import { getDeliveryEtaString } from './getDeliveryEtaString';

interface Props {
  option: DeliveryOption;
  /** There are others to choose from. */
  hasOthers?: boolean;
  /**
   * Read out as the checked state only if there is an onPress, since the row is no radio button
   * without one.
   */
  isSelected?: boolean;
  /** Without it there is nothing to choose. */
  onPress?: () => void;
  /** Opens the sheet with the pickup point. */
  onShowPoint: (selfPickup: PickupPoint) => void;
}

/** One delivery option of a package. */
export function DeliveryOptionRow({
  option,
  hasOthers = false,
  isSelected = false,
  onPress,
  onShowPoint,
}: Props) {
  // An unavailable option can still be pressed, which lets the parent explain why it can't be
  // chosen. It loses its estimate, shows N/A as its price and, if a reason is given, gets a
  // tooltip with it.
  const { name, type, isAvailable, deliveryTotal, option: details } = option;
  // Present only for an option with a pickup point, and the marker depends on it rather than on
  // the type.
  const selfPickup = details?.info;
  return (
    <View style={styles.row}>
      <Pressable
        role={onPress && 'radio'}
        aria-checked={onPress && isSelected}
        disabled={!onPress}
        onPress={onPress}
        style={styles.choice}
      >
        {hasOthers && (
          <View
            style={[styles.ring, isSelected && styles.selected, !isAvailable && styles.noRing]}
          />
        )}
        <View style={styles.texts}>
          <Text style={[styles.name, !isAvailable && styles.unavailable]}>{name}</Text>
          {isAvailable && <Text style={styles.eta}>{getDeliveryEtaString(option)}</Text>}
        </View>
        {type === 'express' && (
          <Icons
            name={isAvailable ? 'express-delivery' : 'express-delivery-unavailable'}
            width={37}
            height={25}
            fill={isAvailable ? colors.PRIMARY : UNAVAILABLE_COLOR}
          />
        )}
      </Pressable>
      {selfPickup && (
        <Pressable
          role="button"
          aria-label={`Self pickup point: ${selfPickup.name}`}
          hitSlop={10}
          onPress={() => onShowPoint(selfPickup)}
        >
          <Icons name="map-marker" width={22} height={22} />
        </Pressable>
      )}
      <Text
        style={[styles.price, !deliveryTotal && styles.free, !isAvailable && styles.unavailable]}
      >
        {isAvailable ? (formatMoney(deliveryTotal, { paise: true }) ?? 'FREE') : 'N/A'}
      </Text>
      {!isAvailable && details?.reason && (
        <TooltipView
          icon="question-circle"
          width={20}
          height={20}
          color={UNAVAILABLE_COLOR}
          message={details.reason}
        />
      )}
    </View>
  );
}

/**
 * Has to be declared before styles, which reads it as soon as the module loads.
 */
const UNAVAILABLE_COLOR = '#88a3bc';

/**
 * In a ring 20 wide, the selected border of 6 leaves a dot of 8 in the middle. noRing makes the
 * border transparent instead of dropping the ring, so the names stay aligned. The unavailable
 * style is applied after free, so its colour wins for an option that costs nothing.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  choice: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  ring: { width: 20, height: 20, borderRadius: 10, borderWidth: 1, borderColor: '#c0cce6' },
  selected: { borderWidth: 6, borderColor: colors.PRIMARY },
  noRing: { borderColor: 'transparent' },
  texts: { flexShrink: 1, gap: 2 },
  name: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
  eta: { fontSize: 12, color: colors.BLOCK_TEXT },
  price: { fontSize: 14, color: colors.PRIMARY },
  free: { color: colors.MAIN_ACTION },
  unavailable: { color: UNAVAILABLE_COLOR },
});
