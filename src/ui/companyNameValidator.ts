import { COMPANY_NAME, MIN_LENGTH } from './ValidationPatterns';

const count = (text: string, characters: RegExp) => text.match(characters)?.length ?? 0;

/** The check named "wrongCompanyName" of a company name's rules. */
export const companyNameValidator = (text: string): boolean =>
  count(text, /\S/g) >= MIN_LENGTH.COMPANY_NAME &&
  COMPANY_NAME.test(text) &&
  count(text, /[a-zA-Z0-9]/g) >= 2;
