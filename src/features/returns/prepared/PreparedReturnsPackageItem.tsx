/*
 * Shows one prepared part with its picture, price and quantity, and lets the customer edit or
 * remove it. Editing is left to the parent, while removal happens here: the stored package is
 * changed first, then the photos are deleted, and then the parent is told. The picture and the
 * name both lead to the product's page.
 */
import { StyleSheet, View } from 'react-native';
import { push } from '@/api/navigationService';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { FadeText } from '@/ui/FadeText';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { TooltipView } from '@/ui/TooltipView';
import { deleteReturnPhotos } from '../media/deleteReturnPhotos';
import { PartFact } from '../parts/PartFact';
import { PartPicture } from '../parts/PartPicture';
import { changePreparedReturn } from '../preparedReturns';
import type { ReturnsPackage, ReturnsPackageItem } from '../ReturnsPackage';
import { excludeSent } from '../unconfirmedReturns';
import { tryToStore } from './tryToStore';

interface Props {
  item: ReturnsPackageItem;
  /** The package that contains the item. */
  prepared: ReturnsPackage;
  /** Called after the item was removed from the device. */
  successUpdate: () => void;
  editItem: (item: ReturnsPackageItem) => void;
}

/** A part that the customer has prepared to be returned. */
export function PreparedReturnsPackageItem({ item, prepared, successUpdate, editItem }: Props) {
  // `price` is per unit, in paise, and is multiplied by `qty` for display: 2 units at 90550 come
  // to 181100. A price of 0 hides the line.
  const { id, partId, partName, price, qty, photos } = item;
  const remove = () => {
    // Works on the package that it is given rather than on the `prepared` prop, so it doesn't
    // write back this render's copy of the other items. Items are told apart by `id`, since
    // several can be units of the same delivery.
    const leaveOut = (before: ReturnsPackage) => ({
      ...before,
      items: before.items.filter((other) => other.id !== id),
    });
    // If the change couldn't be stored, stop here: the item is still in the package and needs its
    // photos, and the parent has nothing to update.
    if (!tryToStore(() => changePreparedReturn(prepared, leaveOut))) return;
    // Delete the photos last: until here, the stored item referred to them.
    void deleteReturnPhotos(excludeSent(prepared.customerId, photos));
    // Runs without waiting for the photos to be deleted, so the screen doesn't depend on how that
    // ends.
    successUpdate();
  };
  // Built once because it is shown in one of two ways: plainly, or within a tooltip that explains
  // why the quantity was reduced.
  const quantity = (
    <PartFact isShort label="Qty">
      {qty}
    </PartFact>
  );
  return (
    <View style={styles.item}>
      <View style={styles.row}>
        <PressableView aria-label={`Open ${partName}`} onPress={() => push('Product', { partId })}>
          <PartPicture image={item.partImage} />
        </PressableView>
        <View style={styles.facts}>
          <FadeText
            onPress={() => push('Product', { partId })}
            containerStyle={styles.line}
            style={styles.name}
          >
            {partName}
          </FadeText>
          {price > 0 && (
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.price}>
              {formatMoney(price * qty, { paise: true })}
            </Text>
          )}
          <PartFact label="P/N">{item.partNumber}</PartFact>
          <PartFact label="Brand">{item.brandName}</PartFact>
          {item.isQuantityReduced ? (
            <TooltipView
              textComponent={() => quantity}
              width={20}
              height={20}
              color={colors.ERROR_MESSAGE}
              message="The original quantity is no longer available for return, quantity was reduced"
            />
          ) : (
            quantity
          )}
        </View>
      </View>
      <View style={styles.row}>
        <ButtonOutlined
          title="Edit"
          aria-label={`Edit ${partName}`}
          onPress={() => editItem(item)}
          style={styles.button}
          textStyle={styles.buttonText}
        />
        <ButtonOutlined
          title="Remove"
          aria-label={`Remove ${partName}`}
          onPress={remove}
          style={styles.button}
          textStyle={styles.buttonText}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { gap: 10 },
  row: { flexDirection: 'row', gap: 10 },
  facts: { flex: 1, gap: 3 },
  line: { flexGrow: 0 },
  name: { fontSize: 15, lineHeight: 22, fontFamily: fonts.bold, color: colors.PRIMARY },
  price: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  button: { flex: 1 },
  buttonText: { fontSize: 12, textTransform: 'uppercase' },
});
