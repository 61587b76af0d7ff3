import { countReach, type Reach, type Scope } from '@/lib/api/admin/reach';
import { plural } from '@/lib/values/numbers';
import { confirm, errorText, tell } from './dialogs';

const livingThere = ({ city, cities, people }: Reach, posts = '') =>
  `In ${city ?? `all ${cities} cities`}: ${posts}${plural(people, 'resident')}.`;

const postedThere = (reach: Reach) => livingThere(reach, `${plural(reach.posts, 'live post')}, `);

type More = { changes?: string[]; says?(reach: Reach): string };

/**
 * Asks before a change that many people feel. The title names it, `changes` says what becomes of it, and the last line
 * whom it reaches, counted at this moment.
 */
export async function confirmReach(title: string, scope: Scope, { changes = [], says }: More = {}) {
  try {
    const reach = await countReach(scope);
    const reached = says?.(reach) ?? (scope.module ? postedThere : livingThere)(reach);
    return await confirm({ title, message: [...changes, reached].join('\n'), yes: 'Save' });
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
