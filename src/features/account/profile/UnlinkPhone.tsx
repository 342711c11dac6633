/*
 * Opens a confirmation from a link and unlinks the phone provider only after the customer
 * confirms. One busy flag covers the whole request and is shown on both the link and the confirm
 * button, so progress is visible whether or not the sheet is still open.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Messages } from '@/config/Messages';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';
import { FirebaseAuthProvider } from '../accountConstants';
import { unlinkSocialMediaProvider } from '../social/toggleSocialProvider';

/** The link to stop signing in with the phone number. The number stays in the profile. */
export function UnlinkPhone() {
  const dispatch = useAppDispatch();
  const sheet = useRef<ConfirmModalHandle>(null);
  const [isBusy, setIsBusy] = useState(false);
  // The await keeps `isBusy` true until the thunk has settled. Without it, both state changes
  // would happen in one go and no progress would show.
  const unlink = async () => {
    setIsBusy(true);
    await dispatch(unlinkSocialMediaProvider(FirebaseAuthProvider.PHONE));
    setIsBusy(false);
  };
  return (
    <View style={styles.link}>
      <TextLink
        title="Unlink phone number"
        loading={isBusy}
        onPress={() => sheet.current?.open()}
      />
      <ConfirmModal
        ref={sheet}
        cancelButton
        buttonTitle="CONFIRM"
        loading={isBusy}
        onConfirm={() => void unlink()}
      >
        <Text style={styles.text}>{Messages.phoneUnlinkConfirm}</Text>
      </ConfirmModal>
    </View>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row' },
  text: { fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
});
