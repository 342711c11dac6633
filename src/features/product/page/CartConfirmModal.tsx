import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { isSameId } from '@/api/isSameId';
import type { CartOffer } from '@/api/records/cart';
import type { SellerOffer } from '@/api/records/parts';
import { useAppSelector } from '@/store/hooks';
import { selectCartState } from '@/store/selectors';
import { afterSheet } from '@/ui/afterSheet';
import { colors } from '@/ui/colors';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { Text } from '@/ui/Text';
import { useSheet } from '@/ui/useSheet';

export interface CartConfirmModalHandle {
  /** Runs the action. If the cart already holds the part, the sheet asks for a confirmation first. */
  confirm: (offer: SellerOffer, action: () => void) => void;
}

interface Question {
  offer: SellerOffer;
  /** What the cart holds of the same part. */
  lines: CartOffer[];
  action: () => void;
}

/** The sheet that asks for a confirmation before a part is added to the cart a second time. */
export function CartConfirmModal({ ref }: { ref?: Ref<CartConfirmModalHandle> }) {
  const offers = useAppSelector((state) => selectCartState(state).offers);
  const sheet = useSheet<Question>();
  const question = sheet.content;

  const confirm: CartConfirmModalHandle['confirm'] = (offer, action) => {
    const lines = offers.filter(({ part, quantity }) => part.id === offer.part.id && quantity > 0);
    if (lines.length === 0) action();
    else sheet.open({ offer, lines, action });
  };
  useImperativeHandle(ref, () => ({ confirm }));
  const runAction = () => {
    sheet.close();
    // The customer has confirmed: run the action even if another screen is in front by then.
    if (question) afterSheet(question.action, () => true);
  };

  return (
    <ConfirmModal sheet={sheet} cancelButton buttonTitle="CONFIRM" onConfirm={runAction}>
      {question && <QuestionText {...question} />}
    </ConfirmModal>
  );
}

function QuestionText({ offer, lines }: Question) {
  const [line] = lines;
  if (!line || lines.some(({ id }) => isSameId(id, offer.id))) {
    return (
      <Text style={styles.text}>
        This product is already present in your cart. Would you like to add one more item anyway?
      </Text>
    );
  }
  return (
    <Text style={styles.text}>
      {"You're going to add this product sold by "}
      <Text style={styles.bold}>{offer.seller?.name}</Text>
      {' with a price of '}
      <Text style={styles.bold}>{formatMoney(offer.price)}</Text>
      {' to your cart.\nThe same product sold by '}
      <Text style={styles.bold}>{line.warehouseName}</Text>
      {' for '}
      <Text style={styles.bold}>{formatMoney(line.price)}</Text>
      {' is already present in your cart. Would you like to add it anyway?'}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 24, color: colors.PRIMARY },
  bold: { fontFamily: fonts.bold },
});
