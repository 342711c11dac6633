/*
 * Shows the saved shipping addresses and leads to the form that adds or edits one. Rows and
 * buttons only navigate or open the delete sheet; loading, retrying and pulling to refresh all go
 * through the same load function.
 */
import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigate } from '@/api/navigationService';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { useRemoteFlag } from '@/platform/useRemoteConfig';
import { clearLocation } from '@/store/clearLocation';
import { useAppDispatch } from '@/store/hooks';
import { FlatList } from '@/ui/FlatList';
import { PageTitle } from '@/ui/PageTitle';
import { useOnFocus } from '@/ui/useOnFocus';
import { ADD_BUTTON_ROOM, AddAddressButton } from './list/AddAddressButton';
import { AddressListItem } from './list/AddressListItem';
import { DeleteAddressModal, type DeleteAddressModalHandle } from './list/DeleteAddressModal';
import { NoAddresses } from './list/NoAddresses';
import { useAddressList } from './list/useAddressList';

export function ShippingAddresses() {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const hasMap = useRemoteFlag(REMOTE_CONFIG_KEYS.FLAG_GEO_LOCATION);
  // Without this, the next form could pick up the place that was chosen on the map for an earlier
  // address.
  useOnFocus(() => dispatch(clearLocation()));
  // The empty default lets the code below read the length before the first response.
  const { addresses = [], hasFailed, isLoading, load } = useAddressList('shipping');
  // The rows share one sheet, which gets its address when it opens.
  const deleteSheet = useRef<DeleteAddressModalHandle>(null);
  // Passes no address, which makes the form start a new one.
  const addAddress = () => navigate('ShippingAddressEdit');

  // The list is mounted only while the screen has focus, but the addresses live in this component
  // and outlast it. The refresh spinner needs at least one row; with none, NoAddresses is told
  // about the loading instead. It also has its own way to add an address, so the separate button
  // appears only with rows. The bottom padding keeps the last row clear of that button.
  return (
    <View style={styles.page}>
      <PageTitle startText="Shipping Address" style={styles.title} />
      {isFocused && (
        <FlatList
          data={addresses}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <AddressListItem
              item={item}
              geolocationFeature={hasMap}
              onEdit={() => navigate('ShippingAddressEdit', { shipping: item })}
              onDelete={() => deleteSheet.current?.open(item)}
            />
          )}
          ListEmptyComponent={
            <NoAddresses
              isLoading={isLoading}
              hasFailed={hasFailed}
              onRetry={load}
              onAdd={addAddress}
            />
          }
          refreshControl={
            <RefreshControl refreshing={isLoading && addresses.length > 0} onRefresh={load} />
          }
          contentContainerStyle={[
            styles.list,
            addresses.length === 0 && styles.empty,
            { paddingBottom: bottom + ADD_BUTTON_ROOM },
          ]}
        />
      )}
      {addresses.length > 0 && <AddAddressButton onPress={addAddress} />}
      <DeleteAddressModal ref={deleteSheet} />
    </View>
  );
}

/**
 * `empty` makes the content as high as the list, so that NoAddresses can be centred in it.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { padding: 15 },
  list: { paddingTop: 5 },
  empty: { flexGrow: 1, justifyContent: 'center' },
});
