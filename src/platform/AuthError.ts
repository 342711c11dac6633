/** A refusal of the authentication service. */
export class AuthError extends Error {
  constructor(
    /** Such as "auth/wrong-password". */
    readonly code: string,
    message = code,
  ) {
    super(message);
    this.name = 'AuthError';
  }
}

/** The code of a refusal, such as "auth/wrong-password"; the empty text when it has none. */
export function getErrorCode(error: unknown): string {
  const hasCode = typeof error === 'object' && error !== null && 'code' in error;
  return hasCode && typeof error.code === 'string' ? error.code : '';
}
