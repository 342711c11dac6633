import { createSign, generateKeyPairSync } from 'node:crypto';

/** Mocks the keys that the phone protects with a fingerprint or Face ID. `prompt` asks for that. */
export function createBiometrics({ prompt, isIphone }) {
  let key;
  async function sign(_alias, text) {
    await prompt();
    const signature = createSign('sha256').update(text).sign(key.privateKey, 'base64');
    return { success: true, signature };
  }
  return {
    ReactNativeBiometrics: {
      isSensorAvailable: async () => ({
        available: true,
        biometryType: isIphone ? 'FaceID' : 'Biometrics',
      }),
      getKeyAttributes: async () => ({ exists: Boolean(key) }),
      async authenticateWithOptions() {
        await prompt();
        return { success: true };
      },
      async createKeys() {
        key = generateKeyPairSync('rsa', { modulusLength: 2048 });
        const type = isIphone ? 'pkcs1' : 'spki';
        const publicKey = key.publicKey.export({ type, format: 'der' });
        return { publicKey: publicKey.toString('base64') };
      },
      /** The package calls the first one on iPhones, and the second one on Android. */
      verifyKeySignatureWithEncoding: sign,
      verifyKeySignatureWithOptions: sign,
    },
  };
}
