import { expect, it } from 'vitest';
import { type DealDispute, decisionWord, disputeAwaitsMyReply, disputeCountdown } from './disputes';

const NOW = Date.parse('2026-01-05T10:00:00Z');
const closingIn = (minutes: number): DealDispute => ({
  filed_against: 'me',
  status: 'open',
  response_text: ' ',
  auto_close_at: new Date(NOW + minutes * 60_000).toISOString(),
});

it.each([
  [48 * 60, 'neutral', 'Reply within 2d 0h'],
  [48 * 60 - 1, 'warning', 'Reply within 1d 23h'],
  [12 * 60, 'warning', 'Reply within 12h 1m'],
  [12 * 60 - 1, 'urgent', 'Reply within 11h 59m'],
  [0.5, 'urgent', 'Reply within 1m'],
  [0, 'closed', 'Reply time is over'],
])('disputeCountdown with %s minutes left is %s', (minutes, tone, text) => {
  expect(disputeCountdown(closingIn(minutes), 'me', 'en', NOW)).toMatchObject({ tone, text });
});

it.each<[Partial<DealDispute>, boolean, boolean]>([
  [{}, true, true],
  [{ status: 'under_review' }, true, true],
  [{ filed_against: 'other' }, false, true],
  [{ auto_close_at: null }, true, false],
  [{ response_text: 'It was broken before.' }, false, false],
  [{ status: 'resolved' }, false, false],
])('a late dispute with %j awaits my reply: %s, has a chip: %s', (changes, awaits, hasChip) => {
  const dispute = { ...closingIn(-5), ...changes };
  expect([disputeAwaitsMyReply(dispute, 'me'), disputeCountdown(dispute, 'me', 'en', NOW) !== null]).toEqual([
    awaits,
    hasChip,
  ]);
});

it.each([
  ['open', null, null, null],
  ['resolved', 'favour_filer', 'Decided in your favour', 'Decided for the other side'],
  ['resolved', 'favour_accused', 'Decided for the other side', 'Decided in your favour'],
  ['dismissed', 'dismiss', 'Decided for the other side', 'Decided in your favour'],
  ['resolved', 'split', 'Each of you was partly right', 'Each of you was partly right'],
])('each side reads for whom a dispute was decided: %s %s', (status, resolution, filer, accused) => {
  const dispute = { filed_by: 'filer', status, resolution };
  expect([decisionWord(dispute, 'filer', 'en'), decisionWord(dispute, 'accused', 'en')]).toEqual([filer, accused]);
});
