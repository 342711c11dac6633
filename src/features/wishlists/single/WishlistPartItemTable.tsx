/*
 * Lays out a part in the three columns that it shares with the table's head. The number and name
 * lead to the product's page; the last column shows the price of a part in stock, or else a button
 * that asks the parent to find replacements. Selection and loading belong to the parent, so the
 * row only reports presses.
 */
import { StyleSheet, View } from 'react-native';
import { push } from '@/api/navigationService';
import type { PartListItem } from '@/api/records/parts';
import { isInStock } from '@/store/isInStock';
import { colors } from '@/ui/colors';
import { formatMoney } from '@/ui/formatMoney';
import { Icons } from '@/ui/Icons';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { PartCheckbox } from './PartCheckbox';
import { tableColumns } from './tableColumns';

interface Props {
  item: PartListItem;
  selected: boolean;
  /**
   * Gets the wanted state but no id, so the parent has to bind the part when it renders the row.
   */
  onChangeSelected: (isSelected: boolean) => void;
  /** The part's replacements are loading. */
  crossLinkListLoading: boolean;
  /**
   * Gets this part's id. The button is disabled while `crossLinkListLoading` is set, so the same
   * row can't ask twice at once.
   */
  openWishlistChooseReplacementModal: (partId: number) => void;
}

/** One part of the list as a row of the table. */
export function WishlistPartItemTable({
  item,
  selected,
  onChangeSelected,
  crossLinkListLoading,
  openWishlistChooseReplacementModal,
}: Props) {
  // `brand` may be missing; its column then stays empty but in place. `packQty` is mentioned only
  // above 1: with 5 the row adds "Sold in packs of 5", with 1 it shows the price alone.
  const { id, name, number, brand, packQty } = item;
  // The offer's price is read only after `isInStock` has accepted the part, so keep that read
  // inside its branch.
  return (
    <View style={styles.row}>
      <View style={[tableColumns.number, styles.part]}>
        <PartCheckbox label={`${name} ${number}`} checked={selected} onChange={onChangeSelected} />
        <PressableView style={styles.facts} onPress={() => push('Product', { partId: id })}>
          <Text style={styles.number}>{number}</Text>
          <Text style={styles.name}>{name}</Text>
        </PressableView>
      </View>
      <Text style={[tableColumns.brand, styles.brand]}>{brand?.name}</Text>
      <View style={tableColumns.price}>
        {isInStock(item) ? (
          <>
            <Text style={styles.price}>{formatMoney(item.offer.price, { paise: true })}</Text>
            {packQty > 1 && <Text style={styles.pack}>Sold in packs of {packQty}</Text>}
          </>
        ) : (
          <PressableView
            aria-label={`Out of stock: find a replacement for ${name} ${number}`}
            disabled={crossLinkListLoading}
            hitSlop={10}
            onPress={() => openWishlistChooseReplacementModal(id)}
            style={styles.replacement}
          >
            <Text style={styles.outOfStock}>Out of stock</Text>
            {crossLinkListLoading ? (
              <LoadingSpinner size="small" />
            ) : (
              <Icons name="replaced" width={20} height={20} fill={colors.PRODUCT_UNAVAILABLE} />
            )}
          </PressableView>
        )}
      </View>
    </View>
  );
}

/**
 * The row's gap of 8 matches that of the table's head in `WishlistParts`. Change both together, or
 * the columns no longer line up.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.SEPARATOR,
  },
  part: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  facts: { flex: 1, gap: 2 },
  number: { fontSize: 13, color: colors.PRIMARY, textDecorationLine: 'underline' },
  name: { fontSize: 12, color: colors.PRODUCT_LABEL },
  brand: { fontSize: 12, color: colors.PRIMARY },
  price: { fontSize: 13, color: '#000' },
  pack: { fontSize: 10, color: colors.PRIMARY, textAlign: 'center' },
  replacement: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  outOfStock: {
    flexShrink: 1,
    fontSize: 12,
    color: colors.PRODUCT_UNAVAILABLE,
    textAlign: 'right',
    textTransform: 'uppercase',
  },
});
