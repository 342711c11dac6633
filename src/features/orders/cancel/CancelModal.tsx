import type { SerializedError } from '@reduxjs/toolkit';
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { EVENT_MY_ORDER_CANCEL } from '@/analytics/events';
import { FirebaseService } from '@/analytics/FirebaseService';
import { isOutcomeOpen, type RequestFailure } from '@/api/RequestFailure';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { CancelReasonForm, type CancelReasonFormHandle } from './CancelReasonForm';

export interface CancelModalHandle {
  open: () => void;
}

interface Props {
  ref: Ref<CancelModalHandle>;
  /** What is cancelled. */
  subject: 'Order' | 'Item';
  onCancel: (
    reason: string,
    comment: string,
  ) => Promise<{ error?: RequestFailure | SerializedError }>;
}

/** The sheet that asks for a reason before something is cancelled. */
export function CancelModal({ ref, subject, onCancel }: Props) {
  const sheet = useRef<ConfirmModalHandle>(null);
  const form = useRef<CancelReasonFormHandle>(null);
  const [isWorking, setIsWorking] = useState(false);
  /** Tells the times apart at which the sheet was opened. */
  const opening = useRef(0);
  useImperativeHandle(ref, () => ({
    open() {
      void FirebaseService.logEvent(EVENT_MY_ORDER_CANCEL);
      opening.current += 1;
      sheet.current?.open(() => form.current?.submit());
    },
  }));

  const cancel = async (reason: string, comment: string) => {
    const begun = opening.current;
    setIsWorking(true);
    const { error } = await onCancel(reason, comment);
    setIsWorking(false);
    // It may have worked all the same: she is to look at it before she tries again.
    const isOver = !error || isOutcomeOpen(error);
    if (isOver && begun === opening.current) sheet.current?.close();
  };
  return (
    <ConfirmModal
      ref={sheet}
      title="Cancel"
      titleEnd={subject}
      buttonTitle={`CANCEL ${subject.toUpperCase()}`}
      working={isWorking}
      swipeDirection={false}
    >
      <CancelReasonForm ref={form} onComplete={(...values) => void cancel(...values)} />
    </ConfirmModal>
  );
}
