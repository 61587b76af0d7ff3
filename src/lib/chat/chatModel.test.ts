import { expect, test } from 'vitest';
import {
  findFirstUnreadId,
  insertDateSeparators,
  insertUnreadDivider,
  type MessageRow,
  rowsGrouped,
  summarizeReactions,
  toCanonical,
} from './chatModel';

const at = (time: string, more: Partial<MessageRow> = {}): MessageRow => ({
  id: time,
  sender_id: 'a',
  created_at: `2025-03-${time}`,
  ...more,
});

test.each([
  [{ message_text: '', content: 'word' }, { text: '' }],
  [{ content: 'word' }, { text: 'word', status: 'sent' }],
  [{ deleted_at: 'then', content: 'word' }, { text: null }],
  [
    { kind: 'deal_proposal', message_type: 'text', payload: { reply_to_id: 'x' } },
    { type: 'deal_proposal', replyToId: 'x' },
  ],
  [{ read_at: 'then', is_read: false }, { status: 'read' }],
  [{ delivered_at: 'then' }, { status: 'delivered' }],
  [
    { sender_id: 'b', is_read: true },
    { status: 'received', isMine: false },
  ],
  [{ _optimistic: true, _failed: true }, { status: 'failed' }],
])('toCanonical reads %j as %j', (row, message) => {
  expect(toCanonical(at('01T10:00:00', row), 'marketplace', 'a')).toMatchObject(message);
});

test('reactions are summed up, the most frequent first', () => {
  expect(summarizeReactions({ '🔥': ['c'], '👍': ['a', 'b'], '😮': [] }, 'a')).toEqual([
    { emoji: '👍', count: 2, mine: true },
    { emoji: '🔥', count: 1, mine: false },
  ]);
});

test.each([
  ['10:04:59', true],
  ['10:05:00', false],
  ['09:59:59', false],
])('a row at %s groups with one at 10:00: %s', (time, isGrouped) => {
  expect(rowsGrouped(at('01T10:00:00'), at(`01T${time}`))).toBe(isGrouped);
});

test('the divider stands above the day of the first unread message', () => {
  const rows = [at('01T23:59:00'), at('02T00:01:00')];
  const firstUnread = findFirstUnreadId(rows, rows[0]?.created_at, 'b');
  expect(insertDateSeparators(insertUnreadDivider(rows, firstUnread)).map(({ id }) => id)).toEqual([
    'sep_Sat Mar 01 2025',
    '01T23:59:00',
    '__unread_divider__',
    'sep_Sun Mar 02 2025',
    '02T00:01:00',
  ]);
  expect(findFirstUnreadId(rows, null, 'a')).toBeNull();
});
