/** The endpoints that are asked without the customer's token, whoever is signed in. */
export const PUBLIC_API: readonly string[] = [
  'getAppStatus',
  'getStateList',
  'checkPin',
  'getContent',
  'getSlides',
  'verifySignature',
];
