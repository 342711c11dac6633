import { randomUUID } from 'node:crypto';
import type { Customer } from './Customer';

const FIRST_ID = 1001;
/** The wishlist to which the app moves parts that can't stay in the cart. */
const MOVED_FROM_CART = 'Moved from cart';

export class Customers {
  private readonly byId = new Map<number, Customer>();
  private lastId = FIRST_ID - 1;

  /** A new id, for a customer or for one of their records. */
  newId(): number {
    return ++this.lastId;
  }

  create(fields: Partial<Customer> & Pick<Customer, 'createdAt'>): Customer {
    const customer: Customer = {
      id: this.newId(),
      uid: randomUUID(),
      email: null,
      password: null,
      providers: [],
      lastSignInAt: fields.createdAt,
      firstName: '',
      lastName: '',
      phone: '',
      companyName: '',
      isBusiness: false,
      businessTier: 0,
      turnover: 0,
      allowSelfRemove: true,
      isBlockedRma: false,
      deviceKey: null,
      notification: { email: true, sms: true, whatsApp: false },
      wallet: { totalBalance: 0, creditLimit: 0 },
      points: [],
      paidNumbers: [],
      addresses: [],
      garage: [],
      cart: [],
      wishlists: [
        { id: this.newId(), name: MOVED_FROM_CART, partIds: [], isDefault: false, isSystem: true },
      ],
      orders: [],
      returns: [],
      ...fields,
    };
    this.byId.set(customer.id, customer);
    return customer;
  }

  get(id: number): Customer | undefined {
    return this.byId.get(id);
  }

  find(matches: (customer: Customer) => boolean): Customer | undefined {
    return [...this.byId.values()].find(matches);
  }

  withEmail(email: string): Customer | undefined {
    return this.find((customer) => customer.email === email.toLowerCase());
  }

  /** The customer who signs in with that phone number, or that account at Google, Facebook or Apple. */
  withProvider(providerId: string, uid: string): Customer | undefined {
    return this.find(({ providers }) =>
      providers.some((provider) => provider.providerId === providerId && provider.uid === uid),
    );
  }

  remove(customer: Customer): void {
    this.byId.delete(customer.id);
  }
}
