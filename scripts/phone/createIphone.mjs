import { createSign, generateKeyPairSync } from 'node:crypto';

const PERSON = { id: 'apple-1', email: 'asha@icloud.example', name: 'Asha' };

/** Mocks the native modules that exist only on an iPhone, or behave otherwise there. */
export function createIphone({ prompt, network }) {
  let key;
  let requests = 0;

  const modules = {
    /** Android's takes the id of the request from JavaScript. */
    Networking: {
      sendRequest({ method, url, headers, data }, onStart) {
        const id = (requests += 1);
        onStart(id);
        setImmediate(() => network.Networking.sendRequest(method, url, id, headers, data));
      },
    },
    ReactNativeBiometrics: {
      isSensorAvailable: async () => ({ available: true, biometryType: 'FaceID' }),
      getKeyAttributes: async () => ({ exists: Boolean(key) }),
      async authenticateWithOptions() {
        await prompt();
        return { success: true };
      },
      async createKeys() {
        key = generateKeyPairSync('rsa', { modulusLength: 2048 });
        const publicKey = key.publicKey.export({ type: 'pkcs1', format: 'der' });
        return { publicKey: publicKey.toString('base64') };
      },
      async verifyKeySignatureWithEncoding(_alias, data) {
        await prompt();
        const signature = createSign('sha256').update(data).sign(key.privateKey, 'base64');
        return { success: true, signature };
      },
    },
  };

  const expoModules = {
    ExpoDevice: { brand: 'Apple', osName: 'iOS', osVersion: '18.5', isDevice: true },
    ExpoAppleAuthentication: {
      async requestAsync() {
        await prompt();
        const { id, email } = PERSON;
        return { user: id, email, identityToken: JSON.stringify(PERSON), authorizationCode: '1' };
      },
    },
  };
  return { modules, expoModules };
}
