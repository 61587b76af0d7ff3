import { expect, test } from 'vitest';
import type { MessageRow } from './chatModel';
import { addRow, mergeNewest } from './mergeRows';

const row = (minute: number, more: Partial<MessageRow> = {}): MessageRow => ({
  id: `m${minute}`,
  sender_id: 'me',
  content: `text ${minute}`,
  created_at: new Date(2025, 0, 1, 10, minute).toISOString(),
  ...more,
});
const placeholder = (content: string) => row(0, { id: 'opt', content, _optimistic: true });
const ids = (rows: MessageRow[]) => rows.map(({ id }) => id).join(' ');

test('addRow lists a sent message once, and its late answer doesn’t undo the ticks', () => {
  const rows = addRow([row(1), placeholder('text 2')], row(2, { is_read: true }));
  expect(addRow(rows, row(2))).toEqual([row(1), row(2, { is_read: true })]);
});

test('addRow keeps a placeholder last, also when the partner sends the same words', () => {
  expect(ids(addRow([row(3), placeholder('text 2')], row(2, { sender_id: 'her' })))).toBe('m2 m3 opt');
});

test.each([
  ['fills in what was missed', [row(1), row(2)], [row(2), row(3), row(4)], 'm1 m2 m3 m4'],
  ['drops rows that would stand above a gap', [row(1), row(2)], [row(8), row(9)], 'm8 m9'],
  ['replaces a placeholder', [row(1), placeholder('text 2')], [row(1), row(2)], 'm1 m2'],
  ['keeps a placeholder that repeats an older message', [row(1), placeholder('text 1')], [row(1)], 'm1 opt'],
])('mergeNewest %s', (_, rows, newest, merged) => expect(ids(mergeNewest(rows, newest))).toBe(merged));

test('mergeNewest keeps what realtime brought while the read was under way', () => {
  const changed = new Map(Object.entries({ m1: { content: 'edited' }, m2: {} }));
  expect(mergeNewest([row(2)], [row(1)], changed)).toEqual([row(1, { content: 'edited' }), row(2)]);
});
