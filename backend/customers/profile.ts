/*
 * Builds the profile that the app receives from the stored customer. The account type is derived
 * on each call from the business flag, the GST registration and the addresses, so it follows any
 * change to them.
 */
import type { AddressType, CustomerProfile } from '../../src/api/records/customer';
import { hasGst, toAddress } from './addresses';
import type { Customer } from './Customer';

export function toProfile(customer: Customer): CustomerProfile {
  const defaultAddress = (type: AddressType) => {
    // Stays undefined when no address of that type is the default, even if others of the type
    // exist.
    const found = customer.addresses.find((address) => address.type === type && address.is_default);
    return found && toAddress(customer, found);
  };
  const registeredGst = hasGst(customer);
  return {
    id: customer.id,
    email: customer.email ?? '',
    first_name: customer.firstName,
    last_name: customer.lastName,
    phone: customer.phone,
    addresses: { shipping: defaultAddress('shipping'), billing: defaultAddress('billing') },
    b2b: customer.isBusiness,
    BT: customer.businessTier,
    registeredGst,
    company_name: customer.companyName,
    account_type: accountType(customer, registeredGst),
    allowSelfRemove: customer.allowSelfRemove,
    hasDevicePublicKey: customer.deviceKey !== null,
    isBlockedRma: customer.isBlockedRma,
  };
}

/**
 * The business flag is tested first, so a business without addresses is still "Business", while a
 * private customer without any is "Undefined".
 */
function accountType({ isBusiness, addresses }: Customer, registeredGst: boolean) {
  if (isBusiness) {
    return { name: registeredGst ? 'Business with GST' : 'Business', business_account: true };
  }
  // The account type is unknown until the customer has saved an address.
  if (addresses.length === 0) return { name: 'Undefined', business_account: null };
  return { name: 'Individual', business_account: false };
}
