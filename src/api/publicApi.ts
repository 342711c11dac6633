/** The endpoints that are called without a token, even if a customer is signed in. */
export const PUBLIC_API: readonly string[] = [
  'getAppStatus',
  'getStateList',
  'checkPin',
  'getContent',
  'getSlides',
  'verifySignature',
];
