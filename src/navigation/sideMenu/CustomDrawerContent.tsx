import { useDrawerStatus, type DrawerContentComponentProps } from '@react-navigation/drawer';
import { useDeferredValue, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigate } from '@/api/navigationService';
import { logout } from '@/features/account/logout';
import { useIsSignedIn } from '@/features/account/useIsSignedIn';
import type { SearchMethod } from '@/features/search/SearchSheets';
import type { SearchByNumberPlateModalHandle } from '@/features/vehicles/SearchByNumberPlateModal';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { useAppDispatch } from '@/store/hooks';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { lazyComponent } from '@/ui/lazyComponent';
import { ScrollView } from '@/ui/ScrollView';
import { AccountEntries } from './AccountEntries';
import { CampaignEntries } from './CampaignEntries';
import { CustomDrawerItem } from './CustomDrawerItem';
import { CustomerRow } from './CustomerRow';
import { LegalEntries } from './LegalEntries';
import { openFromMenu } from './openFromMenu';
import { SearchByEntries } from './SearchByEntries';
import { SocialIcons } from './SocialIcons';
import { SpecialOfferEntries } from './SpecialOfferEntries';
import { useRemoteEntries } from './useRemoteEntries';
import { VersionLine } from './VersionLine';

const SearchSheets = lazyComponent(
  async () => (await import('@/features/search/SearchSheets')).SearchSheets,
);

const CLOSING_MS = 300;

/** The side menu. It renders when first opened, then stays mounted and keeps its submenus open. */
export function CustomDrawerContent({ state }: Pick<DrawerContentComponentProps, 'state'>) {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const isSignedIn = useIsSignedIn();
  const { campaigns, faq } = useRemoteEntries(state);
  // Undefined until a sheet is first opened, then null while none is open: the sheets stay mounted.
  const [sheet, setSheet] = useState<SearchMethod | null>();
  const plateSheet = useRef<SearchByNumberPlateModalHandle>(null);

  // Deferred, so that the menu starts to slide in before its content renders.
  const isOpen = useDeferredValue(useDrawerStatus() === 'open');
  const [wasOpened, setWasOpened] = useState(false);
  if (isOpen && !wasOpened) setWasOpened(true);
  if (!wasOpened) return null;

  const changeSheet = (next: SearchMethod | null) => {
    setSheet(next);
    // The next search by number plate starts with an empty form.
    if (sheet === 'numberPlate' && !next) plateSheet.current?.resetNumberPlateForm();
  };
  const signOut = () => setTimeout(() => void dispatch(logout()), CLOSING_MS);

  return (
    <View style={styles.menu}>
      <View style={[styles.statusBar, { height: top }]} />
      {isSignedIn && <CustomerRow />}
      <ScrollView style={styles.list} contentContainerStyle={styles.entries}>
        <SearchByEntries onOpenSheet={setSheet} />
        {isSignedIn && <AccountEntries />}
        <CustomDrawerItem
          label="Cart"
          icon="cart"
          onPress={() =>
            openFromMenu('Cart', () => navigate('Checkout', { step: CHECKOUT_STEPS.CART }))
          }
        />
        {isSignedIn && (
          <CustomDrawerItem
            label="Garage"
            icon="car"
            onPress={() => openFromMenu('My Garage', () => navigate('Garage'))}
          />
        )}
        <CampaignEntries entries={campaigns} />
        <SpecialOfferEntries />
        <LegalEntries faq={faq} />
        {isSignedIn && (
          <CustomDrawerItem
            label="Logout"
            icon="logout"
            onPress={() => openFromMenu('Logout', signOut)}
          />
        )}
      </ScrollView>
      <View style={styles.foot}>
        {!isSignedIn && (
          <ButtonSolid
            title="Sign In"
            icon="user"
            backgroundColor="#fff"
            style={styles.signIn}
            textStyle={styles.signInText}
            onPress={() => openFromMenu('Sign In', () => navigate('Authorization'))}
          />
        )}
        <SocialIcons />
      </View>
      <VersionLine />
      {sheet !== undefined && (
        <SearchSheets plateSheet={plateSheet} sheet={sheet} onChange={changeSheet} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  menu: {
    flex: 1,
    overflow: 'hidden',
    // The corners of the panel that the navigator draws around the menu.
    borderTopRightRadius: 16,
    borderBottomRightRadius: 16,
  },
  statusBar: { backgroundColor: colors.PRIMARY },
  list: { flex: 1 },
  entries: { paddingVertical: 10 },
  foot: {
    gap: 15,
    paddingVertical: 15,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderTopColor: colors.SEPARATOR,
  },
  signIn: { borderWidth: 1, borderColor: colors.PRIMARY },
  signInText: { color: colors.PRIMARY },
});
