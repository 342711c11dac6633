/*
 * Holds one set of sheets for a whole list, so that the cards needn't mount their own. The parent
 * opens them through the ref, passing the return or the numbers concerned. For a cancellation, the
 * return is kept as the content of the confirm sheet until the user confirms, and is read back
 * from there. Both cancelling and updating report through onChange.
 */
import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { EVENT_MY_RETURN_CANCEL } from '@/analytics/events';
import { FirebaseService } from '@/analytics/FirebaseService';
import { mayHaveChanged } from '@/api/BaseQueryError';
import type { SalesReturn } from '@/api/records/returns';
import { showErrorBody } from '@/api/showErrorBody';
import {
  AlternativePartNumberModal,
  type AlternativePartNumberModalHandle,
} from '@/features/checkout/AlternativePartNumberModal';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { Text } from '@/ui/Text';
import { useSheet } from '@/ui/useSheet';
import { ReturnRequestModal, type ReturnRequestModalHandle } from '../ReturnRequestModal';
import { useCancelSalesReturnMutation } from '../returnsApi';

export interface ReturnSheetsHandle {
  openCancelReturnModal: (returnItem: SalesReturn) => void;
  openReturnRequestModal: (returnItem: SalesReturn) => void;
  openNumbersModal: (altNumbers: string[]) => void;
}

interface Props {
  ref: Ref<ReturnSheetsHandle>;
  /**
   * Called when a return has changed, or may have. Queries in the RTK Query cache are refetched without this.
   */
  onChange?: () => void;
}

/** The sheets that the cards of a list share. */
export function ReturnSheets({ ref, onChange }: Props) {
  const dispatch = useAppDispatch();
  const [cancelSalesReturn, { isLoading: isCancelling }] = useCancelSalesReturnMutation();
  const cancelSheet = useSheet<SalesReturn>();
  const requestSheet = useRef<ReturnRequestModalHandle>(null);
  const numbersSheet = useRef<AlternativePartNumberModalHandle>(null);

  // Cancels by order and return id, not by item id, so it concerns the whole return, as the text
  // of the sheet warns.
  const cancel = async () => {
    const { orderId, returnId } = cancelSheet.content ?? {};
    // Both ids are needed for the request. Without one of them, nothing is sent: the sheet closes
    // and an error is shown instead.
    if (!orderId || !returnId) {
      cancelSheet.close();
      dispatch(showErrorBody({}));
      return;
    }
    // The mutation resolves with an error instead of throwing, so the sheet is closed after a
    // failure too.
    const { error } = await cancelSalesReturn({ orderId, returnId });
    cancelSheet.close();
    // A failed request may still have reached the server, so the list is also told when the
    // outcome is uncertain. Only an error that rules out a change is kept from it.
    if (!error || mayHaveChanged(error)) onChange?.();
  };
  // Without a dependency array the handle is rebuilt on every render, so its methods use the
  // current sheet.
  useImperativeHandle(ref, () => ({
    openCancelReturnModal(returnItem) {
      // Logged when the sheet is opened, so the event also counts cancellations that are not
      // confirmed.
      void FirebaseService.logEvent(EVENT_MY_RETURN_CANCEL);
      cancelSheet.open(returnItem);
    },
    openReturnRequestModal: (returnItem) =>
      requestSheet.current?.openModal({ formType: 'update', returnItem }),
    openNumbersModal: (altNumbers) => numbersSheet.current?.openModal(altNumbers),
  }));
  return (
    <>
      <ConfirmModal
        sheet={cancelSheet}
        title="Cancel"
        titleEnd="Return"
        buttonTitle="CANCEL RETURN"
        loading={isCancelling}
        onConfirm={() => void cancel()}
      >
        <Text style={styles.text}>
          You’re going to cancel all return requests for all items that are included into this
          return request. Are you sure?
        </Text>
      </ConfirmModal>
      <ReturnRequestModal ref={requestSheet} successUpdate={onChange} />
      <AlternativePartNumberModal ref={numbersSheet} />
    </>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 21, color: colors.PRIMARY },
});
