/** An error of Firebase Authentication, or of its stand-in. */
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

/** The `code` of an error, such as "auth/wrong-password"; an empty string if it has none. */
export function getErrorCode(error: unknown): string {
  const hasCode = typeof error === 'object' && error !== null && 'code' in error;
  return hasCode && typeof error.code === 'string' ? error.code : '';
}
