/*
 * Pure rules behind the live config editors: parsing typed JSON, checking its shape and grouping
 * rows for display. The parsers return either the result or a description of the first fault, and
 * throw nothing for bad input, so callers tell the outcomes apart by which key is present.
 */
import type { FormDocuments } from '@/lib/api/admin/liveConfig';
import type { RatingParameter } from '@/lib/api/jobs/ratings';
import type { Json } from '@/lib/database';
import { asNumber } from '../../kit/formats';

type Problem = { problem: [title: string, message: string] };

/**
 * The value is wrapped because null is valid JSON and has to differ from a failure.
 */
function parseJson(text: string): { value: Json } | { error: string } {
  try {
    return { value: JSON.parse(text) };
  } catch (error) {
    return { error: (error as Error).message };
  }
}

/** An empty text is an empty object. */
export function parseFormDocuments(texts: Record<keyof FormDocuments, string>): FormDocuments | { error: string } {
  const documents: FormDocuments = { schema_json: {}, ui_json: {} };
  // Stops at the first document with a fault and puts its name in front, so the admin knows which
  // box to mend.
  for (const name of ['schema_json', 'ui_json'] as const) {
    const parsed = parseJson(texts[name].trim() || '{}');
    if ('error' in parsed) return { error: `${name}: ${parsed.error}` };
    const { value } = parsed;
    // Null and arrays need tests of their own, since typeof calls both of them objects.
    if (!value || typeof value !== 'object' || Array.isArray(value))
      return { error: `${name}: must be a JSON object.` };
    documents[name] = value;
  }
  return documents;
}

/** Rounded, as binary fractions miss 100 where the decimals typed add up to it. */
export const weightSum = (parameters: RatingParameter[]) =>
  Number(parameters.reduce((sum, { weight }) => sum + asNumber(weight), 0).toFixed(6));

const isWord = (text: unknown) => typeof text === 'string' && text.trim() !== '';

/** The table checks the same, but can't say which rule was broken. */
export function parseRatingParameters(text: string): { parameters: RatingParameter[] } | Problem {
  const parsed = parseJson(text);
  if ('error' in parsed) return { problem: ['Bad JSON', parsed.error] };
  const badShape = (message: string): Problem => ({ problem: ['Bad shape', message] });
  if (!Array.isArray(parsed.value)) return badShape('Parameters must be a JSON array.');

  // The cast proves nothing yet. The checks below run in an order where each can rely on the ones
  // before it.
  const parameters = parsed.value as RatingParameter[];
  if (parameters.length < 2 || parameters.length > 6)
    return badShape('Use between 2 and 6 parameters — more than that and people stop reading.');
  // The ?. covers an item that is null. Its label is read only after its key proved to be a word.
  if (!parameters.every((one) => isWord(one?.key) && isWord(one.label_en)))
    return badShape('Every parameter needs a key and a label_en.');
  // A set drops repeats, so the keys a, b, a leave 2 for 3 parameters.
  if (new Set(parameters.map(({ key }) => key)).size < parameters.length)
    return badShape('Two parameters share a key.');
  // Accepts plain decimals such as 33, "33" or 0.5, and refuses -10 or "1e2". A missing weight
  // counts as 0. Done before the sum, where 110 and -10 would pass as 100.
  if (!parameters.every(({ weight }) => /^\d+(\.\d+)?$/.test(String(weight ?? 0))))
    return badShape('Every weight must be a number of 0 or more.');
  // Three weights of 33 give 99, which the message names. Accepted parameters are returned just as
  // typed.
  const sum = weightSum(parameters);
  return sum === 100 ? { parameters } : { problem: ['Weights must sum to 100', `They currently add up to ${sum}.`] };
}

/** Groups in the order of their first rows. */
export function groupBy<Row>(rows: Row[], keyOf: (row: Row) => string) {
  // The type says that a group has at least one row, so callers may read the first without a
  // check.
  const groups = new Map<string, [Row, ...Row[]]>();
  for (const row of rows) {
    const group = groups.get(keyOf(row));
    if (group) group.push(row);
    else groups.set(keyOf(row), [row]);
  }
  // A map keeps the order of insertion. Rows with the keys a, b, a become two pairs: a with its
  // two rows, then b with one.
  return [...groups];
}
