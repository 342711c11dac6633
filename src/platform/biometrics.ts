import {
  authenticateWithOptions,
  createKeys,
  deleteKeys,
  getKeyAttributes,
  isSensorAvailable,
  signWithOptions,
} from '@sbaiahmed1/react-native-biometrics';
import { Platform } from 'react-native';
import { getErrorCode } from './AuthError';

export type BiometricSensor = 'FaceID' | 'TouchID' | 'Biometrics';

/**
 * The device's biometrics, or its screen lock in their place, and the one key pair that they guard.
 * A prompt that the customer cancels resolves to false or null. Any other failure rejects, with a message.
 */
export interface Biometrics {
  /** "Biometrics" stands for every sensor of an Android phone, and for one that can't be used. */
  getSensor(): Promise<BiometricSensor>;
  hasKeys(): Promise<boolean>;
  /** Asks for a fingerprint, the face or the screen lock. False if the customer cancels. */
  prompt(message: string): Promise<boolean>;
  /** Replaces the existing keys. Resolves to the new public key, as SPKI in Base64. */
  createKeys(): Promise<string>;
  /**
   * Resolves to the signature of `text`, in Base64; null if the customer cancels. Rejects and deletes the keys if
   * the system has invalidated them.
   */
  sign(text: string, message: string): Promise<string | null>;
  /** Whether the keys are gone. */
  deleteKeys(): Promise<boolean>;
}

const KEY_ALIAS = 'signIn';
const ANDROID_11 = 30;
/**
 * The start of every 2048-bit RSA key in the SPKI format, in Base64. The shop expects that format. Android
 * returns it, but iOS returns the bare key (PKCS#1).
 */
const SPKI_HEADER = 'MIIBIjANBgkqhkiG9w0BAQEFAAOCAQ8A';

/** Android's and iOS's error codes for a prompt that the customer has cancelled. */
const CANCELLED = ['USER_CANCELED', 'USER_CANCEL'];
/**
 * Android's messages for a key that it has invalidated for good. A new fingerprint does that to the keys of
 * Android 10 and older, and removing the screen lock does it to all keys.
 */
const INVALIDATED = /permanently invalidated|changed or deleted their auth credentials/;

export const biometrics: Biometrics = {
  async getSensor() {
    const { biometryType } = await isSensorAvailable();
    return biometryType === 'FaceID' || biometryType === 'TouchID' ? biometryType : 'Biometrics';
  },
  hasKeys: async () => (await getKeyAttributes(KEY_ALIAS)).exists,
  async prompt(message) {
    try {
      const options = { title: message, subtitle: '', allowDeviceCredentials: true };
      return (await authenticateWithOptions(options)).success;
    } catch (error) {
      if (CANCELLED.includes(getErrorCode(error))) return false;
      throw error;
    }
  },
  async createKeys() {
    // Before Android 11, only biometrics can unlock a key: allowing the screen lock would be an error.
    const allowsScreenLock = Platform.OS === 'ios' || Number(Platform.Version) >= ANDROID_11;
    const { publicKey } = await createKeys(KEY_ALIAS, 'rsa2048', undefined, allowsScreenLock);
    return Platform.OS === 'ios' ? SPKI_HEADER + publicKey : publicKey;
  },
  async sign(text, message) {
    const { signature, error, errorCode } = await signWithOptions({
      keyAlias: KEY_ALIAS,
      data: text,
      promptTitle: message,
      promptSubtitle: '',
    });
    if (signature) return signature;
    if (CANCELLED.includes(errorCode ?? '')) return null;
    if (error && INVALIDATED.test(error)) await deleteKeys(KEY_ALIAS);
    throw new Error(error);
  },
  deleteKeys: async () => (await deleteKeys(KEY_ALIAS)).success,
};
