import type { CustomerAddress, GeoPoint } from '@/api/records/customer';
import type { PopupTitle, Screens } from '@/navigation/routes';

export type AddressesRoutes = {
  BillingAddresses: undefined;
  ShippingAddresses: undefined;
  /** Without an address a new one is added. */
  BillingAddressEdit: (PopupTitle & { billing?: CustomerAddress }) | undefined;
  ShippingAddressEdit: (PopupTitle & { shipping?: CustomerAddress }) | undefined;
  LocationPicker:
    | {
        /** Google's id of the place to start from. */
        placeId?: string;
        /** An address to start from. With `placeId` it is used only if the request with the id fails. */
        address?: string;
        initialAddress?: Partial<
          Pick<CustomerAddress, 'geoLocation' | 'address' | 'city' | 'state' | 'pin'>
        >;
        /** Start from the device's position. */
        permissionGranted?: boolean;
        /** Only show this point. */
        viewCoordinates?: GeoPoint;
        /** Ask the customer to confirm the location. */
        needConfirm?: boolean;
        newAddress?: boolean;
      }
    | undefined;
  LocationAutocomplete: { searchTerm?: string } | undefined;
};

export const addressesScreens = {
  BillingAddressEdit: async () => (await import('./BillingAddressEdit')).BillingAddressEdit,
  BillingAddresses: async () => (await import('./BillingAddresses')).BillingAddresses,
  LocationAutocomplete: async () => (await import('./LocationAutocomplete')).LocationAutocomplete,
  LocationPicker: async () => (await import('./LocationPicker')).LocationPicker,
  ShippingAddressEdit: async () => (await import('./ShippingAddressEdit')).ShippingAddressEdit,
  ShippingAddresses: async () => (await import('./ShippingAddresses')).ShippingAddresses,
} satisfies Partial<Screens<keyof AddressesRoutes>>;
