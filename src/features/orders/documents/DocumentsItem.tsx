/*
 * Renders one document as a card, with its facts on the left and a column for the download button
 * on the right. It keeps no state: the parent says whether a download is running and handles both
 * presses. The order number is what opens the order, not the card as a whole.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { DocumentsGridEntry } from '@/api/records/documents';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { formatAmount } from '../formatAmount';
import { formatDay } from '../orderDates';

interface Props {
  document: DocumentsGridEntry;
  /**
   * Swaps the icon for a spinner but doesn't disable the button, so `onDownload` can be called
   * again while a download is running, and its handler has to cope with that.
   */
  isDownloading: boolean;
  /** Opens the document's order. */
  onPress: () => void;
  /**
   * Called by the download button, which isn't rendered for a type without a
   * `documentTemplateKey`.
   */
  onDownload: () => void;
}

/** A card in the list of all documents. */
export function DocumentsItem({ document, isDownloading, onPress, onDownload }: Props) {
  // `number` may be missing or empty. The card then shows a dash, and `trim` removes the space
  // that would otherwise end the button's label, as in `Download Invoice `.
  const { type, number, orderNumber, total, date } = document;
  return (
    <ShadowContainer style={styles.card} contentContainerStyle={styles.row}>
      <View style={styles.facts}>
        <ParameterValueView label={`${type.label} #`} value={number || '–'} />
        <ParameterValueView
          label="Order #"
          valueComponent={
            <PressableView aria-label={`Open order ${orderNumber}`} hitSlop={10} onPress={onPress}>
              <Text style={styles.order}>{orderNumber}</Text>
            </PressableView>
          }
        />
        <ParameterValueView label="Amount" value={formatAmount(total)} />
        <ParameterValueView label="Date" value={formatDay(date)} />
      </View>
      <View style={styles.end}>
        {type.documentTemplateKey && (
          <PressableView
            aria-label={`Download ${type.label} ${number || ''}`.trim()}
            aria-busy={isDownloading}
            onPress={onDownload}
            style={styles.download}
          >
            {isDownloading ? (
              <ActivityIndicator color={colors.PRIMARY} />
            ) : (
              <Icons name="download" width={24} height={24} fill={colors.PRIMARY} />
            )}
          </PressableView>
        )}
      </View>
    </ShadowContainer>
  );
}

/**
 * The column's width and the button's height. The button has no width of its own and stretches to
 * the column, so it is 50 by 50, and a radius of 25 makes it a circle.
 */
const BUTTON_SIZE = 50;

const styles = StyleSheet.create({
  card: { marginBottom: 15 },
  row: { flexDirection: 'row', alignItems: 'center', padding: 15, paddingBottom: 0 },
  facts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  order: {
    fontSize: 14,
    fontFamily: fonts.bold,
    color: colors.PRIMARY,
    textDecorationLine: 'underline',
  },
  // Keep the button's width in cards that can't be downloaded, so that all columns are aligned.
  end: { width: BUTTON_SIZE, paddingBottom: 15 },
  download: {
    alignItems: 'center',
    justifyContent: 'center',
    height: BUTTON_SIZE,
    borderRadius: BUTTON_SIZE / 2,
    backgroundColor: '#eff0f1',
  },
});
