import type { FieldError, RegisterOptions, ValidationRule } from 'react-hook-form';
import {
  ADDRESS,
  CITY,
  EMAIL,
  GST,
  NAME,
  NUMBER,
  PHONE,
  PIN,
  URL_REGEX,
  VIN,
  WISHLIST,
} from './ValidationPatterns';

type FieldRules = Pick<
  RegisterOptions,
  'required' | 'minLength' | 'maxLength' | 'min' | 'max' | 'pattern'
>;

const INVALID_EMAIL = 'Please enter a valid email address.';
const INVALID_PHONE = 'Please enter valid phone number.';

const PATTERN_TEXTS = new Map([
  [EMAIL, INVALID_EMAIL],
  [NUMBER, 'Please enter only numbers.'],
  [PHONE, INVALID_PHONE],
  [PIN, 'Please enter valid PIN.'],
  [VIN, 'Please enter valid VIN.'],
  [GST, 'Please enter valid GST.'],
  [CITY, 'Please, use English characters.'],
]);

const TEXT_FIELD_PATTERN_TEXTS = new Map([
  ...PATTERN_TEXTS,
  [ADDRESS, 'Address is not valid.'],
  [NAME, 'Please enter Latin letters with no numbers and no symbols.'],
  [WISHLIST, 'Wishlist name is not valid.'],
  [URL_REGEX, 'Url to your video has invalid format.'],
]);

const SELECT_FIELD_PATTERN_TEXTS = new Map([
  ...PATTERN_TEXTS,
  [NAME, 'Please enter only latin characters.'],
]);

/** A rule is its value, or a record of the value and a message. */
export function ruleValue<T extends string | number | RegExp>(rule: ValidationRule<T> | undefined) {
  return typeof rule === 'object' && 'value' in rule ? rule.value : rule;
}

function patternText(texts: Map<RegExp, string>, rules: FieldRules | undefined) {
  const pattern = ruleValue(rules?.pattern);
  return pattern && texts.get(pattern);
}

interface TextFieldContext {
  name: string;
  rules?: FieldRules;
  /** Phone sign-in is on. */
  flagPhoneAuthorization?: boolean;
}

export function textFieldError(
  { type, message }: FieldError,
  { name, rules, flagPhoneAuthorization }: TextFieldContext,
): string | undefined {
  switch (type) {
    case 'api':
      return name === 'pin' ? 'Wrong PIN' : message;
    case 'required':
      return message || 'This field is required';
    case 'username':
      return flagPhoneAuthorization
        ? 'Please enter a valid phone number or email address'
        : INVALID_EMAIL;
    case 'minLength':
      return `Please enter at least ${ruleValue(rules?.minLength)} characters`;
    case 'maxLength':
      return `Maximum length is ${ruleValue(rules?.maxLength)} characters`;
    case 'min':
      return `Please enter a value greater than or equal to ${ruleValue(rules?.min)}`;
    case 'max':
      return `Please enter a value less than or equal to ${ruleValue(rules?.max)}`;
    case 'passwordVerify':
      return 'Passwords do not match';
    case 'wrongCompanyName':
      return "Please use at least 2 Latin letters or numbers, but not less than 3 characters in total. You can also use the following symbols .,-/&'";
    case 'manual':
      return message;
    case 'phone':
      return INVALID_PHONE;
    case 'phoneVerified':
      return 'This phone number is already saved';
    case 'pattern':
      return patternText(TEXT_FIELD_PATTERN_TEXTS, rules);
  }
}

export function selectFieldError(
  { type, message }: FieldError,
  rules?: FieldRules,
): string | undefined {
  switch (type) {
    case 'required':
      return 'This field is required.';
    case 'minLength':
      return `Min length is ${ruleValue(rules?.minLength)}`;
    case 'manual':
      return message;
    case 'pattern':
      return patternText(SELECT_FIELD_PATTERN_TEXTS, rules);
  }
}

export function switchFieldError({ type, message }: FieldError): string | undefined {
  switch (type) {
    case 'required':
      return 'This field is required';
    case 'manual':
      return message;
  }
}
