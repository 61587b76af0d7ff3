import { expect, test } from 'vitest';
import type { SearchItem } from '@/lib/search/searchResult';
import { whyNoDraft } from '../easyPost/voiceDraft';
import { suggestionRows } from '../explore/suggestionRows';
import { cardFor } from './cardFor';

test.each<[Omit<SearchItem, 'id'>, object]>([
  [
    { module: 'rentals', price_paise: 150000, extra: { available_now: false } },
    { headline: '₹1,500/day', dimMedia: true },
  ],
  [{ module: 'rentals' }, { headline: null, dimMedia: false }],
  [
    {
      module: 'market',
      category_label: 'Repairs',
      extra: { price_band: '₹100–₹250', type: 'service', condition: 'new' },
    },
    { headline: '₹100–₹250', facts: ['Repairs', false] },
  ],
  [
    { module: 'workers', subtitle: 'Raju', extra: { roles: ['Cook', 'Driver'] } },
    { title: 'Driver', facts: ['Raju', '+1 more skills'] },
  ],
  [{ module: 'people', subtitle: '@user42' }, { facts: ['@user42'] }],
  [{ module: 'posts', anonymous: true, subtitle: 'Raju' }, { facts: ['A resident'] }],
  [
    {
      module: 'events',
      occurrences: ['2020-01-04', '2020-01-11'].map((day) => ({ starts_at: `${day}T13:00:00Z`, ends_at: null })),
    },
    { headline: 'Sat, 11 Jan 2020, 6:30 PM' },
  ],
])('cardFor %j', (item, card) => {
  expect(cardFor({ id: '1', ...item }, 'en', 'driver')).toMatchObject(card);
});

test('suggestionRows offer a screen only for its bare name, and a role both as jobs and as workers', () => {
  expect(suggestionRows('wallet')[0]).toMatchObject({ screen: 'Wallet' });
  expect(suggestionRows('leather wallet').filter(({ kind }) => kind === 'dest')).toEqual([]);
  const roles = suggestionRows('plumber').filter((row) => row.kind === 'target' && row.roleId === 'Plumber');
  expect(roles).toMatchObject([{ module: 'jobs' }, { module: 'workers' }]);
});

test('whyNoDraft asks for a quieter spot only where nothing was heard', () => {
  const codes = ['nothing_heard', 'transcribe_failed', 'no_speech_service', 'Failed to fetch'];
  expect(codes.filter((code) => whyNoDraft(code, 'en').includes('quieter'))).toEqual(['nothing_heard']);
});
