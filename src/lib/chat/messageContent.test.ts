import { expect, test } from 'vitest';
import { type MessageRow, toCanonical } from './chatModel';
import { canEdit, pictureOf, sharedItemOf, snippetOf, toggleReaction } from './messageContent';

const SENT = Date.UTC(2025, 0, 1);
const DAY = 86_400_000;
const message = (row: Partial<MessageRow>) =>
  toCanonical(
    { id: '1', sender_id: 'me', content: 'hi', created_at: new Date(SENT).toISOString(), ...row },
    'friend',
    'me',
  );

test.each([
  [{}, DAY - 1, true],
  [{}, DAY, false],
  [{ sender_id: 'her' }, 0, false],
  [{ content: '' }, 0, false],
  [{ created_at: 'never' }, 0, false],
])('canEdit of %j after %i ms is %s', (row, age, may) => expect(canEdit(message(row), SENT + age)).toBe(may));

test('sharedItemOf keeps only the lines that the card doesn’t show', () => {
  const content = ' Sangam \nOpen all day\n\nsee HTTPS://nuvato.example/x';
  const metadata = { share: true, kind: 'discover_place', id: 'p', name: 'Sangam', thumb: { not: 'text' } };
  const card = { module: 'discover', id: 'p', name: 'Sangam', thumb: '', rest: 'Open all day' };
  expect(sharedItemOf(message({ content, metadata }))).toEqual(card);
  expect(sharedItemOf(message({ content, metadata: { ...metadata, kind: 'social_post' } }))).toBeNull();
  expect([snippetOf(message({ content, metadata }), ''), snippetOf(message({ content }), '')]).toEqual([
    'Sangam',
    content,
  ]);
});

test('pictureOf knows a picture by its ending, and a voice file not', () => {
  const shown = ['a.JPG?w=1', 'a.m4a', 'a.png.pdf'].map((media_url) => pictureOf(message({ media_url })));
  expect(shown).toEqual(['a.JPG?w=1', null, null]);
});

test('toggleReaction twice leaves what was there', () => {
  const before = { '❤️': ['her'] };
  expect(toggleReaction(before, '❤️', 'me')).toEqual({ '❤️': ['her', 'me'] });
  expect(toggleReaction(toggleReaction(before, '👍', 'me'), '👍', 'me')).toEqual(before);
});
