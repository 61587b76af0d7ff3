/*
 * Reads the SQL schema as text, collects the notification types it passes on as literals and
 * requires an entry in TYPE_ICONS for each. It first finds the functions that take a p_type
 * parameter and notify someone, then looks at that argument in their calls. Types that never stand
 * whole in the SQL are listed by hand.
 */
import { expect, it } from 'vitest';
import { schemaText as sql } from '../../../backend/local/schemaText';
import { TYPE_ICONS } from './typeIcons';

/** What stands between the brackets that open before `start`, split at its own commas. */
function argumentsAt(start: number): string[] {
  // The last entry is the word being built. From `a, f(b, c), 'x,y')` come three: `a`, `f(b, c)`
  // and `'x,y'`.
  const found = [''];
  // The loop has no end of its own and leaves only at the bracket that closes the call, so `start`
  // must lie just behind an opening one. A doubled quote inside a text flips isText twice and
  // changes nothing.
  for (let at = start, depth = 0, isText = false; ; at++) {
    const char = sql.charAt(at);
    if (char === "'") isText = !isText;
    else if (!isText && '([{'.includes(char)) depth++;
    else if (!isText && ')]}'.includes(char) && depth-- === 0) return found.map((word) => word.trim());
    if (char === ',' && !isText && depth === 0) found.push('');
    else found.push(found.pop() + char);
  }
}

/**
 * The lookbehind leaves out the definition itself, whose brackets hold parameters and not values.
 * Names come from `\w+`, so they need no escaping in the pattern.
 */
const callsOf = (name: string) =>
  [...sql.matchAll(new RegExp(`(?<!create function )public\\.${name}\\(`, 'g'))].map((call) =>
    argumentsAt(call.index + call[0].length),
  );

/** The functions that tell people something, and which of their arguments is its type. */
const TELLERS = Object.fromEntries(
  [...sql.matchAll(/create function public\.(\w+)\(/g)].flatMap(({ 0: head, 1: name, index }) => {
    // The position of p_type among the parameters, or -1 without one, which the check below drops.
    const place = argumentsAt(index + head.length).findIndex((word) => word.startsWith('p_type '));
    // The text up to the next definition stands for the body, so each function must start on its
    // own line with exactly these words.
    const body = sql.slice(index + head.length).split('\ncreate function ')[0] ?? '';
    return place >= 0 && /public\.(notify|tell|chat_tell)\w*\(|insert into public\.notifications /.test(body)
      ? [[String(name), place]]
      : [];
  }),
);

/** Put together when they are written, or read from a row. */
const PUT_TOGETHER = [
  ...['accepted', 'rejected', 'queued'].map((decision) => `moderator_application_${decision}`),
  ...['approved', 'paid', 'rejected'].map((status) => `withdrawal_${status}`),
  ...['viewed', 'shortlisted', 'hired', 'rejected'].map((status) => `job_application_${status}`),
  ...['approved', 'rejected'].map((decision) => `job_category_${decision}`),
  ...['verified', 'rejected'].map((status) => `job_document_${status}`),
  ...['ban', 'deduct_cp', 'unfreeze', 'warn'].map((action) => `fraud_${action}`),
  ...['verified', 'rejected'].map((verdict) => `task_unit_${verdict}`),
  ...['upheld', 'dismissed'].map((status) => `post_report_${status}`),
  ...['in_progress', 'resolved', 'waiting_user'].map((status) => `support_${status}`),
  ...['rental', 'event', 'job'].map((thing) => `${thing}_ending`),
  ...['friend', 'hire', 'marketplace', 'rental'].map((chat) => `${chat}_message`),
  'module_offer',
  'admin_broadcast',
];

it('every type that people are told has a picture of its own', () => {
  // One argument can hold several literals, as in a CASE, and all are taken. A literal that ends
  // in an underscore, such as `'support_'` before a joined status, doesn't match, which is why
  // such types need the list above. A call that leaves the argument out adds nothing.
  const types = Object.entries(TELLERS).flatMap(([name, place]) =>
    callsOf(name).flatMap((words) => words[place]?.match(/(?<=')[a-z]+_\w*[a-z0-9](?=')/g) ?? []),
  );
  // Guards the search itself: if the patterns stopped matching the schema, the empty list would
  // pass the check below.
  expect(new Set(types).size).toBeGreaterThan(100);
  expect([...types, ...PUT_TOGETHER].filter((type) => !Object.hasOwn(TYPE_ICONS, type))).toEqual([]);
});
