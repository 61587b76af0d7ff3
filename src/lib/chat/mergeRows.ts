import { toDate } from '../values/dates';
import type { MessageRow } from './chatModel';

export const textOfRow = (row: MessageRow) => row.content ?? row.message_text ?? '';

const timeOf = (row: MessageRow) => toDate(row.created_at)?.getTime() ?? 0;

// Placeholders stay last: their time is the phone's, which may be wrong.
const byTime = (one: MessageRow, other: MessageRow) =>
  Number(Boolean(one._optimistic)) - Number(Boolean(other._optimistic)) || timeOf(one) - timeOf(other);

const standsFor = (placeholder: MessageRow, stored: MessageRow) =>
  placeholder._optimistic &&
  !stored._optimistic &&
  placeholder.sender_id === stored.sender_id &&
  textOfRow(placeholder) === textOfRow(stored);

/**
 * Adds a row to a thread's rows, oldest first, in place of its placeholder. A row that is listed stays as it is: the
 * answer to a send can come after realtime has told that the message was read.
 */
export function addRow<Row extends MessageRow>(rows: Row[], row: Row): Row[] {
  if (rows.some(({ id }) => id === row.id)) return rows;
  return [...rows.filter((listed) => !standsFor(listed, row)), row].sort(byTime);
}

export const patchRow = <Row extends MessageRow>(rows: Row[], id: string, patch: Partial<MessageRow>): Row[] =>
  rows.map((row) => (row.id === id ? { ...row, ...patch } : row));

/**
 * Merges a fresh read of the newest rows, oldest first. `changed` holds what has happened to rows since the read began,
 * which is newer than the read.
 */
export function mergeNewest<Row extends MessageRow>(
  rows: Row[],
  newest: Row[],
  changed: ReadonlyMap<string, Partial<MessageRow>> = new Map(),
): Row[] {
  const listed = new Set(rows.map(({ id }) => id));
  const read = new Set(newest.map(({ id }) => id));
  const arrived = newest.filter(({ id }) => !listed.has(id));
  // Where more was missed than one read brings, the old rows would stand above a gap that nobody could see.
  const joinsUp = newest[0] !== undefined && listed.has(newest[0].id);
  const kept = rows.filter((row) =>
    row._optimistic
      ? !arrived.some((stored) => standsFor(row, stored))
      : !read.has(row.id) && (joinsUp || changed.has(row.id)),
  );
  return [...kept, ...newest.map((row) => ({ ...row, ...changed.get(row.id) }))].sort(byTime);
}
