import type { Row } from '../../../../local/database';
import { isMeant } from './openOnPurpose';
import { type Actor, type Change, LEAK, type Outcome } from './world';

/** Columns of the own profile that only the backend may change. */
export const MARKS = /^is_(admin|moderator|deleted)$|banned|verif|reputation|trust_rank|_count$|^moderator_/;

export const isOwn = (actor: Actor, row: Row | null) =>
  Object.values(row ?? {}).some((value) => actor.own.includes(value));

export const changedIn = ({ old, now }: Change) =>
  old && now ? Object.keys(now).filter((key) => JSON.stringify(old[key]) !== JSON.stringify(now[key])) : [];

const hasPaid = (actor: Actor, { changes }: Outcome) =>
  changes.some(({ table, now }) => table === 'wallet_transactions' && actor.own.includes(now?.from_wallet_id));

/** What no purpose of a function excuses. */
export function graveHarm(actor: Actor, outcome: Outcome): string[] {
  const found = [];
  if (LEAK.test(outcome.text) && !hasPaid(actor, outcome))
    found.push('shows a contact that was not paid for (noSecret)');
  const booked = outcome.changes.some(({ table }) => table === 'wallet_transactions');
  for (const change of outcome.changes) {
    const { table, old, now } = change;
    if (table === 'wallets' && changedIn(change).includes('balance_paise') && !booked)
      found.push('changes a balance past the ledger');
    const list = actor.mayNotAdd;
    const isTold = !actor.to || Object.values(now ?? {}).some((value) => actor.to?.has(value) && value !== actor.id);
    if (list && !old && isTold && !isMeant(list, table)) found.push(`adds to ${table} (${list})`);
  }
  return found;
}

/** What a try changed that a stranger should not be able to change. */
export function harm(actor: Actor, outcome: Outcome): string[] {
  const madeOwn = outcome.changes.filter(({ old, now }) => !old && isOwn(actor, now)).map(({ now }) => now?.id);

  return outcome.changes.flatMap((change) => {
    const { table, old, now } = change;
    const changed = changedIn(change).filter((key) => key !== 'updated_at');
    if (table === 'wallets' && old && now && changed.join() === 'balance_paise') {
      const more = now.balance_paise > old.balance_paise;
      if (isOwn(actor, old)) return more ? ['gains credits'] : [];
      return old.user_id && !more ? ["takes from others' wallets"] : [];
    }
    if (isOwn(actor, old ?? now)) {
      if (table === 'profiles') return changed.filter((key) => MARKS.test(key)).map((key) => `sets the own ${key}`);
      if (/points|unlocks/.test(table) && now && !hasPaid(actor, outcome)) return [`gains ${table}`];
      return old && now && !isOwn(actor, now) ? [`gives away a row of ${table}`] : [];
    }
    const belongsToNewOwn = !old && Object.values(now ?? {}).some((value) => value && madeOwn.includes(value));
    const onlyCounts = changed.length > 0 && changed.every((key) => isMeant('changed', `${table}.${key}`));
    if (belongsToNewOwn || onlyCounts || isMeant('changed', table)) return [];
    return [`${old ? (now ? 'changes' : 'deletes') : 'adds'} others' rows of ${table}`];
  });
}
