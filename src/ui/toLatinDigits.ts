/** The digits from 0 to 9 in each of the scripts of India. */
const DIGITS = [
  '०१२३४५६७८९',
  '০১২৩৪৫৬৭৮৯',
  '੦੧੨੩੪੫੬੭੮੯',
  '૦૧૨૩૪૫૬૭૮૯',
  '୦୧୨୩୪୫୬୭୮୯',
  '௦௧௨௩௪௫௬௭௮௯',
  '౦౧౨౩౪౫౬౭౮౯',
  '೦೧೨೩೪೫೬೭೮೯',
  '൦൧൨൩൪൫൬൭൮൯',
  '۰۱۲۳۴۵۶۷۸۹',
].join('');
const ANY_DIGIT = new RegExp(`[${DIGITS}]`, 'g');

/** Turns "५६०००१" into "560001". */
export const toLatinDigits = (text: string) =>
  text.replace(ANY_DIGIT, (digit) => String(DIGITS.indexOf(digit) % 10));
