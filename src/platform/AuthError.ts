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
