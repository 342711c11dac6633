import { clearUserInfo } from './accountActions';
import { rootReducer, type RootState } from './rootReducer';

const initial = rootReducer(undefined, { type: 'start' });

test('an action that concerns nobody leaves the very same state', () => {
  expect(rootReducer(initial, { type: 'nothing' })).toBe(initial);
});

describe('a sign-out leaves nothing of the customer', () => {
  /** With reasons: whoever adds a state or a field decides what becomes of it. */
  const keptStates: readonly string[] = [
    // It joins the cart of the account that signs in next.
    'cart',
    // The phone's own, and what the marketplace shows to everybody.
    'core',
    'device',
    'network',
    'service',
    'vehicles',
    'parts',
    'catalog',
    // Her searches wait for her. They go when somebody else signs in.
    'smartSearch',
    // It may be saying why she was signed out.
    'alert',
    // The requests' own records, which a sign-out gives up one by one.
    'marketplaceApi',
    'esbApi',
    'metricsApi',
  ] satisfies (keyof RootState)[];

  const keptFields: Record<string, readonly string[]> = {
    user: [
      // Choices made on this phone.
      'onboarding',
      'needReloadPhoneProvider',
      'manualSearchList',
      'geolocationResult',
      'geolocationCoordinates',
      'geolocationConfirmed',
      // The last address check, and what goes on without an account.
      'pinInfo',
      'pinInfoError',
      'socialPayload',
      'recoveryIsFetching',
      'refreshTokenIsFetching',
    ] satisfies (keyof RootState['user'])[],
    // Which part a guest's page waits for.
    product: ['requestedProduct'] satisfies (keyof RootState['product'])[],
    // What she has paid just now must not be paid again once she has signed in anew.
    orders: ['documentTemplates', 'processingPayments'] satisfies (keyof RootState['orders'])[],
  };

  const fill = (fields: readonly string[]) =>
    Object.fromEntries(fields.map((field) => [field, 'hers']));
  const customers = Object.entries(initial).filter(([name]) => !keptStates.includes(name));

  test.each(customers)('%s', (name, guests) => {
    const full = { ...initial, [name]: fill(Object.keys(guests)) };
    const left = rootReducer(full, clearUserInfo())[name as keyof RootState];
    expect(left).toEqual({ ...guests, ...fill(keptFields[name] ?? []) });
  });
});
