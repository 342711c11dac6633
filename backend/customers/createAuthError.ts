import { HttpError } from '../HttpError';

/** A refusal with one of the authentication service's codes, such as "auth/wrong-password". */
export const createAuthError = (code: string, detail = code) => new HttpError(400, code, detail);
