/*
 * Shows a document's lines in a sheet that the parent opens through a ref instead of props.
 * `openModal` hands the number and the lines to `useSheet`, whose content then feeds the title and
 * the rows, so the parent needn't keep them.
 */
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CustomerDocumentItem } from '@/api/records/documents';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { useSheet } from '@/ui/useSheet';
import { formatAmount } from '../formatAmount';

export interface InvoiceDetailsModalHandle {
  openModal: (number: string | null, lines: CustomerDocumentItem[]) => void;
}

/** The sheet with the lines of one document. */
export function InvoiceDetailsModal({ ref }: { ref: Ref<InvoiceDetailsModalHandle> }) {
  const sheet = useSheet<{ number: string | null; lines: CustomerDocumentItem[] }>();
  // Without content there are no rows, and the title is just `Invoice`, as `trim` removes the
  // space after it. A document without a number gets the same title.
  const { number, lines = [] } = sheet.content ?? {};
  // Without a dependency list, the handle is renewed on each render and so uses the current
  // `sheet`. Call it through the ref instead of keeping `openModal`.
  useImperativeHandle(ref, () => ({
    openModal: (newNumber, newLines) => sheet.open({ number: newNumber, lines: newLines }),
  }));
  // The index will do as a key: the lines aren't reordered, and another opening replaces them all.
  return (
    <ConfirmModal
      sheet={sheet}
      title={`Invoice ${number || ''}`.trim()}
      titleStyle={styles.title}
      swipeDirection={false}
      buttonTitle="CLOSE"
      onConfirm={sheet.close}
    >
      {lines.map((line, index) => (
        <View key={index} style={[styles.line, index > 0 && styles.nextLine]}>
          <ParameterValueView label="Item Code" value={line.partNumber || '-'} />
          <ParameterValueView label="Description" value={line.description} />
          <ParameterValueView label="HSN" value={line.hsn} />
          <ParameterValueView label="Qty" value={line.qty} />
          <ParameterValueView label="Amount" value={formatAmount(line.amount)} />
          <ParameterValueView label="Tax Rate" value={`${line.gstPercent}%`} />
          <ParameterValueView label="Tax Amount" value={formatAmount(line.gstAmount)} />
          <ParameterValueView label="Total Amount" value={formatAmount(line.total)} />
        </View>
      ))}
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 18 },
  line: { flexDirection: 'row', flexWrap: 'wrap' },
  nextLine: { paddingTop: 15, borderTopWidth: 1, borderColor: '#e6ecf1' },
});
