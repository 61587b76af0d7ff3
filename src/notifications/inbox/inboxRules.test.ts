/*
 * Pins the two steps that shape the inbox: folding neighbours of a group and keeping the newest
 * row of a thread.
 */
import { expect, test } from 'vitest';
import type { NotificationRecord } from '@/lib/api/notifications';
import { collapseByGroup, newestOfThreads } from './inboxRules';

test('only neighbours of one group fold, and an unread one keeps their entry unread', () => {
  // Only row 1 is unread, and the last 'a' stands apart behind two rows without a group.
  const rows = ['a', 'a', 'a', null, null, 'a'].map(
    (group_key, i) => ({ id: `${i}`, group_key, is_read: i !== 1 }) as NotificationRecord,
  );
  expect(collapseByGroup(rows).map((entry) => [entry.id, entry._stackCount, entry.is_read])).toEqual([
    ['0', 3, false],
    ['3', 1, true],
    ['4', 1, true],
    ['5', 1, true],
  ]);
  // The fold writes to a copy, so the source row stays read.
  expect(rows[0]?.is_read).toBe(true);
});

test('a chat and what is written below a post stand once, with the newest', () => {
  const rows = [
    ['1', '/chat/a', '/chat/a'],
    ['2', '/jobs/1', 'x'],
    ['3', '/events/1', '/events/1'],
    ['4', '/chat/a', '/chat/a'],
    ['5', '/jobs/1', 'x'],
    ['6', null, null],
    ['7', null, null],
  ].map(([id, deep_link, group_key]) => ({ id, deep_link, group_key }) as NotificationRecord);
  // Only '4' goes. The '/jobs/1' rows have a group other than their link, so both stay.
  expect(newestOfThreads(rows).map(({ id }) => id)).toEqual(['1', '2', '3', '5', '6', '7']);
});
