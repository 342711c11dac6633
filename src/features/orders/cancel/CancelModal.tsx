import { useImperativeHandle, useState, type Ref } from 'react';
import { useForm } from 'react-hook-form';
import { EVENT_MY_ORDER_CANCEL } from '@/analytics/events';
import { FirebaseService } from '@/analytics/FirebaseService';
import { isOutcomeOpen, type RequestError } from '@/api/RequestFailure';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { useSheet } from '@/ui/useSheet';
import { CancelReasonForm, type CancelReasonValues } from './CancelReasonForm';

export interface CancelModalHandle {
  /** With the id of what is to be cancelled. */
  openModal: (id: number) => void;
}

interface Props {
  ref?: Ref<CancelModalHandle>;
  /** What is cancelled. */
  subject: 'Order' | 'Item';
  onCancel: (id: number, reason: string, comment: string) => Promise<{ error?: RequestError }>;
}

/** The sheet that asks for a reason before something is cancelled. */
export function CancelModal({ ref, subject, onCancel }: Props) {
  const sheet = useSheet<number>();
  const id = sheet.content;
  const [isWorking, setIsWorking] = useState(false);
  // Held here, what she has written outlasts a notification that takes the sheet's place.
  const { control, handleSubmit, reset } = useForm<CancelReasonValues>({
    defaultValues: { reason: null, comment: '' },
  });
  useImperativeHandle(ref, () => ({
    openModal(next) {
      void FirebaseService.logEvent(EVENT_MY_ORDER_CANCEL);
      if (next !== id) reset();
      sheet.open(next);
    },
  }));

  const cancel = handleSubmit(async ({ reason, comment }) => {
    if (id === undefined || !reason) return;
    setIsWorking(true);
    const { error } = await onCancel(id, reason.value, comment);
    setIsWorking(false);
    // It may have worked all the same: she is to look at it before she tries again.
    if (!error || isOutcomeOpen(error)) sheet.close();
  });
  return (
    <ConfirmModal
      sheet={sheet}
      title="Cancel"
      titleEnd={subject}
      buttonTitle={`CANCEL ${subject.toUpperCase()}`}
      loading={isWorking}
      swipeDirection={false}
      onConfirm={() => void cancel()}
      onClose={reset}
    >
      <CancelReasonForm control={control} />
    </ConfirmModal>
  );
}
