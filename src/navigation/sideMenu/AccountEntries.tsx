import { navigate } from '@/api/navigationService';
import { CustomDrawerItem } from './CustomDrawerItem';
import { openFromMenu } from './openFromMenu';

export const openProfile = () => openFromMenu('My Profile', () => navigate('EditProfile'));

/** The pages of a signed-in customer. */
export function AccountEntries() {
  return (
    <>
      <CustomDrawerItem
        label="Orders"
        icon="package"
        onPress={() => openFromMenu('My Orders', () => navigate('Orders', { tab: 'processing' }))}
      />
      <CustomDrawerItem
        label="Returns"
        icon="return"
        onPress={() => openFromMenu('My Returns', () => navigate('MyReturns'))}
      />
      <CustomDrawerItem
        label="Documents"
        icon="document-list"
        onPress={() => openFromMenu('My Documents', () => navigate('DocumentsPage'))}
      />
      <CustomDrawerItem label="Profile" icon="user" onPress={openProfile} />
      <CustomDrawerItem
        label="Wishlists"
        icon="wishlist"
        onPress={() => openFromMenu('My Wishlists', () => navigate('Wishlists'))}
      />
      <CustomDrawerItem
        label="Addresses"
        icon="map-marker"
        onPress={() => openFromMenu('Addresses', () => navigate('ShippingAddresses'))}
      />
      <CustomDrawerItem
        label="Company/GST"
        icon="document-text"
        onPress={() => openFromMenu('Billing/GST', () => navigate('BillingAddresses'))}
      />
    </>
  );
}
