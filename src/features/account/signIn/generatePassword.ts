import { getRandomValues } from 'expo-crypto';

const LENGTH = 9;
const CHARACTERS = '0123456789abcdefghijklmnopqrstuvwxyz';

/** For accounts whose owners chose none. Nobody gets to see it. */
export const generatePassword = (): string =>
  Array.from(getRandomValues(new Uint32Array(LENGTH)), (value) =>
    CHARACTERS.charAt(value % CHARACTERS.length),
  ).join('');
