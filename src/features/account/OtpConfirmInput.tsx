/*
 * Collects a one-time code, has it checked and tells the host how that went. The outer component
 * keeps little more than a counter, which is the key of the inner one, so messages, the busy mark
 * and the countdown belong to one sent code. Filled cells lead to `submit`, which ends in `accept`
 * or `refuse`. A code that needs no typing reaches the same two from an effect.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CleverTapService } from '@/analytics/CleverTapService';
import { Messages } from '@/config/Messages';
import { getErrorCode } from '@/platform/AuthError';
import type { UserCredential } from '@/platform/AuthService';
import { AlertMessage } from '@/ui/AlertMessage';
import { colors } from '@/ui/colors';
import { Text } from '@/ui/Text';
import { CodeCells } from './oneTimeCode/CodeCells';
import { confirmCode, type SentCode } from './oneTimeCode/confirmCode';
import { getCoolDown, startCoolDown } from './oneTimeCode/coolDown';
import { CountdownView } from './oneTimeCode/CountdownView';
import { FINAL_MESSAGES, getOtpError } from './oneTimeCode/otpErrors';

const CODE_LIFETIME_MS = 3 * 60 * 1000;

interface Props {
  /** The code that was sent, if any. */
  confirm?: SentCode;
  /** A code was accepted. There is no credential when an account's number was replaced. */
  onConfirm: (confirmed?: UserCredential) => void;
  /** Called with Firebase's error code, or with the message that the code is late or has expired. */
  onError?: (problem: string) => void;
}

/** The input for the code from an SMS, with a countdown until the code expires. Each new code resets both. */
export function OtpConfirmInput(props: Props) {
  const [entry, setEntry] = useState({ sent: props.confirm, count: 0 });
  // Setting state while rendering makes React render again before the child is shown, so the old
  // entry never appears with the new code. Storing `sent` makes the condition false the next time,
  // which prevents a loop. Example: if the count is 0 and another code arrives, the key becomes 1
  // and React mounts a fresh `CodeEntry`.
  if (entry.sent !== props.confirm) setEntry({ sent: props.confirm, count: entry.count + 1 });
  return <CodeEntry key={entry.count} {...props} />;
}

function CodeEntry({ confirm: sent, onConfirm, onError }: Props) {
  // Read on mount, so an entry that is mounted for a new code asks again whether a cool-down is
  // running.
  const [coolDown, setCoolDown] = useState(getCoolDown);
  const [message, setMessage] = useState('');
  const [isBusy, setIsBusy] = useState(false);

  const report = (event: string, result: string) => {
    const reason = sent && 'confirm' in sent ? 'Sign in' : 'Phone Verification';
    CleverTapService.recordEvent(event, { reason, result });
  };
  const accept = (confirmed?: UserCredential) => {
    report('otp_code_sent', 'success');
    onConfirm(confirmed);
  };
  // The host gets the raw error code, while the customer sees the message that `getOtpError` picks
  // for it. The event and the cool-down depend on the kind of refusal.
  const refuse = (error: unknown) => {
    const errorCode = getErrorCode(error);
    const refusal = getOtpError(errorCode);
    onError?.(errorCode);
    setMessage(refusal.message);
    if (refusal.event) report(...refusal.event);
    if (refusal.startsCoolDown) setCoolDown(startCoolDown());
  };
  const submit = async (code: string) => {
    if (!sent) return;
    setIsBusy(true);
    // As the second argument of `then`, `refuse` handles a rejection by `confirmCode`, but not an
    // error thrown inside `accept`.
    await confirmCode(sent, code).then(accept, refuse);
    setIsBusy(false);
  };
  const expire = () => {
    setMessage(Messages.validation.otp.expired);
    onError?.(Messages.validation.otp.expired);
    report('otp_code_expired', 'Time is over');
  };

  // `accept` and `refuse` are new functions on each render. As effect events they can be left out
  // of the dependencies, so a render doesn't confirm the same code twice.
  const onAccepted = useEffectEvent(accept);
  const onRefused = useEffectEvent(refuse);
  useEffect(() => {
    if (sent?.needsNoCode) confirmCode(sent, '').then(onAccepted, onRefused);
  }, [sent]);

  // After a final message the cells and their countdown disappear, but the message itself stays.
  const takesCode = sent && !sent.needsNoCode && !FINAL_MESSAGES.includes(message);
  const shownMessage = message || (coolDown ? Messages.otpQuota : '');
  return (
    <View style={styles.entry}>
      {takesCode && (
        <>
          <Text style={styles.request}>Please enter the last OTP code received on your mobile</Text>
          <CodeCells
            isBusy={isBusy}
            hasError={message !== ''}
            onFill={(code) => void submit(code)}
          />
          {!coolDown && (
            <CountdownView
              label="OTP will be disabled in"
              time={CODE_LIFETIME_MS}
              onMiddle={() => onError?.(Messages.validation.otp.waiting)}
              onEnd={expire}
            />
          )}
        </>
      )}
      {shownMessage && <AlertMessage type="error" message={shownMessage} />}
      {coolDown > 0 && (
        <CountdownView label="Please try again in" time={coolDown} onEnd={() => setCoolDown(0)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { gap: 10 },
  request: { fontSize: 14, color: colors.PRIMARY, textAlign: 'center' },
});
