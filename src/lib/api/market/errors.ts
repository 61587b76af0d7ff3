import '@/design/texts/market/refusals';

export { textOrNull } from '../rowValues';

const UNKNOWN = 'Something went wrong. Please try again.';
const SENTENCES: [RegExp, string][] = [
  [
    /out of range for type (integer|smallint)/i,
    'That number is too large. Check the Price and Quantity boxes — a phone number may have landed in one of them.',
  ],
  [
    /invalid input syntax for type (integer|numeric)/i,
    'Please enter digits only in the number boxes (price, quantity).',
  ],
  [/numeric field overflow/i, 'That amount is too large. Please enter a smaller number.'],
  [/row-level security|permission denied/i, "You don't have permission to do that. Try signing in again."],
  [/duplicate key/i, 'That already exists.'],
  [
    /violates not-null constraint|null value in column/i,
    'Some required details are missing. Please fill in every field marked *.',
  ],
  [/violates foreign key/i, 'That item no longer exists. Please refresh and try again.'],
  [
    /failed to fetch|network request failed|networkerror/i,
    'No internet connection. Please check your network and try again.',
  ],
  [/jwt|not authenticated/i, 'Your session expired. Please sign in again.'],
];

/** A refusal keeps its code ("code: Sentence."), by which `friendlyError` finds it in the person's language. */
export function friendlyErr(text: string | null | undefined): string {
  if (!text) return UNKNOWN;
  const [, sentence] = SENTENCES.find(([pattern]) => pattern.test(text)) ?? [];
  const bare = text
    .replace(/^.*?RAISE EXCEPTION\s*/i, '')
    .replace(/^.*?ERROR:\s*/i, '')
    .replace(/\s*CONTEXT:[\s\S]*/i, '');
  return sentence ?? (bare.trim() || UNKNOWN);
}

export function safeErr(error: unknown, fallback = 'Something went wrong'): string {
  if (!error) return fallback;
  if (typeof error === 'string') return friendlyErr(error);
  const { message, details, hint } = error as Partial<Record<'message' | 'details' | 'hint', string>>;
  try {
    return friendlyErr(message || details || hint || JSON.stringify(error));
  } catch {
    return fallback;
  }
}

/** The market's wording of a failed call, for `dataOf`. */
export const marketError = (fallback?: string) => (failure: unknown) =>
  new Error(safeErr(failure, fallback), { cause: failure });

export function fail(message: string): never {
  throw new Error(message);
}
