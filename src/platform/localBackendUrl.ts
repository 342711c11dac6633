import { Platform } from 'react-native';

/** Where an emulator finds the developer's machine, on whose port 4100 the backend runs. */
export const localBackendUrl = `http://${Platform.OS === 'ios' ? 'localhost' : '10.0.2.2'}:4100`;
