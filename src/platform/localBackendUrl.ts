/** Where an Android emulator finds the backend that runs on the developer's machine. */
export const localBackendUrl = 'http://10.0.2.2:4100';
