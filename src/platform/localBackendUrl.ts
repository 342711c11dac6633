import { Platform } from 'react-native';

/** By default, the developer's machine as an emulator sees it. For a real phone, set the variable. */
export const localBackendUrl =
  process.env.EXPO_PUBLIC_LOCAL_BACKEND_URL ??
  `http://${Platform.OS === 'ios' ? 'localhost' : '10.0.2.2'}:4100`;
