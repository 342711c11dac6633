/*
 * Shows a link and the sheet that it opens, both driven by one `useSheet`. The backdrop, the back
 * button, a swipe down and the form itself all end in the same `close`.
 */
import { StyleSheet, View } from 'react-native';
import { CustomModal } from '@/ui/CustomModal';
import { TextLink } from '@/ui/TextLink';
import { useSheet } from '@/ui/useSheet';
import { PreferencesForm } from './PreferencesForm';

/** A link that opens the sheet to subscribe to e-mails, SMS, WhatsApp and push notifications. */
export function NotificationPreferences() {
  const { isVisible, open, isStillOpen, close } = useSheet();
  return (
    <View style={styles.link}>
      <TextLink title="Notification preferences" onPress={() => open()} />
      <CustomModal
        disableClose
        isVisible={isVisible}
        title={{ startText: 'Notification', endText: 'Preferences' }}
        onBackdropPress={close}
        onBackButtonPress={close}
        onSwipeDown={close}
      >
        <PreferencesForm isStillOpen={isStillOpen} onClose={close} />
      </CustomModal>
    </View>
  );
}

/**
 * In a row, the link isn't stretched to the full width.
 */
const styles = StyleSheet.create({ link: { flexDirection: 'row' } });
