/*
 * Builds the objects that handle customers, sign-in, messages and payments, and connects them for
 * the rest of the backend. Calling it again gives a separate set with its own state.
 */
import type { Catalogue } from '../catalogue/Catalogue';
import { createCustomers } from '../seeds/customers';
import { Clock } from './Clock';
import type { Customers } from './Customers';
import { Identity } from './Identity';
import { IdTokens } from './IdTokens';
import { Outbox } from './Outbox';
import { PaymentService } from './PaymentService';

export interface Accounts {
  customers: Customers;
  identity: Identity;
  idTokens: IdTokens;
  outbox: Outbox;
  payments: PaymentService;
  clock: Clock;
}

export function createAccounts(catalogue: Catalogue, log: (line: string) => void): Accounts {
  // The same clock goes to `Identity` and to the caller, so `advance` moves the expiry of codes
  // and recent sign-ins.
  const clock = new Clock();
  const customers = createCustomers(catalogue, clock.now());
  const idTokens = new IdTokens();
  const outbox = new Outbox(log);
  const identity = new Identity(customers, idTokens, outbox, clock);
  return { customers, identity, idTokens, outbox, payments: new PaymentService(), clock };
}
