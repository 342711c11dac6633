import { parsePhoneNumberFromString, type MetadataJson } from 'libphonenumber-js/core';
import phoneNumbers from '@/assets/phoneNumbers.json';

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

/** Reads a phone number however it is written; null when the country has no such number. */
export function readPhoneNumber(text: string, country: 'IN' | 'UA' = 'IN'): PhoneNumber | null {
  const options = { defaultCountry: country, extract: false };
  const parsed = parsePhoneNumberFromString(text, options, plans);
  if (parsed?.country !== country || !parsed.isValid()) return null;
  return { national: parsed.nationalNumber, international: parsed.number };
}
