import { clearUserInfo } from './accountActions';
import { rootReducer, type RootState } from './rootReducer';

const initial = rootReducer(undefined, { type: 'start' });

test('an unknown action returns the same state object', () => {
  expect(rootReducer(initial, { type: 'nothing' })).toBe(initial);
});

describe('a sign-out leaves nothing of the customer', () => {
  /** The slices that a sign-out keeps, each with the reason. A new slice must be reset or added here. */
  const keptStates: readonly string[] = [
    // Kept for the customer's next sign-in, and cleared when somebody else signs in.
    'cart',
    'smartSearch',
    // Data of the phone, and of the marketplace's public pages.
    'core',
    'device',
    'network',
    'service',
    'vehicles',
    'parts',
    'catalog',
    // An open alert may explain the sign-out.
    'alert',
    // The caches of RTK Query, from which a sign-out removes the private entries one by one.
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
      // The last address check, and flags of requests that need no account.
      'pinInfo',
      'pinInfoError',
      'socialPayload',
      'recoveryIsFetching',
      'refreshTokenIsFetching',
    ] satisfies (keyof RootState['user'])[],
    // Templates are the same for everybody. A recent payment must still block a second one after a sign-in.
    orders: ['documentTemplates', 'processingPayments'] satisfies (keyof RootState['orders'])[],
  };

  const fill = (fields: readonly string[]) =>
    Object.fromEntries(fields.map((field) => [field, 'private']));
  const privateStates = Object.entries(initial).filter(([name]) => !keptStates.includes(name));

  test.each(privateStates)('in the state “%s”', (name, initialFields) => {
    const full = { ...initial, [name]: fill(Object.keys(initialFields)) };
    const signedOut = rootReducer(full, clearUserInfo())[name as keyof RootState];
    expect(signedOut).toEqual({ ...initialFields, ...fill(keptFields[name] ?? []) });
  });
});
