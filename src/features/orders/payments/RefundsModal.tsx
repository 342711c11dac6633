import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Refund } from '@/api/records/payments';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { toDayAndTime } from '../orderDates';
import { toAmount } from '../toAmount';

export interface RefundsModalHandle {
  openModal: (refunds: Refund[]) => void;
}

/** The sheet with what was paid back of one payment. */
export function RefundsModal({ ref }: { ref: Ref<RefundsModalHandle> }) {
  const sheet = useRef<ConfirmModalHandle>(null);
  const [refunds, setRefunds] = useState<Refund[]>([]);
  useImperativeHandle(ref, () => ({
    openModal(opened) {
      setRefunds(opened);
      sheet.current?.open(() => sheet.current?.close());
    },
  }));
  return (
    <ConfirmModal ref={sheet} title="Refunds" buttonTitle="CLOSE" swipeDirection={false}>
      {refunds.map(({ transaction_id, createdat, status, updatedat, total }, index) => (
        <View key={index} style={[styles.refund, index > 0 && styles.later]}>
          <ParameterValueView label="Transaction Id" value={transaction_id || '-'} />
          <ParameterValueView label="Date" value={toDayAndTime(createdat)} />
          <ParameterValueView label="Status" value={status} />
          <ParameterValueView label="Updated" value={toDayAndTime(updatedat)} />
          <ParameterValueView label="Amount" value={toAmount(total)} />
        </View>
      ))}
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({
  refund: { flexDirection: 'row', flexWrap: 'wrap' },
  later: { paddingTop: 15, borderTopWidth: 1, borderColor: '#e6ecf1' },
});
