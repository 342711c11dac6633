import { useImperativeHandle, useState, type Ref } from 'react';
import { useForm } from 'react-hook-form';
import { EVENT_MY_ORDER_CANCEL } from '@/analytics/events';
import { FirebaseService } from '@/analytics/FirebaseService';
import { mayHaveChanged, type RequestError } from '@/api/BaseQueryError';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { useSheet } from '@/ui/useSheet';
import { ordersApi } from '../ordersApi';
import { CancelReasonForm, type CancelReasonValues } from './CancelReasonForm';

export interface CancelModalHandle {
  /** `id` is the id of the order or item to cancel. */
  openModal: (id: number) => void;
}

interface Props {
  ref?: Ref<CancelModalHandle>;
  /** What is cancelled. */
  subject: 'Order' | 'Item';
  /** `reason` is undefined if the shop's list of reasons is empty. */
  onCancel: (
    id: number,
    reason: string | undefined,
    comment: string,
  ) => Promise<{ error?: RequestError }>;
}

const NO_INPUT: CancelReasonValues = { reason: null, comment: '' };

/**
 * The input of closed sheets, by subject and id, such as "Order7". It is kept if a notification closes the
 * sheet, or if the request failed but may have been processed. It isn't state, as the screen may be unmounted
 * meanwhile.
 */
const interrupted = new Map<string, CancelReasonValues>();

/** The sheet that asks for a reason before something is cancelled. */
export function CancelModal({ ref, subject, onCancel }: Props) {
  const sheet = useSheet<number>();
  const id = sheet.content;
  const { data: reasons, isLoading } = ordersApi.endpoints.getCancelReasons.useQueryState();
  const [isWorking, setIsWorking] = useState(false);
  const { control, handleSubmit, reset, getValues } = useForm({ defaultValues: NO_INPUT });
  useImperativeHandle(ref, () => ({
    openModal(next) {
      void FirebaseService.logEvent(EVENT_MY_ORDER_CANCEL);
      reset(interrupted.get(subject + next) ?? NO_INPUT);
      interrupted.delete(subject + next);
      sheet.open(next);
    },
  }));

  const cancel = handleSubmit(async ({ reason, comment }) => {
    if (id === undefined || !(reason || reasons?.result.length === 0)) return;
    setIsWorking(true);
    const { error } = await onCancel(id, reason?.value, comment);
    setIsWorking(false);
    if (error && !mayHaveChanged(error)) return;
    // The item or order may be cancelled all the same: close the sheet to show the refetched order, but keep
    // the input for another try.
    if (error) interrupted.set(subject + id, { reason, comment });
    sheet.close();
  });
  return (
    <ConfirmModal
      sheet={sheet}
      title="Cancel"
      titleEnd={subject}
      buttonTitle={`CANCEL ${subject.toUpperCase()}`}
      disabled={isLoading}
      loading={isWorking}
      swipeDirection={false}
      onConfirm={() => void cancel()}
      onForceClose={() => interrupted.set(subject + id, getValues())}
    >
      <CancelReasonForm control={control} />
    </ConfirmModal>
  );
}
