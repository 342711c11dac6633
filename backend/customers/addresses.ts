/*
 * Checks, stores and presents the addresses of a customer. Adding and changing share one path: the
 * input is laid over an old or blank address, the result is checked as a whole, and the default
 * flags are settled before it is stored. Refusals are thrown as `HttpError` before the list
 * changes. The check can also be called alone, and then reports its findings instead of throwing.
 */
import type { AddressCheckResult, CustomerAddress } from '../../src/api/records/customer';
import { HttpError } from '../HttpError';
import type { Customer } from './Customer';
import type { Customers } from './Customers';
import { findPin, isGstNumber, isGstOfState } from './places';

/** The fields of an address form. When an address is changed, only some of them are sent. */
export type AddressInput = Partial<
  Omit<CustomerAddress, 'id' | 'valid' | 'delivery_params' | 'country' | 'country_id'>
>;

export interface AddressCheckArgs {
  pin?: number | string;
  state?: string;
  gst?: string;
}

/** Checks the PIN, and also the state and the GST number if they are given. */
export function checkAddress(
  customers: Customers,
  customer: Customer,
  { pin, state, gst }: AddressCheckArgs,
): AddressCheckResult {
  const place = findPin(String(pin));
  // Without a state, the GST number is compared with the state of the PIN. If neither is known,
  // `gst_belong_state` is true.
  const expectedState = state || place?.state;
  // The customer may use one GST number in several of their own addresses, but not one that
  // another customer has.
  const hasThisGst = (other: Customer) =>
    other !== customer && other.addresses.some((address) => address.gst === gst);
  // A check that wasn't asked for leaves its field out, which `refusalOf` doesn't take for a
  // failure. An empty state or GST number counts as not given.
  return {
    pin_exist: place !== undefined,
    ...(state && { pin_belong_state: place?.state === state }),
    ...(gst && {
      gst_valid: isGstNumber(gst),
      gst_unique: !customers.find(hasThisGst),
      gst_belong_state: !expectedState || isGstOfState(gst, expectedState),
    }),
    city: place?.city ?? '',
    state: place?.state ?? '',
  };
}

export function addAddress(customers: Customers, customer: Customer, input: AddressInput): void {
  const blank: CustomerAddress = {
    id: customers.newId(),
    type: 'shipping',
    address: '',
    city: '',
    state: '',
    pin: '',
    is_default: false,
  };
  customer.addresses.push(accept(customers, customer, blank, input));
  // Fills in an empty company name, but doesn't replace an existing one.
  customer.companyName ||= input.company_name ?? '';
}

export function changeAddress(
  customers: Customers,
  customer: Customer,
  id: string,
  input: AddressInput,
): void {
  const old = findAddress(customer, id);
  // The type can't change, because defaults are kept per type. Fields that aren't sent keep their
  // old values and are checked again: a new PIN in another state is refused unless the state is
  // sent with it.
  const changed = accept(customers, customer, old, { ...input, type: old.type });
  customer.addresses = customer.addresses.map((address) =>
    address.id === changed.id ? changed : address,
  );
}

export function deleteAddress(customer: Customer, id: string): void {
  const found = findAddress(customer, id);
  // To delete this address, the customer must first make another of the same type the default.
  if (found.is_default) {
    throw new HttpError(409, 'DefaultAddress', 'The default address cannot be deleted');
  }
  customer.addresses = customer.addresses.filter((address) => address !== found);
}

/** The address with the fields that only responses have. */
export function toAddress(customer: Customer, address: CustomerAddress): CustomerAddress {
  const place = findPin(String(address.pin));
  // Once any address has a GST number, billing addresses without one are reported as invalid.
  const isMissingGst = address.type === 'billing' && hasGst(customer) && !address.gst;
  return {
    ...address,
    valid: !isMissingGst,
    ...(address.type === 'shipping' && {
      delivery_params: {
        expressAvailable: place?.expressAvailable,
        slow_delivery: place?.onlyIndiaPost,
        blocked: place?.checkoutBlocked,
        blocked_msg: place?.checkoutBlockedMessage,
      },
    }),
    country: 'India',
    country_id: 101,
  };
}

export const hasGst = ({ addresses }: Customer) => addresses.some(({ gst }) => gst);

function findAddress({ addresses }: Customer, id: string): CustomerAddress {
  // Ids from `newId` are numbers, while the given id is text, so 1005 is compared as '1005'.
  const found = addresses.find((address) => String(address.id) === id);
  if (!found) throw new HttpError(404, 'NotFound', 'There is no such address');
  return found;
}

/** Validates and applies the changes. Keeps one default address of each type. */
function accept(
  customers: Customers,
  customer: Customer,
  old: CustomerAddress,
  input: AddressInput,
): CustomerAddress {
  const changed = { ...old, ...input, id: old.id };
  const refusal = refusalOf(checkAddress(customers, customer, changed));
  if (refusal) throw new HttpError(422, 'ValidationError', refusal);

  const others = customer.addresses.filter(
    ({ id, type }) => id !== old.id && type === changed.type,
  );
  // The first address of a type becomes the default even if the input says otherwise, and the
  // current default stays so when `is_default: false` is sent. It loses the flag when another
  // address takes it.
  const isDefault =
    changed.is_default || old.is_default || !others.some(({ is_default }) => is_default);
  // Changes the stored addresses directly, so it must come after the refusal above: a refused
  // address leaves the old default in place.
  if (isDefault) others.forEach((other) => (other.is_default = false));
  return {
    ...changed,
    pin: Number(changed.pin),
    is_default: isDefault,
  };
}

/**
 * Returns the first failure, so the order decides which message the customer sees. Comparing with
 * `false` skips the checks that weren't made, whose fields are undefined.
 */
function refusalOf(check: AddressCheckResult): string | undefined {
  if (!check.pin_exist) return 'Wrong PIN';
  if (check.pin_belong_state === false) return 'State in PIN and in Address is not the same';
  if (check.gst_unique === false) return 'GST number is not unique';
  if (check.gst_valid === false) return 'Wrong GST';
  if (check.gst_belong_state === false) return 'GST number does not match the state';
  return undefined;
}
