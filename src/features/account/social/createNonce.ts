import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';

/** Ties a provider's answer to our question: the provider gets the hash, Firebase the nonce itself. */
export async function createNonce() {
  const nonce = randomUUID();
  return { nonce, hashedNonce: await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce) };
}
