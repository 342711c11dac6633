/** The local backend also serves the page, except in `npm run dev`, which sets the variable. */
export const localBackendUrl = process.env.EXPO_PUBLIC_LOCAL_BACKEND_URL ?? location.origin;
