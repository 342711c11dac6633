import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomModal } from '@/ui/CustomModal';
import { TextLink } from '@/ui/TextLink';
import { PreferencesForm } from './PreferencesForm';

/** A link to the sheet in which the customer says on which ways she may be written to. */
export function NotificationPreferences() {
  const [isVisible, setIsVisible] = useState(false);
  const [openings, setOpenings] = useState(0);
  const open = () => {
    setOpenings(openings + 1);
    setIsVisible(true);
  };
  const close = () => setIsVisible(false);
  return (
    <View style={styles.link}>
      <TextLink title="Notification preferences" onPress={open} />
      <CustomModal
        disableClose
        isVisible={isVisible}
        title={{ startText: 'Notification', endText: 'Preferences' }}
        onBackdropPress={close}
        onBackButtonPress={close}
        onSwipeDown={close}
      >
        <PreferencesForm key={openings} onClose={close} />
      </CustomModal>
    </View>
  );
}

const styles = StyleSheet.create({ link: { flexDirection: 'row' } });
