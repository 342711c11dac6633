/*
 * Shows one document's facts and requests its lines as soon as the card appears, not when the
 * button is pressed. The button can then pass loaded lines straight to `onOpenDetails`. The
 * download is left to the parent, which also reports whether it is running.
 */
import { StyleSheet, View } from 'react-native';
import type {
  CustomerDocumentItem,
  DocumentTypeInfo,
  OrderDocument,
} from '@/api/records/documents';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { documentsApi } from '../documentsApi';
import { formatAmount } from '../formatAmount';
import { formatDay } from '../orderDates';

interface Props {
  /**
   * The parent has to add `type` to the order's record: `apiKey` goes into the query for the
   * lines, and `documentTemplateKey` decides whether there is a download button.
   */
  document: OrderDocument & { type: DocumentTypeInfo };
  isDownloading: boolean;
  onDownload: () => void;
  onOpenDetails: (lines: CustomerDocumentItem[]) => void;
}

/** The card of one document, with buttons to view its lines and to download it. */
export function OrderDocumentsItem({ document, isDownloading, onDownload, onOpenDetails }: Props) {
  const { id, type, number, sellerName } = document;
  // The id isn't enough as an argument, since documents of two kinds may share it: `type` keeps
  // their cache entries apart.
  const { data, isFetching, refetch } = documentsApi.useGetCustomerDocumentItemsQuery({
    id,
    type: type.apiKey,
  });
  // An empty array is truthy, so a document without lines still opens its details. A press that
  // has to request the lines again doesn't open them afterwards: that takes another press.
  return (
    <ShadowContainer contentContainerStyle={styles.card}>
      <View style={styles.facts}>
        <ParameterValueView label="Type" value={type.label} />
        {number && <ParameterValueView label="Number" value={number} />}
        <ParameterValueView label="Date" value={formatDay(document.date)} />
        {sellerName && <ParameterValueView label="Seller" value={sellerName} />}
        <ParameterValueView label="Amount" value={formatAmount(document.amount)} />
        <ParameterValueView label="Tax Amount" value={formatAmount(document.taxAmount)} />
        <ParameterValueView label="Total Amount" value={formatAmount(document.totalAmount)} />
      </View>
      <View style={styles.buttons}>
        <ButtonOutlined
          fullWidth
          title="View Details"
          loading={isFetching}
          // If the lines have failed to load, request them again.
          onPress={() => (data ? onOpenDetails(data) : void refetch())}
          style={styles.button}
          textStyle={styles.buttonText}
        />
        {type.documentTemplateKey && (
          <ButtonSolid
            fullWidth
            title="Download"
            loading={isDownloading || isFetching}
            onPress={onDownload}
            style={styles.button}
            textStyle={styles.buttonText}
          />
        )}
      </View>
    </ShadowContainer>
  );
}

/**
 * `flex: 1` gives both buttons half of the row, and a single one all of it.
 */
const styles = StyleSheet.create({
  card: { padding: 15 },
  facts: { flexDirection: 'row', flexWrap: 'wrap' },
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
  buttonText: { fontSize: 12, textTransform: 'uppercase' },
});
