import { Platform } from 'react-native';

/** Where an emulator finds the developer's machine. A real phone needs its address in the network. */
export const localBackendUrl =
  process.env.EXPO_PUBLIC_LOCAL_BACKEND_URL ??
  `http://${Platform.OS === 'ios' ? 'localhost' : '10.0.2.2'}:4100`;
