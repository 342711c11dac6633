import { useImperativeHandle, useState, type Ref } from 'react';
import { deviceInfo } from '@/platform/deviceInfo';
import { offerSettings } from '@/platform/offerSettings';
import { permissions } from '@/platform/permissions';
import { SweetAlertConfirm } from '@/ui/SweetAlertConfirm';

/** The API level of Android 13, which no longer grants apps the storage permission. */
const ANDROID_13 = 33;

export interface StoragePermissionPromptHandle {
  /**
   * Calls `save`. Below the Android API level `firstFreeLevel`, the customer has to grant the storage
   * permission first.
   */
  ask: (save: () => void, firstFreeLevel?: number) => void;
}

interface Props {
  ref: Ref<StoragePermissionPromptHandle>;
  message?: string;
}

/** Asks for the storage permission before a file is saved. Only older versions of Android need it. */
export function StoragePermissionPrompt({
  ref,
  message = 'To download document we need your permission to access your external storage.',
}: Props) {
  const [waiting, setWaiting] = useState<{ save: () => void }>();
  const close = () => setWaiting(undefined);

  const ask = async (save: () => void, firstFreeLevel = ANDROID_13) => {
    // `androidApiLevel` is null on iOS, which needs no permission.
    const { androidApiLevel } = deviceInfo;
    const isFree = androidApiLevel === null || androidApiLevel >= firstFreeLevel;
    if (isFree || (await permissions.check('storage')) === 'granted') save();
    else setWaiting({ save });
  };
  const request = async () => {
    const status = await permissions.request('storage').catch(() => 'denied');
    close();
    if (status === 'granted') waiting?.save();
    if (status === 'blocked') void offerSettings('Permissions', message);
  };
  useImperativeHandle(ref, () => ({ ask: (...args) => void ask(...args) }));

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
