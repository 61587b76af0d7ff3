import { countReach, type Reach, type Scope } from '@/lib/api/admin/reach';
import { plural } from '@/lib/values/numbers';
import { confirm, errorText, tell } from './dialogs';

function reachedBy({ module, side }: Scope, { city, cities, people, posts, under_rules }: Reach) {
  const where = `In ${city ?? `all ${cities} cities`}`;
  // A rule goes before a category's own price, often in one city alone: more posts may be live than it holds for.
  const besides = under_rules > 0 ? " Posts in cities with a rule aren't counted." : '';
  if (side) return `${where} it holds for ${plural(posts, 'live post')}.${besides}`;
  return `${where}: ${module ? `${plural(posts, 'live post')}, ` : ''}${plural(people, 'resident')}.`;
}

type More = {
  /** They may first have to be asked for, and an empty one is left out. */
  changes?: Maybe[] | Promise<Maybe[]>;
  /** In place of the last line. */
  says?(reach: Reach): Maybe;
  /** Below it. */
  adds?(reach: Reach): Maybe;
};
type Maybe = string | null;

/**
 * Asks before a change that many people feel. The title names it, `changes` says what becomes of it, and the last line
 * whom it reaches, counted at this moment.
 */
export async function confirmReach(title: string, scope: Scope, { changes = [], says, adds }: More = {}) {
  try {
    const [reach, lines] = await Promise.all([countReach(scope), changes]);
    const message = [...lines, says?.(reach) ?? reachedBy(scope, reach), adds?.(reach)].filter(Boolean).join('\n');
    return await confirm({ title, message, yes: 'Save' });
  } catch (error) {
    tell('Nothing was changed', errorText(error));
    return false;
  }
}

/** For a price of all cities, where some have one of their own that stays. */
export const withoutCities = (others: number): More =>
  others ? { says: ({ cities }) => `In ${cities - others} of ${cities} cities. The rest have their own.` } : {};

/** "Chat fee: 2 → 5", for each value that a form has changed. */
export const changeLines = <Name extends string>(
  labels: Partial<Record<Name, string>>,
  before: Partial<Record<Name, unknown>>,
  changed: Partial<Record<Name, unknown>>,
) =>
  (Object.keys(changed) as Name[]).map(
    (name) => `${labels[name] ?? name}: ${wordOf(before[name])} → ${wordOf(changed[name])}`,
  );

const wordOf = (value: unknown) => (typeof value === 'boolean' ? (value ? 'on' : 'off') : String(value ?? '') || '—');
