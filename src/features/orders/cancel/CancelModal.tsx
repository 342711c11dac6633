import { useImperativeHandle, useRef, type Ref } from 'react';
import { EVENT_MY_ORDER_CANCEL } from '@/analytics/events';
import { FirebaseService } from '@/analytics/FirebaseService';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { CancelReasonForm, type CancelReasonFormHandle } from './CancelReasonForm';

export interface CancelModalHandle {
  open: () => void;
  close: () => void;
}

interface Props {
  ref: Ref<CancelModalHandle>;
  /** What is cancelled. */
  subject: 'Order' | 'Item';
  loading?: boolean;
  onCancel: (reason: string, comment: string) => void;
}

/** The sheet that asks for a reason before something is cancelled. */
export function CancelModal({ ref, subject, loading = false, onCancel }: Props) {
  const sheet = useRef<ConfirmModalHandle>(null);
  const form = useRef<CancelReasonFormHandle>(null);
  useImperativeHandle(ref, () => ({
    open() {
      void FirebaseService.logEvent(EVENT_MY_ORDER_CANCEL);
      sheet.current?.open(() => form.current?.submit());
    },
    close: () => sheet.current?.close(),
  }));
  return (
    <ConfirmModal
      ref={sheet}
      title="Cancel"
      titleEnd={subject}
      buttonTitle={`CANCEL ${subject.toUpperCase()}`}
      disabled={loading}
      swipeDirection={false}
    >
      <CancelReasonForm ref={form} onComplete={onCancel} />
    </ConfirmModal>
  );
}
