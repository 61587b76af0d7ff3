import { expect, test } from 'vitest';
import type { NotificationRecord } from '@/lib/api/notifications';
import { collapseByGroup, newestOfChats } from './inboxRules';

test('only neighbours of one group fold, and an unread one keeps their entry unread', () => {
  const rows = ['a', 'a', 'a', null, null, 'a'].map(
    (group_key, i) => ({ id: `${i}`, group_key, is_read: i !== 1 }) as NotificationRecord,
  );
  expect(collapseByGroup(rows).map((entry) => [entry.id, entry._stackCount, entry.is_read])).toEqual([
    ['0', 3, false],
    ['3', 1, true],
    ['4', 1, true],
    ['5', 1, true],
  ]);
  expect(rows[0]?.is_read).toBe(true);
});

test('a chat stands once, with its newest message', () => {
  const rows = [
    ['1', 'chat', '/chat/a'],
    ['2', 'jobs', 'x'],
    ['3', 'chat', '/chat/b'],
    ['4', 'chat', '/chat/a'],
    ['5', 'jobs', 'x'],
    ['6', 'chat', null],
    ['7', 'chat', null],
  ].map(([id, category, group_key]) => ({ id, category, group_key }) as NotificationRecord);
  expect(newestOfChats(rows).map(({ id }) => id)).toEqual(['1', '2', '3', '5', '6', '7']);
});
