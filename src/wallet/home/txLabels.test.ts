import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { cpActionLabel, cpActionSubtitle, hasTxLabel, txLabel } from './txLabels';

const SCHEMAS = 'backend/supabase/schemas';
/** They move rupees, or credits between the system's wallets. */
const NEVER_LISTED = [
  'credits_made',
  'admin_adjustment',
  'account_closed',
  'pool_reward',
  'task_escrow',
  'task_refund',
  'withdraw_hold',
  'withdraw_refund',
  'withdraw_payout',
  'withdraw_pool_return',
  'forfeit_final',
];

/** The names in one argument of every call of a function in a file. */
function namesIn(sql: string, called: string, argument: number): string[] {
  return sql
    .replace(/--.*/g, '')
    .split(`public.${called}(`)
    .slice(1)
    .flatMap((call) => {
      let flat = call;
      while (/\([^()]*\)/.test(flat)) flat = flat.replace(/\([^()]*\)/g, '');
      const type = flat.split(')')[0]?.split(',')[argument] ?? '';
      return [...type.matchAll(/(?:^\s*|then |else )'([a-z0-9_]+)'/g)].map(([, name]) => name as string);
    });
}
const typesIn = (sql: string) => [...namesIn(sql, 'ledger_move', 4), ...namesIn(sql, 'charge', 3)];

test('every tx_type that can reach a person’s credits has a label', () => {
  const files = readdirSync(SCHEMAS, { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.sql'));
  const types = files.flatMap((file) => typesIn(readFileSync(`${SCHEMAS}/${file}`, 'utf8')));
  expect(types).toEqual(expect.arrayContaining(['coupon', 'contact_unlock', 'welcome_bonus']));
  expect(types.filter((type) => !hasTxLabel(type) && !NEVER_LISTED.includes(type))).toEqual([]);
});

test.each([
  [{ tx_type: ' COUPON ' }, 'en', 'Coupon redeemed'],
  [{ tx_type: 'coupon' }, 'HI-in', 'कूपन से मिले क्रेडिट'],
  [{ tx_type: 'constructor', direction: 'credit' }, 'en', 'Credits added'],
  [{ direction: 'other' }, 'en', 'Credits used'],
])('%o in %s is "%s"', (tx, lang, title) => expect(txLabel(tx, lang).title).toBe(title));

test('whatever earns points for a post has words, and others once it is taken back', () => {
  const community = ['3_votes', '4_reports'].map((name) => readFileSync(`${SCHEMAS}/35_community/${name}.sql`, 'utf8'));
  const bodyOf = (name: string) => community[0]?.split(`function public.${name}(`)[1]?.split('\nend;')[0] ?? '';
  const votes = bodyOf('right_vote_points') + bodyOf('review_settle');
  const deeds = [
    ...[...votes.matchAll(/'([a-z_]+)', (?:-?\d|case)/g)].map(([, deed]) => deed as string),
    ...namesIn(community[1] ?? '', 'award_points', 4),
  ].flatMap((deed) => (deed.startsWith('pioneer_') ? [deed, `discover_${deed}`] : deed));
  expect(deeds).toEqual(
    expect.arrayContaining(['discover_pioneer_approved', 'review_correct', 'mod_tiebreak', 'report_confirmed']),
  );
  const wordless = (deed: string) => cpActionLabel(deed) === cpActionLabel();
  expect(deeds.flatMap((deed) => [deed, `${deed}_undone`]).filter(wordless)).toEqual([]);
});

test('points are told by deed, module and reason', () => {
  expect([cpActionLabel('REVIEW_CORRECT', 'hi-IN'), cpActionLabel('other')]).toEqual(['सही समीक्षा की', 'Contribution']);
  const entries = [
    { module: 'jobs', points: 5, outcome_factor: 1.15 },
    { points: -1, outcome_factor: 2 },
    { trust_multiplier: 1.19 },
  ];
  expect(entries.map((entry) => cpActionSubtitle(entry))).toEqual([
    'Jobs · Early and accurate — bonus applied',
    'This reduced your points',
    '',
  ]);
});
