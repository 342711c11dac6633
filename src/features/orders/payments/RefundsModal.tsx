/*
 * Shows refunds in a sheet that the parent opens through a ref rather than with props. The refunds
 * given to `openModal` go to the sheet, and the rows are drawn from the sheet's content, so the
 * list isn't kept anywhere else here.
 */
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Refund } from '@/api/records/payments';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { useSheet } from '@/ui/useSheet';
import { formatAmount } from '../formatAmount';
import { formatDateTime } from '../orderDates';

export interface RefundsModalHandle {
  openModal: (refunds: Refund[]) => void;
}

export function RefundsModal({ ref }: { ref: Ref<RefundsModalHandle> }) {
  // The content can be undefined, in which case no rows are drawn.
  const sheet = useSheet<Refund[]>();
  // Only opening is exposed; the CLOSE button is wired to the sheet inside. Without a dependency
  // list the handle is rebuilt on each render, so it refers to the current `sheet.open`.
  useImperativeHandle(ref, () => ({ openModal: sheet.open }));
  return (
    <ConfirmModal
      sheet={sheet}
      title="Refunds"
      buttonTitle="CLOSE"
      swipeDirection={false}
      onConfirm={sheet.close}
    >
      {sheet.content?.map(({ transaction_id, createdat, status, updatedat, total }, index) => (
        <View key={index} style={[styles.refund, index > 0 && styles.later]}>
          <ParameterValueView label="Transaction Id" value={transaction_id || '-'} />
          <ParameterValueView label="Date" value={formatDateTime(createdat)} />
          <ParameterValueView label="Status" value={status} />
          <ParameterValueView label="Updated" value={formatDateTime(updatedat)} />
          <ParameterValueView label="Amount" value={formatAmount(total)} />
        </View>
      ))}
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({
  refund: { flexDirection: 'row', flexWrap: 'wrap' },
  later: { paddingTop: 15, borderTopWidth: 1, borderColor: '#e6ecf1' },
});
