/*
 * Fills a new customer store from the list of people below. Each person becomes an account first,
 * then gets addresses, cars, a wishlist, a cart and, where asked for, orders and the returns
 * derived from them. That order matters: orders need an address, and returns read the orders
 * already stored on the customer. The administrator is linked to the plain customer last, when
 * both have been created.
 */
import type { Catalogue } from '../catalogue/Catalogue';
import { addAddress, type AddressInput } from '../customers/addresses';
import { syncCart } from '../customers/cart';
import type { Customer } from '../customers/Customer';
import { Customers } from '../customers/Customers';
import { addCar } from '../customers/garage';
import { findPin } from '../customers/places';
import { createPointsHistory } from '../customers/points';
import { passwordProvider, phoneProvider } from '../customers/providers';
import { addParts } from '../customers/wishlists';
import { createOrders } from './createOrders';
import { createReturns } from './createReturns';

/** The password of every seeded customer. The accounts exist only in the memory of a local backend. */
export const PASSWORD = 'spare-parts';

/** Who can sign in, by what is special about them. */
export const EMAILS = {
  plain: 'asha.nair@tarvel.test',
  business: 'vikram.mehta@tarvel.test',
  withNineCars: 'farhan.qureshi@tarvel.test',
  newcomer: 'meera.iyer@tarvel.test',
  /** Acts for the plain customer. */
  administrator: 'divya.menon@tarvel.test',
  /** May not return anything any more, after too many returns. */
  withoutReturns: 'kiran.rao@tarvel.test',
};

/**
 * Only the email is required. Missing counts are taken as 0, and `facts` is spread into the new
 * customer, where the fixed fields of `addPerson` win over it.
 */
interface Person {
  email: string;
  facts?: Partial<Customer>;
  /** The shipping and billing address. */
  home?: AddressInput;
  /** More shipping addresses. */
  elsewhere?: AddressInput[];
  /** How many cars, parts on the wishlist and cart lines the customer has. */
  cars?: number;
  wishes?: number;
  cartLines?: number;
  /** Has bought and spent points. */
  hasPoints?: true;
  /** Has orders in every state. */
  hasOrders?: true;
}

/**
 * Whoever has `hasOrders` needs a `home` as well, because orders are only created for a customer
 * with an address.
 */
const PEOPLE: Person[] = [
  {
    email: EMAILS.plain,
    facts: {
      firstName: 'Asha',
      lastName: 'Nair',
      phone: '9847012345',
      providers: [phoneProvider('+919847012345')],
    },
    home: { address: '14 Marine Drive, Ernakulam', pin: 682031, title: 'Home' },
    elsewhere: [{ address: '7 Residency Road, Shanthala Nagar', pin: 560025, title: 'Office' }],
    cars: 2,
    wishes: 6,
  },
  {
    email: EMAILS.business,
    facts: {
      firstName: 'Vikram',
      lastName: 'Mehta',
      phone: '9822054321',
      companyName: 'Mehta Motor Works',
      isBusiness: true,
      businessTier: 2,
      turnover: 12_480_000,
      allowSelfRemove: false,
      wallet: {
        id: 1,
        totalBalance: 3_750_000,
        creditLimit: 2_500_000,
        description: 'Your credit is due on the fifth of each month.',
      },
    },
    home: {
      address: '203 Mumbai Pune Road, Pimpri',
      pin: 411018,
      title: 'Workshop',
      gst: '27ABCPM1234F1Z5',
      geoLocation: { latitude: 18.6279, longitude: 73.8009 },
    },
    cars: 4,
    wishes: 12,
    cartLines: 3,
    hasPoints: true,
    hasOrders: true,
  },
  {
    email: EMAILS.withNineCars,
    facts: { firstName: 'Farhan', lastName: 'Qureshi', phone: '9810098765' },
    home: { address: '58 Mathura Road, Jangpura Extension', pin: 110014 },
    cars: 9,
  },
  { email: EMAILS.newcomer },
  { email: EMAILS.administrator, facts: { firstName: 'Divya', lastName: 'Menon' } },
  {
    email: EMAILS.withoutReturns,
    facts: { firstName: 'Kiran', lastName: 'Rao', isBlockedRma: true },
  },
];

/**
 * In milliseconds, so `now` must be in milliseconds too. Accounts are dated 365 days before it.
 */
const YEAR = 365 * 24 * 60 * 60 * 1000;

export function createCustomers(catalogue: Catalogue, now: number): Customers {
  const customers = new Customers();
  // Copy the seeds: tests start several backends in one process, and each changes its customers.
  for (const person of structuredClone(PEOPLE)) addPerson(customers, catalogue, person, now);

  // Needs the plain customer's id, which is looked up in the store, so this has to follow the
  // loop.
  const administrator = customers.withEmail(EMAILS.administrator);
  if (administrator) administrator.actsFor = customers.withEmail(EMAILS.plain)?.id;
  return customers;
}

function addPerson(customers: Customers, catalogue: Catalogue, person: Person, now: number): void {
  const { email, facts, home, elsewhere = [], cars = 0, wishes = 0, cartLines = 0 } = person;
  // The facts come first so that the fields after them win. `providers` would otherwise replace
  // the list from the facts, so both are merged: the plain customer gets the password provider,
  // then the phone provider.
  const customer = customers.create({
    ...facts,
    email,
    password: PASSWORD,
    providers: [passwordProvider(email), ...(facts?.providers ?? [])],
    createdAt: now - YEAR,
    lastSignInAt: now,
    points: person.hasPoints ? createPointsHistory(now) : [],
  });

  const { firstName: first_name, lastName: last_name, phone } = customer;
  // The address is spread last, so a city, state or phone of its own wins over the one found by
  // PIN or taken from the customer. The PIN is a number in the seeds but is looked up as a string.
  const add = (address: AddressInput) => {
    const { city, state } = findPin(String(address.pin)) ?? {};
    addAddress(customers, customer, { phone, city, state, ...address });
  };
  // The tax number `gst` is left out here and stays on the billing address only. Without a home,
  // the addresses in `elsewhere` are ignored as well.
  for (const { gst, ...place } of home ? [home, ...elsewhere] : []) {
    add({ first_name, last_name, ...place, type: 'shipping' });
  }
  if (home) {
    const { geoLocation, ...office } = home;
    add({ ...office, type: 'billing' });
  }

  // One car for each of the first lines, so nobody gets two of the same line. A line without a car
  // in the catalogue is skipped, not replaced, and the customer then has fewer cars than asked
  // for.
  for (const line of catalogue.vehicles.lines.slice(0, cars)) {
    const modification = catalogue.vehicles.cars.find(
      ({ model }) => model.line === line,
    )?.modification;
    if (!modification) continue;
    // The year after the modification's start: a `date_start` beginning with 2018 gives 2019.
    const year = Number(modification.date_start.slice(0, 4)) + 1;
    addCar(customers.newId(), customer, catalogue.vehicles, { vehicle_id: modification.id, year });
  }

  // Both calls take from the top of the same ranking, so they overlap: the business customer's 3
  // cart parts are also the first 3 of the 12 wishes.
  const idsOfParts = (count: number) => catalogue.ranked.slice(0, count).map(({ id }) => id);
  if (wishes) addParts(customers, customer, { identifier: 'default', partIds: idsOfParts(wishes) });
  syncCart(customer, catalogue, { partIds: idsOfParts(cartLines) });
  const [address] = customer.addresses;
  if (person.hasOrders && address) {
    customer.orders.push(...createOrders({ catalogue, customers }, address, now));
    // Must follow the push above, since it reads the stored orders and marks their units as
    // returning.
    customer.returns.push(...createReturns(customers, customer.orders));
  }
}
