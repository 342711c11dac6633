import { createMMKV } from 'react-native-mmkv';

/** Single values that stay on the device, whoever is signed in. */
export const deviceStorage = createMMKV();
