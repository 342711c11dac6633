/*
 * Shows the stored profile and refetches it whenever the screen gets the focus. The entries are
 * drawn from the store, so a refetch updates them without any state here. Name and phone number
 * fall back to the shipping address. Without a profile nothing is drawn and an effect leads to
 * "Home".
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigate, resetTo } from '@/api/navigationService';
import { refetchQuery } from '@/api/refetchQuery';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { colors } from '@/ui/colors';
import { Icons } from '@/ui/Icons';
import { PageTitle } from '@/ui/PageTitle';
import { Pressable } from '@/ui/Pressable';
import { ScrollView } from '@/ui/ScrollView';
import { useOnFocus } from '@/ui/useOnFocus';
import { ProfileHeading } from './profile/ProfileHeading';
import { ProfileItem } from './profile/ProfileItem';
import { SocialProvidersView } from './SocialProvidersView';
import { userApi } from './userApi';

const CODE = '+91';

/**
 * "9876543210" becomes "+91 9876543210", while "+919876543210" is returned unchanged.
 */
const toInternational = (phone: string) => (phone.startsWith(CODE) ? phone : `${CODE} ${phone}`);

const edit = () => navigate('EditProfile');

/** A summary of the customer's profile. A press on any entry opens "EditProfile". */
export function Profile() {
  const dispatch = useAppDispatch();
  const profile = useAppSelector(selectUserProfile);
  const { bottom } = useSafeAreaInsets();
  useOnFocus((isQuiet) => void dispatch(refetchQuery(userApi.endpoints.getProfile, { isQuiet })));

  // A boolean, not the profile, is the effect's dependency: a refetch that replaces the profile
  // object then doesn't run the effect again. It runs on mount and when the profile appears or
  // goes away.
  const isKnown = profile !== null;
  useEffect(() => {
    if (!isKnown) resetTo('Home');
  }, [isKnown]);
  // This return has to stay below the hooks, as React needs the same hooks in the same order on
  // each render.
  if (!profile) return null;

  const { company_name, email, account_type, addresses } = profile;
  const home = addresses?.shipping;
  // `||` also skips an empty string, which `??` would keep. The two names fall back separately, so
  // one can come from the profile and the other from the address.
  const firstName = profile.first_name || (home?.first_name ?? '');
  const lastName = profile.last_name || (home?.last_name ?? '');
  const phone = profile.phone || home?.phone;
  return (
    <ScrollView
      accessibilityLabel="myProfile"
      style={styles.view}
      contentContainerStyle={[styles.page, { paddingBottom: bottom + 15 }]}
    >
      <View style={styles.header}>
        <PageTitle startText="Profile" />
        <Pressable role="button" aria-label="Edit the profile" hitSlop={10} onPress={edit}>
          <Icons name="edit" width={24} height={24} fill={colors.MAIN_ACTION} />
        </Pressable>
      </View>
      {company_name && <ProfileItem title="Company name" value={company_name} onPress={edit} />}
      <ProfileItem title="Name" value={`${firstName} ${lastName}`} onPress={edit} />
      <ProfileItem title="Phone" value={phone ? toInternational(phone) : ''} onPress={edit} />
      <ProfileItem title="Email" value={email ?? ''} onPress={edit} />
      <ProfileItem title="Account Type" value={account_type?.name ?? ''} onPress={edit} />
      <ProfileHeading title="Profile Connections" />
      <SocialProvidersView />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  view: { backgroundColor: '#fff' },
  page: { gap: 15, padding: 15 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
