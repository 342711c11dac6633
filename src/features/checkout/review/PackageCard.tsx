/*
 * Lays out a package of an order in a fixed frame: title, parts, delivery, total. The caller
 * decides what stands in the delivery part by passing children, and computes the total, so the
 * card itself has no state and no sums.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { CheckoutPackage } from '@/api/records/checkout';
import type { Paise } from '@/api/records/parts';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { formatMoney } from '@/ui/formatMoney';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { TotalRow } from '../success/TotalRow';
import { CheckoutProductsList } from './CheckoutProductsList';

interface Props {
  title: string;
  items: CheckoutPackage['items'];
  /**
   * Handed on to the list, where it turns the parts into links and their references into fixed
   * text.
   */
  isSuccessOrder?: boolean;
  /** The heading of `children`, which are the delivery options. */
  heading: string;
  /**
   * Delivery has to be included already: a subtotal of 10_000 and a delivery of 9_900 are passed
   * as 19_900 and shown as ₹199.00.
   */
  total: Paise;
  children: ReactNode;
}

/** One package of an order: its parts, delivery and total. */
export const PackageCard = ({ title, items, isSuccessOrder, heading, total, children }: Props) => (
  <ShadowContainer contentContainerStyle={styles.card}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <CheckoutProductsList isSuccessOrder={isSuccessOrder} items={items} />
    <Text style={styles.heading}>{heading}</Text>
    {children}
    <HorizontalLine />
    <TotalRow label="Package total:" value={formatMoney(total, { paise: true })} />
  </ShadowContainer>
);

const styles = StyleSheet.create({
  card: { gap: 12, padding: 15 },
  title: { fontSize: 18, fontFamily: fonts.bold, color: colors.PRIMARY },
  heading: { fontSize: 12, fontFamily: fonts.medium, color: colors.MENU_ICON },
});
