/*
 * Shows the company's GST status on a card. Without a number, the card has a link that opens the
 * sheet for adding one, and hands it the addresses at that moment.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CustomerAddress } from '@/api/records/customer';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { AddGstModal, type AddGstModalHandle } from './AddGstModal';

interface Props {
  /**
   * Decides the icon's colour, the title and whether the link is offered. It comes from the
   * parent, so the card changes only when the parent passes a new value.
   */
  hasGst: boolean;
  addresses: CustomerAddress[];
}

/** Shows whether the company has a GST number, which GST invoices need. If not, it can add one. */
export function BusinessGstView({ hasGst, addresses }: Props) {
  // The sheet is rendered whatever hasGst says. So it stays mounted when a saved number turns
  // hasGst to true and the link disappears, and can still finish closing.
  const sheet = useRef<AddGstModalHandle>(null);
  return (
    <ShadowContainer style={styles.card} contentContainerStyle={styles.content}>
      <Icons
        name="gst"
        width={38}
        height={38}
        fill={hasGst ? colors.MAIN_ACTION : colors.MENU_ICON}
      />
      <View style={styles.texts}>
        <Text style={styles.title}>{`Business with ${hasGst ? 'a' : 'no'} registered GST`}</Text>
        {hasGst ? (
          <Text style={styles.text}>You can receive GST invoices</Text>
        ) : (
          <Pressable
            role="button"
            hitSlop={10}
            onPress={() => sheet.current?.openModal({ address: addresses })}
          >
            <Text style={[styles.text, styles.link]}>I want to receive GST invoices</Text>
          </Pressable>
        )}
      </View>
      <AddGstModal ref={sheet} />
    </ShadowContainer>
  );
}

const styles = StyleSheet.create({
  card: { marginVertical: 20 },
  content: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 5 },
  title: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
  text: { fontSize: 14, color: colors.PRIMARY },
  link: { textDecorationLine: 'underline' },
});
