import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';

/** Ties a provider's token to one request: the provider gets the hash, Firebase the nonce to compare. */
export async function createNonce() {
  const nonce = randomUUID();
  return { nonce, hashedNonce: await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce) };
}
