const textOf = (value: unknown) => String(value ?? '').trim();

export const isValidIFSC = (value: unknown) => /^[A-Z]{4}0[A-Z0-9]{6}$/.test(textOf(value).toUpperCase());

export const isValidUPI = (value: unknown) => /^[\w.-]{2,256}@[a-zA-Z][a-zA-Z0-9]{2,64}$/.test(textOf(value));

export const isValidAccountNumber = (value: unknown) => /^\d{9,18}$/.test(textOf(value).replace(/\D/g, ''));

const wordsOf = (name: unknown) =>
  new Set(
    textOf(name)
      .toLowerCase()
      .match(/[a-z]+/g),
  );

/** The share of words that two names have in common, in percent. The backend's name_match_score() does the same. */
export function nameMatchScore(profileName: unknown, enteredName: unknown): number {
  const [known, entered] = [wordsOf(profileName), wordsOf(enteredName)];
  const common = [...known].filter((word) => entered.has(word)).length;
  return common && Math.round((100 * common) / (known.size + entered.size - common));
}
