import { followRequest } from '@/api/followRequest';
import { marketplaceApi } from '@/api/marketplaceApi';

const type = 'PublicKeyDevice';

interface SignedTime {
  /** The time in milliseconds, and a suffix that the backend knows. */
  data: string;
  signature: string;
}

/** Signing in with a key pair that this phone keeps behind its biometrics. */
export const biometricsApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    registerPublicKey: build.mutation<unknown, string>({
      query: (publicKey) => ({
        url: '/customer/credentials/register',
        method: 'POST',
        body: { type, credentials: { publicKey } },
      }),
      onQueryStarted: (_publicKey, request) =>
        followRequest(request, { name: 'registerPublicKey', private: true }),
    }),

    /** Returns a token that signs in to Firebase. */
    verifySignature: build.mutation<{ firebaseCustomToken: string }, SignedTime>({
      query: (credentials) => ({
        url: '/customer/credentials/login',
        method: 'POST',
        body: { type, credentials },
      }),
      onQueryStarted: (_credentials, request) =>
        followRequest(request, { name: 'verifySignature' }),
    }),

    unlinkCredentials: build.mutation<unknown, void>({
      query: () => ({ url: '/customer/credentials/unlink', method: 'POST' }),
      onQueryStarted: (_none, request) =>
        followRequest(request, { name: 'unlinkCredentials', private: true }),
    }),
  }),
});
