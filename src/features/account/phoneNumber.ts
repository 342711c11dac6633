import { parsePhoneNumberFromString, type MetadataJson } from 'libphonenumber-js/core';
import phoneNumbers from '@/assets/phoneNumbers.json';
import { toLatinDigits } from '@/ui/toLatinDigits';

const plans: MetadataJson = {
  ...phoneNumbers,
  country_calling_codes: { 91: ['IN'], 380: ['UA'] },
  nonGeographic: {},
};

export interface PhoneNumber {
  /** As the marketplace keeps it: "9847012345". */
  national: string;
  /** As Firebase knows it: "+919847012345". */
  international: string;
}

/** The invisible marks of the writing direction, with which an iPhone's contacts enclose a copied number. */
const DIRECTION_MARKS = /[\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

/** Reads a phone number however it is written; null when the country has no such number. */
export function readPhoneNumber(text: string, country: 'IN' | 'UA' = 'IN'): PhoneNumber | null {
  const options = { defaultCountry: country, extract: false };
  const number = toLatinDigits(text).replace(DIRECTION_MARKS, '');
  const parsed = parsePhoneNumberFromString(number, options, plans);
  if (parsed?.country !== country || !parsed.isValid()) return null;
  return { national: parsed.nationalNumber, international: parsed.number };
}
