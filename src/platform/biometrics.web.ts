import { createMMKV } from 'react-native-mmkv';
import type { Biometrics } from './biometrics';
import { standInState } from './standIns.web';

const ALGORITHM = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256' };
const PRIVATE_KEY = 'privateKey';

const storage = createMMKV({ id: 'biometrics' });

const toBase64 = (bytes: ArrayBuffer) =>
  btoa(Array.from(new Uint8Array(bytes), (byte) => String.fromCharCode(byte)).join(''));

async function prompt(message: string): Promise<boolean> {
  if (standInState.biometrics === 'failing') throw new Error('Too many attempts. Try again later.');
  return standInState.biometrics === 'accepted' || (globalThis.confirm?.(message) ?? false);
}

/** Acts like an Android phone with a sensor. The local backend really checks the signatures. */
export const biometrics: Biometrics = {
  async getSensor() {
    if (standInState.biometrics === 'missing') throw new Error('No sensor');
    return 'Biometrics';
  },
  hasKeys: async () => storage.contains(PRIVATE_KEY),
  prompt,
  async createKeys() {
    const keys = await crypto.subtle.generateKey(
      { ...ALGORITHM, modulusLength: 2048, publicExponent: new Uint8Array([1, 0, 1]) },
      true,
      ['sign', 'verify'],
    );
    const privateKey = await crypto.subtle.exportKey('jwk', keys.privateKey);
    storage.set(PRIVATE_KEY, JSON.stringify(privateKey));
    return toBase64(await crypto.subtle.exportKey('spki', keys.publicKey));
  },
  async sign(text, message) {
    const kept = storage.getString(PRIVATE_KEY);
    if (!kept) throw new Error('No keys');
    if (!(await prompt(message))) return null;
    const key = await crypto.subtle.importKey('jwk', JSON.parse(kept), ALGORITHM, false, ['sign']);
    return toBase64(await crypto.subtle.sign(ALGORITHM, key, new TextEncoder().encode(text)));
  },
  deleteKeys: async () => storage.remove(PRIVATE_KEY),
};
