/*
 * Lets the customer edit the first and last name, next to an e-mail and a discount tier that are
 * read-only. The fields are filled from the profile passed in. Saving trims the names, validates
 * them, sends them to the backend and then refetches the profile. The sheet about tiers is opened
 * through a ref, while the notification preferences appear only if the remote config allows them.
 */
import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { navigate } from '@/api/navigationService';
import type { CustomerProfile } from '@/api/records/customer';
import { refetchQuery } from '@/api/refetchQuery';
import { remoteConfig } from '@/platform/remoteConfig';
import { useRemoteConfig } from '@/platform/useRemoteConfig';
import { useAppDispatch } from '@/store/hooks';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { FormInput } from '@/ui/FormInput';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { Icons } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';
import { NameInput } from '../NameInput';
import {
  TierMinimalAmountModal,
  type TierMinimalAmountModalHandle,
} from '../turnover/TierMinimalAmountModal';
import { useTiers } from '../turnover/useTiers';
import { useUpdateProfileMutation, userApi } from '../userApi';
import { NotificationPreferences } from './NotificationPreferences';

/**
 * The form for the customer's names. The profile saved on the phone may be stale: once it is refetched, the
 * fields take the new names, except where the customer has typed.
 */
export function PersonalInformation({ profile }: { profile: CustomerProfile }) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const hasPreferences = useRemoteConfig(
    () => remoteConfig.getBoolean('flag_mvp_notification_preferences'),
    isFocused,
  );
  const tiers = useTiers(isFocused);
  // Null until the sheet at the end of the form is mounted, hence the `?.` where it is opened.
  const tierSheet = useRef<TierMinimalAmountModalHandle>(null);
  const [updateProfile, { isLoading }] = useUpdateProfileMutation();
  // The shipping address supplies a name that the profile lacks.
  const home = profile.addresses?.shipping;
  // The names use `||`, so an empty string in the profile also falls back to the shipping address.
  // A missing tier is shown as "Discount Tier: 0". The e-mail and the tier can't be typed in, so
  // they follow the profile.
  const { control, getValues, handleSubmit, setFocus, setValue } = useForm({
    mode: 'all',
    values: {
      email: profile.email ?? '',
      tier: `Discount Tier: ${profile.BT ?? 0}`,
      firstName: profile.first_name || (home?.first_name ?? ''),
      lastName: profile.last_name || (home?.last_name ?? ''),
    },
    resetOptions: { keepDirtyValues: true },
  });

  const save = async () => {
    // Trimming comes before `handleSubmit` so that the rules check the same text that is sent. A
    // name of spaces only becomes an empty string before validation.
    (['firstName', 'lastName'] as const).forEach((name) => setValue(name, getValues(name).trim()));
    await handleSubmit(async ({ firstName, lastName }) => {
      const { data } = await updateProfile({ first_name: firstName, last_name: lastName });
      // Without `data` the update failed. The profile isn't refetched then, and the typed names
      // stay in the fields.
      if (data) void dispatch(refetchQuery(userApi.endpoints.getProfile, { isQuiet: true }));
    })();
  };

  // `pointerEvents` is off around the tier field, so a touch reaches the `Pressable` and not the
  // input. In the first name, "submit" keeps the keyboard up while the focus moves on to the last
  // name.
  return (
    <View style={styles.form}>
      <FormInput hasCopy control={control} name="email" placeholder="Email" editable={false} />
      {profile.b2b && (
        <Pressable role="button" onPress={() => tierSheet.current?.openModal(tiers)}>
          <View pointerEvents="none">
            <FormInput
              control={control}
              name="tier"
              placeholder="Discount Tier"
              editable={false}
              icon={<Icons name="question-circle" width={24} height={24} fill={colors.PRIMARY} />}
            />
          </View>
        </Pressable>
      )}
      <NameInput
        control={control}
        name="firstName"
        placeholder="First Name"
        autoComplete="name"
        submitBehavior="submit"
        onSubmitEditing={() => setFocus('lastName')}
      />
      <NameInput
        control={control}
        name="lastName"
        placeholder="Last Name"
        autoComplete="family-name"
      />
      {hasPreferences && <NotificationPreferences />}
      <View style={styles.buttons}>
        <ButtonOutlined title="CHANGE PASSWORD" onPress={() => navigate('ChangePassword')} />
        <ButtonSolid
          fullWidth
          title="SAVE"
          loading={isLoading}
          onPress={() => void save()}
          style={styles.save}
        />
      </View>
      <HorizontalLine />
      <TierMinimalAmountModal ref={tierSheet} />
    </View>
  );
}

/**
 * `flex` gives SAVE the width that CHANGE PASSWORD leaves in the row.
 */
const styles = StyleSheet.create({
  // Below each field there is room for its error.
  form: { gap: 4 },
  buttons: { flexDirection: 'row', gap: 10, marginVertical: 10 },
  save: { flex: 1 },
});
