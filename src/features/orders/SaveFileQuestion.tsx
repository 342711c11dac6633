import { useImperativeHandle, useState, type Ref } from 'react';
import { deviceInfo } from '@/platform/deviceInfo';
import { permissions } from '@/platform/permissions';
import { SweetAlertConfirm } from '@/ui/SweetAlertConfirm';

/** The first Android on which apps save files without asking. */
const ANDROID_13 = 33;

export interface SaveFileQuestionHandle {
  /** Saves at once where that is allowed, else as soon as she has allowed it. */
  ask: (save: () => void, firstFreeLevel?: number) => void;
}

interface Props {
  ref: Ref<SaveFileQuestionHandle>;
  message?: string;
}

/** Asks the customer of an older Android whether files may be saved on it. */
export function SaveFileQuestion({
  ref,
  message = 'To download document we need your permission to access your external storage.',
}: Props) {
  const [waiting, setWaiting] = useState<{ save: () => void }>();
  const close = () => setWaiting(undefined);

  const ask = async (save: () => void, firstFreeLevel = ANDROID_13) => {
    // Other systems have no such level, and no such question.
    const { androidApiLevel } = deviceInfo;
    const isFree = androidApiLevel === null || androidApiLevel >= firstFreeLevel;
    if (isFree || (await permissions.check('storage')) === 'granted') save();
    else setWaiting({ save });
  };
  const request = async () => {
    const status = await permissions.request('storage').catch(() => 'denied');
    close();
    if (status === 'granted') waiting?.save();
  };
  useImperativeHandle(ref, () => ({ ask: (...question) => void ask(...question) }));

  return (
    <SweetAlertConfirm
      visible={Boolean(waiting)}
      header="Permissions"
      message={message}
      onCancel={close}
      onConfirm={() => void request()}
    />
  );
}
