import { Refusal } from '../refusal';

/** A refusal with one of the authentication service's codes, such as "auth/wrong-password". */
export const authRefusal = (code: string, detail = code) => new Refusal(400, code, detail);
