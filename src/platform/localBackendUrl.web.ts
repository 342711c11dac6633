/** The local backend serves the page too, but for the live-reload server, which stands beside it. */
export const localBackendUrl = process.env.EXPO_PUBLIC_LOCAL_BACKEND_URL ?? location.origin;
