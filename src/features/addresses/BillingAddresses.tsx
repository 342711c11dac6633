/*
 * Joins two separate loads, the list of billing addresses and the company profile, into one page.
 * While either is missing, it shows a spinner or a notice with a retry. An empty list leads to the
 * form for the first address, and a filled one to the company's data above the addresses. Saving
 * the first address only sets a flag here; the page moves on when the list contains the address.
 */
import { useRef, useState, type ComponentRef } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigate } from '@/api/navigationService';
import type { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';
import { FlatList } from '@/ui/FlatList';
import { FormScrollView } from '@/ui/FormScrollView';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { BillingFormView } from './BillingFormView';
import { BillingAddressItem } from './company/BillingAddressItem';
import { BusinessCompanyForm } from './company/BusinessCompanyForm';
import { BusinessGstView } from './company/BusinessGstView';
import { useCompanyProfile } from './company/useCompanyProfile';
import { FormHeading } from './FormHeading';
import { ADD_BUTTON_ROOM, AddAddressButton } from './list/AddAddressButton';
import { DeleteAddressModal, type DeleteAddressModalHandle } from './list/DeleteAddressModal';
import { useAddressList } from './list/useAddressList';

/** The company's data for invoices: its name, its GST number and its billing addresses. */
export function BillingAddresses() {
  const { bottom } = useSafeAreaInsets();
  const list = useAddressList('billing');
  const { addresses, isLoading } = list;
  const company = useCompanyProfile();
  const { profile } = company;
  // Retrying and pulling to refresh both reload the two sources, whichever of them failed.
  const load = () => {
    list.load();
    company.load();
  };
  const [hasSavedFirst, setHasSavedFirst] = useState(false);
  const page = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);
  // One sheet serves all rows: `open` gets the address to delete.
  const deleteSheet = useRef<DeleteAddressModalHandle>(null);

  const title = <PageTitle startText="Company" endText="/GST" style={styles.title} />;
  // False while the list is missing, since `undefined === 0` is false. An unloaded list therefore
  // never brings up the form.
  const isEmpty = addresses?.length === 0;
  // The first address is saved, but the list doesn't contain it yet: don't show its form again.
  const isBehind = isEmpty && hasSavedFirst;
  // This tests for data and not for failure: a failed refresh doesn't replace the page as long as
  // both values are still there.
  if (!addresses || !profile || isBehind) {
    // Being behind counts as a failure, even if the list loaded without an error. Otherwise the
    // spinner would stay forever once nothing is loading. For example, if the list was `[]`, the
    // address is saved and the next load fails, the spinner gives way to the notice.
    const hasFailed = list.hasFailed || company.hasFailed || isBehind;
    return (
      <View style={styles.page}>
        {title}
        <View style={styles.missing}>
          {hasFailed && !isLoading && !company.isLoading ? (
            <UnavailableNotice onRetry={load} />
          ) : (
            <LoadingSpinner />
          )}
        </View>
      </View>
    );
  }
  // Here the form is part of the page, so there is no screen to go back to after saving.
  // `firstAddress` adds the fields for the company's name and GST number, and the choice of a
  // default is hidden.
  if (isEmpty) {
    return (
      <View style={styles.page}>
        {title}
        <FormScrollView ref={page}>
          <FormHeading>Billing information</FormHeading>
          <BillingFormView
            firstAddress
            hideMarkDefault
            scrollViewRef={page}
            processSuccess={() => setHasSavedFirst(true)}
          />
        </FormScrollView>
      </View>
    );
  }
  // The company's data is the list's header, so that it scrolls with the addresses. The padding at
  // the end lets the last address scroll clear of the add button and the bottom inset. The add
  // button navigates without params, which makes the edit screen start empty, whereas a row passes
  // its address.
  return (
    <View style={styles.page}>
      {title}
      <FlatList
        data={addresses}
        keyExtractor={({ id }) => String(id)}
        ListHeaderComponent={
          <View style={styles.head}>
            <FormHeading>Billing information</FormHeading>
            <BusinessCompanyForm companyName={profile.company_name ?? ''} />
            <BusinessGstView hasGst={profile.registeredGst === true} addresses={addresses} />
            <FormHeading>Billing address</FormHeading>
          </View>
        }
        renderItem={({ item }) => (
          <BillingAddressItem
            address={item}
            onEdit={() => navigate('BillingAddressEdit', { billing: item })}
            onDelete={() => deleteSheet.current?.open(item)}
          />
        )}
        refreshControl={<RefreshControl refreshing={isLoading} onRefresh={load} />}
        contentContainerStyle={{ paddingBottom: bottom + ADD_BUTTON_ROOM }}
      />
      <AddAddressButton onPress={() => navigate('BillingAddressEdit')} />
      <DeleteAddressModal ref={deleteSheet} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { padding: 15 },
  missing: { flex: 1, justifyContent: 'center', paddingHorizontal: 30 },
  head: { paddingHorizontal: 15 },
});
