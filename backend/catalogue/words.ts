/** The words of a text in the singular: customers write "brake pads" and "brake pad". */
export const wordsOf = (text: string) =>
  (text.toLowerCase().match(/\d\.\dl?|[a-z0-9]+/g) ?? []).map((word) =>
    word.replace(/(?<=[a-z]{3})s$/, ''),
  );

/** Whether some word of a name begins with the given one. */
export const hasWord = (name: string, word: string) =>
  wordsOf(name).some((nameWord) => nameWord.startsWith(word));
