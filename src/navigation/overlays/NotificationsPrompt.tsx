import { links } from '@/platform/links';
import { SweetAlertConfirm } from '@/ui/SweetAlertConfirm';

interface Props {
  visible: boolean;
  onClose: () => void;
}

/** Leads a customer who has refused notifications to the system settings. */
export function NotificationsPrompt({ visible, onClose }: Props) {
  const openSettings = () => {
    links.openAppSettings().catch(() => undefined);
    onClose();
  };
  return (
    <SweetAlertConfirm
      visible={visible}
      header="Notifications"
      message={'Don’t miss discount alert!\nEnable notifications now.'}
      leftButtonText="ASK ME LATER"
      onCancel={onClose}
      onConfirm={openSettings}
    />
  );
}
