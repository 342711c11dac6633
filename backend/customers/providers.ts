/*
 * Builds sign-in provider records; the given fields are spread last, so they replace the nulls.
 */
import type { AuthProviderInfo } from '../../src/platform/AuthService';

export const createProvider = (
  providerId: string,
  uid: string,
  fields: Partial<AuthProviderInfo> = {},
): AuthProviderInfo => ({
  providerId,
  uid,
  email: null,
  phoneNumber: null,
  displayName: null,
  ...fields,
});

/**
 * The e-mail address serves as the `uid` too.
 */
export const passwordProvider = (email: string) => createProvider('password', email, { email });

/** The number is in international form. */
export const phoneProvider = (phoneNumber: string) =>
  createProvider('phone', phoneNumber, { phoneNumber });
