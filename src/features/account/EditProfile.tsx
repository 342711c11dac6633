/*
 * Lays out the profile's sections in one scrolling form and reloads the profile whenever the
 * screen gets the focus. The sections appear as soon as the store has a profile, even an older
 * one, while the request is still running. Without a profile there is a spinner, or a notice that
 * offers another try.
 */
import { useRef, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { refetchQuery } from '@/api/refetchQuery';
import type { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { FormScrollView } from '@/ui/FormScrollView';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { useOnFocus } from '@/ui/useOnFocus';
import { ProfilePoints } from './points/ProfilePoints';
import { PersonalInformation } from './profile/PersonalInformation';
import { PhoneNumberView } from './profile/PhoneNumberView';
import { ProfileHeading } from './profile/ProfileHeading';
import { ProfileWallet } from './profile/ProfileWallet';
import { SocialProvidersView } from './SocialProvidersView';
import { userApi } from './userApi';

/** The screen to edit the profile: names, phone number, points, wallet and ways to sign in. */
export function EditProfile() {
  const dispatch = useAppDispatch();
  const { profile, isFetching } = useAppSelector(selectUserState);
  const page = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);
  // The position of the phone number's heading, measured at layout and used to scroll to its form.
  // It is a ref because a new measurement needs no render.
  const phoneY = useRef(0);
  const load = (isQuiet = false) =>
    void dispatch(refetchQuery(userApi.endpoints.getProfile, { isQuiet }));
  // Coming back to a screen that has a profile reloads it quietly. The first visit, or a return
  // without a profile, loads it in the ordinary way.
  useOnFocus((isBack) => load(isBack && profile !== null));

  // A failed reload doesn't lead here if an earlier profile is in the store, so the form stays
  // usable.
  if (!profile) {
    return (
      <View style={styles.waiting}>
        {isFetching ? <LoadingSpinner /> : <UnavailableNotice onRetry={() => load()} />}
      </View>
    );
  }
  // `||` also passes over an empty number, which `??` would keep. With '' in the profile the
  // shipping address's number is used, and '' if there is none either.
  const phone = profile.phone || (profile.addresses?.shipping?.phone ?? '');
  return (
    <FormScrollView ref={page} contentContainerStyle={styles.page}>
      <PageTitle startText="Profile" />
      <ProfileHeading title="Personal Information" />
      <PersonalInformation profile={profile} />
      <View onLayout={({ nativeEvent }) => (phoneY.current = nativeEvent.layout.y)}>
        <ProfileHeading title="Phone Number" />
      </View>
      <PhoneNumberView
        initialValue={phone}
        scrollToForm={() => page.current?.scrollTo({ y: phoneY.current })}
      />
      <ProfilePoints />
      {profile.b2b && <ProfileWallet />}
      <ProfileHeading
        title="Profile Connections"
        hint="You can remove any profile connection that was added previously - just click the icon of the needed connection"
      />
      <SocialProvidersView />
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, justifyContent: 'center', padding: 15 },
  page: { gap: 15 },
});
