/*
 * Saves a phone number to the profile and links it to the account with a code from an SMS. Two
 * numbers matter here: the one saved in the profile and the one linked to the signed-in user, and
 * they may differ. What is typed is compared with both to choose the icon, the hint and whether
 * the button is shown. `usePhoneVerification` carries out the steps after a submit, and its state
 * locks the field while a code is awaited.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { settings } from '@/config/settings';
import { auth } from '@/platform/auth';
import { useAuthUser } from '@/platform/useAuthUser';
import { setNeedReloadPhoneProvider } from '@/store/accountActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { CheckMark } from '@/ui/CheckMark';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { FormInput } from '@/ui/FormInput';
import { Icons } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { TooltipView } from '@/ui/TooltipView';
import { useFormField } from '@/ui/useFormField';
import { useOnFocus } from '@/ui/useOnFocus';
import { PHONE } from '@/ui/ValidationPatterns';
import { OtpConfirmInput } from '../OtpConfirmInput';
import { readPhoneNumber } from '../phoneNumber';
import { sanitizePhone } from '../typedDigits';
import { UnlinkPhone } from './UnlinkPhone';
import { usePhoneVerification } from './usePhoneVerification';

/** The backend stores Ukrainian numbers, which are for tests, with a leading zero. */
const COUNTRIES = { IN: { length: 10, prefix: '' }, UA: { length: 9, prefix: '0' } };

interface Props {
  /** The phone number in the profile, verified or not; an empty string if there is none. */
  initialValue: string;
  /** Scrolls the page to this form. */
  scrollToForm: () => void;
}

/** The form to save a phone number and to verify it. A verified number can be used to sign in. */
export function PhoneNumberView({ initialValue, scrollToForm }: Props) {
  const dispatch = useAppDispatch();
  const authUser = useAuthUser();
  const { needReloadPhoneProvider } = useAppSelector(selectUserState);
  const [country, setCountry] = useState<keyof typeof COUNTRIES>('IN');
  // When the saved number changes, the field takes it, unless the customer has edited the field.
  const { control, handleSubmit } = useForm({
    values: { phone: initialValue },
    resetOptions: { keepDirtyValues: true },
  });
  const phone = usePhoneVerification(initialValue, scrollToForm);
  const { isBusy, verification } = phone;

  // The flag is cleared before the reload, so one request leads to one attempt. If the reload
  // fails, the user stays as it was and nothing is tried again until the flag is set anew.
  useOnFocus(() => {
    if (!needReloadPhoneProvider) return;
    dispatch(setNeedReloadPhoneProvider(false));
    auth.reload().catch(() => undefined);
  });

  const { length, prefix } = COUNTRIES[country];
  const read = (text: string) => readPhoneNumber(text, country);
  const verifiedNumber = authUser?.phoneNumber;
  // Compares international forms, so "+91 9000000112" and "9000000112" are the same number. The
  // `Boolean` check matters: without a user and with unreadable text, both sides would be
  // undefined and count as equal.
  const isVerified = (text: string) =>
    Boolean(verifiedNumber) && read(text)?.international === verifiedNumber;
  // A verified number may not be saved in the profile yet.
  const isVerifiedAndSaved = (text: string) =>
    isVerified(text) && read(text)?.international === read(initialValue)?.international;
  // Rebuilt on each render, so the lengths and checks follow the chosen country and the linked
  // number.
  const rules = {
    required: true,
    pattern: PHONE,
    minLength: length,
    maxLength: length,
    validate: {
      phone: (value: string) => read(value) !== null,
      // Refuses only a number that is both linked and saved, for which nothing is left to do. A
      // linked number that isn't in the profile passes, so it can still be saved.
      phoneVerified: (value: string) => !isVerifiedAndSaved(value),
    },
  };
  // Gives this component the typed value and its `onChange`, for the same field that `FormInput`
  // shows.
  const { field } = useFormField({ control, name: 'phone', rules });
  const typed = field.value;

  // The hint is about the saved number, so there is none without one. It also goes away once the
  // customer types the number that is linked.
  const isUnverified = initialValue && !isVerified(initialValue) && !isVerified(typed);
  // A code is awaited and nothing is running. The field can't be edited then, "Edit" drops the
  // verification, and the button waits until the code has a problem.
  const isLocked = verification !== undefined && !isBusy;

  // The profile gets the national number with its prefix: nine Ukrainian digits become ten with
  // the leading zero, while an Indian number stays as it is. The verification also gets the parsed
  // number. `isBusy` stops a second submit during the first.
  const submit = handleSubmit((values) => {
    const number = read(values.phone);
    if (number && !isBusy) phone.verify(prefix + number.national, number);
  });

  // The switch to Ukrainian numbers is left out in production. The hint waits for a pending reload
  // of the user, since the linked number may be out of date until then. Unlinking is offered only
  // while no verification is under way.
  return (
    <View style={styles.block}>
      {settings.ENV !== 'production' && (
        <Pressable
          role="checkbox"
          aria-checked={country === 'UA'}
          onPress={() => setCountry(country === 'IN' ? 'UA' : 'IN')}
          style={styles.country}
        >
          <CheckMark checked={country === 'UA'} />
          <Text> 🇺🇦 phone number</Text>
        </Pressable>
      )}
      <View style={styles.row}>
        <FormInput
          control={control}
          name="phone"
          placeholder="Phone"
          rules={rules}
          // Otherwise `FormInput` takes the limit from `rules`, and cuts a pasted number.
          maxLength={undefined}
          onChangeText={(text) => field.onChange(sanitizePhone(text, typed, country))}
          keyboardType="phone-pad"
          autoComplete="tel"
          editable={!isBusy && !verification}
          icon={
            isLocked ? (
              <Text style={styles.edit}>Edit</Text>
            ) : isVerified(typed) ? (
              <Icons name="verified" width={17} height={17} accessibilityLabel="Verified" />
            ) : undefined
          }
          onPressIcon={isLocked ? phone.forget : undefined}
          containerStyle={styles.field}
        />
        {!isVerifiedAndSaved(typed) && (
          <ButtonSolid
            title={phone.action}
            disabled={isLocked && !verification.hasProblem}
            loading={isBusy}
            onPress={() => void submit()}
            style={styles.button}
          />
        )}
      </View>
      {isUnverified && !isBusy && !verification && !needReloadPhoneProvider && (
        <View style={styles.hint}>
          <Text style={styles.unverified}>Unverified phone number</Text>
          <TooltipView
            color={colors.ERROR_MESSAGE}
            title="Phone Verification"
            message="Currently your saved phone number is not linked to your account and it can be used in any other account. To link it please click the Verify button and enter the OTP code that will be sent to your mobile"
          />
        </View>
      )}
      {phone.error && <AlertMessage type="error" message={phone.error} style={styles.message} />}
      <OtpConfirmInput
        confirm={verification?.sent}
        onConfirm={phone.onConfirm}
        onError={phone.onProblem}
      />
      {verifiedNumber && !verification && <UnlinkPhone />}
    </View>
  );
}

/**
 * The fixed width of the button keeps the field from changing size when the title does, as from
 * "VERIFY" to "RESEND OTP".
 */
const styles = StyleSheet.create({
  // Below the field there is room for its error.
  block: { gap: 4 },
  country: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    marginBottom: 6,
  },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  field: { flex: 1 },
  edit: { fontSize: 14, fontFamily: fonts.medium, color: colors.MAIN_ACTION },
  button: { width: 109, minHeight: 44 },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  unverified: { fontSize: 14, color: colors.ERROR_MESSAGE },
  message: { flexGrow: 0 },
});
