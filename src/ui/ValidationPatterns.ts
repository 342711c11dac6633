/**
 * The patterns of the form rules. A field looks up its error text by the constant, not by the pattern, so
 * two constants may hold the same pattern.
 */
export const EMAIL = /^[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,4}$/i;
export const NAME = /^[a-zA-Z\s]+$/;
export const NUMBER = /^[0-9]*$/;
export const PHONE = /^[0-9]*$/;
export const ADDRESS = /^[a-zA-Z0-9#&+()"',.;:\-/\s]*$/;
export const COMPANY_NAME = /^[a-zA-Z0-9.,\-/&'\s]+$/;
export const PIN = /^[0-9]{6}$/;
export const VIN = /^[A-HJ-NPR-Z0-9]{17}$/;
export const GST = /^[A-Z0-9]+$/;
export const CITY = /^[a-zA-Z0-9()"',.;:\-/\s]+$/;
export const WISHLIST = /^[a-zA-Z0-9%#&+()"',.;:\-/\s]*$/;
export const URL_REGEX =
  /^https?:\/\/(www.)?[-a-zA-Z0-9@:%._+~#=]{1,256}.[a-zA-Z0-9()]{1,6}([-a-zA-Z0-9()@:%_+.~#?&/=]*)$/;

/** In characters. */
export const MAX_LENGTH = {
  NAME: 100,
  COMPANY_NAME: 150,
  CITY: 50,
  ADDRESS: 110,
  ADDRESS_TITLE: 70,
  VIN: 17,
  PIN: 6,
} as const;

/** In characters. */
export const MIN_LENGTH = {
  NAME: 2,
  COMPANY_NAME: 3,
  CITY: 2,
  ADDRESS: 10,
  FIRST_NAME: 3,
  LAST_NAME: 2,
  VIN: 17,
  PIN: 6,
} as const;

export const ValidationPatterns = {
  ADDRESS,
  NAME,
  EMAIL,
  PIN,
  PHONE,
  GST,
  VIN,
  CITY,
  COMPANY_NAME,
  NUMBER,
  MAX_LENGTH,
  MIN_LENGTH,
} as const;
