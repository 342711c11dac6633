/*
 * Shows the discount tiers, with the turnover each one needs, in a sheet that the parent opens
 * through a ref. The tiers passed to `openModal` become the sheet's content, from which the rows
 * are drawn, so the component neither loads nor keeps them itself. Its link closes the sheet and
 * leads to a page of the website.
 */
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigateByUrl } from '@/api/navigateByUrl';
import { WEBSITE_HOST } from '@/config/constants';
import { useAppDispatch } from '@/store/hooks';
import { afterSheet } from '@/ui/afterSheet';
import { colors } from '@/ui/colors';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';
import { useSheet } from '@/ui/useSheet';
import type { Tier } from './useTiers';

export interface TierMinimalAmountModalHandle {
  /**
   * The caller supplies the tiers with each opening. Their `tier` numbers must differ, since they
   * serve as React keys; an empty list leaves just the headings and the link.
   */
  openModal: (tiers: Tier[]) => void;
}

/** The sheet that tells for which turnover a business customer gets which discount. */
export function TierMinimalAmountModal({ ref }: { ref: Ref<TierMinimalAmountModalHandle> }) {
  const dispatch = useAppDispatch();
  const sheet = useSheet<Tier[]>();
  useImperativeHandle(ref, () => ({ openModal: sheet.open }));

  // Closes the sheet first and hands the navigation to `afterSheet`, so that the page isn't opened
  // from within a sheet that is still on display.
  const findOutMore = () => {
    sheet.close();
    const url = `${WEBSITE_HOST}/pages/static/offer_for_b2b/`;
    afterSheet(() => void dispatch(navigateByUrl({ url })));
  };

  return (
    <ConfirmModal sheet={sheet} title="Tier" titleEnd="Minimal Amount" swipeDirection={false}>
      <View style={styles.row}>
        <Text style={styles.heading}>Discount Level</Text>
        <Text style={[styles.heading, styles.amount]}>Minimal Turnover Threshold</Text>
      </View>
      {sheet.content?.map(({ tier, amount }) => (
        <View key={tier} style={styles.row}>
          <Text style={styles.text}>{`Tier ${tier}`}</Text>
          <Text style={[styles.text, styles.amount]}>{formatMoney(amount)}</Text>
        </View>
      ))}
      <View style={styles.link}>
        <TextLink title="Find out more" onPress={findOutMore} />
      </View>
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 15,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.INPUT_BORDER,
  },
  heading: { flexShrink: 1, fontSize: 14, fontFamily: fonts.semiBold, color: colors.PRIMARY },
  text: { fontSize: 14, color: colors.PRIMARY },
  amount: { textAlign: 'right' },
  link: { marginTop: 15 },
});
