/** Replaces the curly quotes and long dashes that iPhones type. Addresses and names may only hold plain ones. */
export const toPlainPunctuation = (text: string) =>
  text.replace(/[‘’]/g, "'").replace(/[“”]/g, '"').replace(/[–—]/g, '-');
