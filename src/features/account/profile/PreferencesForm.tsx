/*
 * Loads four message preferences into local state, lets the customer toggle them there, and sends
 * them only when UPDATE is pressed. Three of them travel to the account through the
 * profileNotification thunks, while push goes through pushChoice to the device. Both thunks
 * resolve to an error body or undefined on failure, so each result is narrowed before use. The
 * phone's permission is checked apart from the saved choice, because it can change while the app
 * is in the background.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ProfileNotification } from '@/api/records/customer';
import { Messages } from '@/config/Messages';
import { showErrorText, showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch } from '@/store/hooks';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { CheckMark } from '@/ui/CheckMark';
import { colors } from '@/ui/colors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useOnReturnToApp } from '@/ui/useOnReturnToApp';
import { getProfileNotification, updateProfileNotification } from './profileNotification';
import { areNotificationsAllowed, readPushChoice, savePushChoice } from './pushChoice';

/** `push` is saved on the device, the others in the account. */
type Preferences = ProfileNotification & { push: boolean };

const CHANNELS = [
  ['email', 'Subscribed to Emails'],
  ['sms', 'Subscribed to SMS'],
  ['whatsApp', 'Subscribed to WhatsApp'],
  ['push', 'Subscribed to Mobile Push Messages'],
] as const satisfies [keyof Preferences, string][];

/**
 * The thunks return an error body on failure and undefined on a time-out. A successful result has
 * the `whatsApp` key even when its value is false, so the key is tested and not the value.
 */
const isPreferences = (result: object | undefined): result is ProfileNotification =>
  result !== undefined && 'whatsApp' in result;

const loadPreferences = (): AppThunk<Promise<Preferences | undefined>> => async (dispatch) => {
  const result = await dispatch(getProfileNotification());
  return isPreferences(result) ? { ...result, push: await readPushChoice() } : undefined;
};

interface Props {
  /** Returns whether the form is still open. */
  isStillOpen: () => boolean;
  onClose: () => void;
}

/** The form to subscribe to e-mails, SMS, WhatsApp and push notifications. */
export function PreferencesForm({ isStillOpen, onClose }: Props) {
  const dispatch = useAppDispatch();
  const [preferences, setPreferences] = useState<Preferences>();
  const [hasFailed, setHasFailed] = useState(false);
  const [isSaving, setIsSaving] = useState(false);
  /** Whether the phone allows notifications. True until it has been checked. */
  const [isPushAllowed, setIsPushAllowed] = useState(true);
  // Only push switched on without permission blocks the form. With push off, the other channels
  // can still be saved on a phone that refuses notifications.
  const isBlocked = preferences?.push && !isPushAllowed;

  useEffect(() => {
    // A failed load leaves `preferences` undefined: the error replaces the spinner and UPDATE
    // stays disabled. The load runs again only when the form is mounted anew.
    void dispatch(loadPreferences()).then((loaded) => {
      setPreferences(loaded);
      setHasFailed(!loaded);
    });
  }, [dispatch]);
  const checkPermission = () => void areNotificationsAllowed().then(setIsPushAllowed);
  useOnReturnToApp(checkPermission);

  const toggle = (channel: keyof Preferences) => {
    if (!preferences) return;
    setPreferences({ ...preferences, [channel]: !preferences[channel] });
    // A loaded push choice is never on without permission, so switching it on is when the
    // permission starts to matter.
    if (channel === 'push') checkPermission();
  };
  const update = async () => {
    if (!preferences) return;
    const { push, email, sms, whatsApp } = preferences;
    // The device's choice is saved before the request, so it stays saved even if the account's
    // update fails.
    savePushChoice(push);
    setIsSaving(true);
    setHasFailed(false);
    const result = await dispatch(updateProfileNotification({ email, sms, whatsApp }));
    setIsSaving(false);
    if (!isPreferences(result)) {
      // The form can be closed while the request runs. Its own error message would then be unseen,
      // so the failure goes to the app's alert instead.
      if (isStillOpen()) setHasFailed(true);
      else dispatch(showErrorText(Messages.requestError));
      return;
    }
    onClose();
    const message = 'Your notification preferences were updated';
    dispatch(showTimeoutAlert({ type: 'warning', message }));
  };

  return (
    <>
      {!preferences && !hasFailed && <LoadingSpinner style={styles.loading} />}
      {preferences &&
        CHANNELS.map(([channel, label]) => (
          <Pressable
            key={channel}
            role="checkbox"
            aria-checked={preferences[channel]}
            onPress={() => toggle(channel)}
            style={styles.row}
          >
            <Text style={styles.label}>{label}</Text>
            <CheckMark checked={preferences[channel]} />
          </Pressable>
        ))}
      {isBlocked && (
        <AlertMessage
          type="error"
          message="Displaying notifications from tarvel is blocked on your device, go to your device settings and enable notifications."
        />
      )}
      {hasFailed && <AlertMessage type="error" message={Messages.requestError} />}
      <View style={styles.buttons}>
        <ButtonSolid fullWidth title="CLOSE" onPress={onClose} style={styles.button} />
        <ButtonSolid
          fullWidth
          title="UPDATE"
          disabled={!preferences || isSaving || isBlocked}
          loading={isSaving}
          onPress={() => void update()}
          style={styles.button}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  loading: { paddingVertical: 40 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  label: { flex: 1, fontSize: 14, color: colors.PRIMARY },
  buttons: { flexDirection: 'row', gap: 15, marginVertical: 10 },
  button: { flex: 1 },
});
