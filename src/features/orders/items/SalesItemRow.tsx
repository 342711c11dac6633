/*
 * Lays out the units from one seller as a wrapping row of labelled cells, with an optional
 * three-dot menu button at the end. It keeps no state: the parent decides whether the part counts
 * as replaced, whether a delivery date may appear and whether there are any actions. Presses are
 * passed back through the callbacks.
 */
import { StyleSheet, View } from 'react-native';
import type { SalesItem } from '@/api/records/orders';
import { colors } from '@/ui/colors';
import { formatDate } from '@/ui/formatDate';
import { Icons } from '@/ui/Icons';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { Pressable } from '@/ui/Pressable';
import { noPointerEvents, PressableArea } from '@/ui/PressableArea';
import { formatAmount } from '../formatAmount';
import { PartNumber } from '../PartNumber';

interface Props {
  item: SalesItem;
  /** The seller sends another part than was ordered. */
  isReplaced: boolean;
  /**
   * Permits the delivery date but doesn't guarantee it: the cell also needs an estimated_delivery
   * in the item.
   */
  hasEta: boolean;
  /**
   * The last row of a group has no line below it.
   */
  isLast: boolean;
  /**
   * Runs for the product number's area. What opens is the parent's choice; here isReplaced changes
   * just the spoken label and the icon.
   */
  onPress: () => void;
  onPressNumber: (altNumbers: string[]) => void;
  /** Opens the menu of actions. If it is missing, the row has no menu button. */
  onOpenActions?: () => void;
}

/** Units of an ordered part that one seller sends. */
export function SalesItemRow({
  item,
  isReplaced,
  hasEta,
  isLast,
  onPress,
  onPressNumber,
  onOpenActions,
}: Props) {
  // estimated_delivery is in Unix seconds while Date takes milliseconds, hence the factor of 1000
  // below. A date of 0 or null leaves the cell out. warehouse_name goes through Boolean because
  // React Native fails on an empty string rendered directly in a View.
  const { warehouse_name, estimated_delivery, number, alt_numbers, qty, price } = item;
  return (
    <View style={[styles.row, !isLast && styles.line]}>
      <View style={styles.cells}>
        {Boolean(warehouse_name) && <ParameterValueView label="Seller" value={warehouse_name} />}
        {hasEta && estimated_delivery ? (
          <ParameterValueView
            label="Estimated Delivery"
            value={formatDate(new Date(estimated_delivery * 1000), "DD MMM' YY")}
          />
        ) : null}
        <ParameterValueView
          label="Product No."
          valueComponent={
            <PressableArea
              label={isReplaced ? `Replaced with ${number}` : `Open ${number}`}
              onPress={onPress}
              style={styles.number}
            >
              {isReplaced && (
                <View style={noPointerEvents}>
                  <Icons name="replaced" width={15} height={15} fill={colors.MAIN_ACTION} />
                </View>
              )}
              <PartNumber number={number} altNumbers={alt_numbers} onPress={onPressNumber} />
            </PressableArea>
          }
        />
        <ParameterValueView label="Price" value={`${qty} × ${formatAmount(price)}`} />
      </View>
      {onOpenActions ? (
        <Pressable
          role="button"
          aria-label={`Actions for ${number}`}
          hitSlop={10}
          onPress={onOpenActions}
          style={styles.menu}
        >
          <View style={styles.dot} />
          <View style={styles.dot} />
          <View style={styles.dot} />
        </Pressable>
      ) : (
        <View style={styles.noMenu} />
      )}
    </View>
  );
}

/**
 * The 14 of noMenu follows from the menu style: a dot of 4 plus a padding of 10 on both sides
 * gives 24, and the right margin of -10 takes 10 off. Change these values together, or the cells
 * of rows with and without a menu wrap at different widths.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingTop: 12, paddingHorizontal: 10 },
  line: { borderBottomWidth: 1, borderColor: '#e8edf6' },
  cells: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  number: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  menu: { gap: 4, padding: 10, marginRight: -10 },
  // The width of the menu button, to align the cells with those of other rows.
  noMenu: { width: 14 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: colors.PRIMARY },
});
