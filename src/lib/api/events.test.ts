import { afterAll, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

const backend = await appBackend();
const api = {
  ...(await import('./admin/events')),
  ...(await import('./events/eventComments')),
  ...(await import('./events/eventFeeds')),
  ...(await import('./events/eventLists')),
  ...(await import('./events/eventModeration')),
  ...(await import('./events/eventOccurrences')),
  ...(await import('./events/takingPart')),
  ...(await import('../items/voteWeights')),
};
const { supabase } = await import('../supabase');
const { loadInterestLabeler } = await import('@/profile/privacy/interestLabeler');
const { createInterestTracker } = await import('../interests/interestTracker');
afterAll(() => backend.close());

const cityId = 'prayagraj';
const sample = (n: number) => `42000000-0000-4000-8000-${String(n).padStart(12, '0')}`;
const signIn = (name: string) => supabase.auth.signInWithPassword({ email: `${name}@nuvato.test`, password: PASSWORD });
const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();

test('a guest pages through the events, each with its dates', async () => {
  const pages = await Promise.all([0, 15].map((offset) => api.listCityEvents({ cityId, limit: 15, offset })));
  const whole = await api.listCityEvents({ cityId, limit: 30 });
  expect(pages.flat()).toEqual(whole);
  const shelf = await api.getFeedEventsByPreferences({ cityId, limit: 30 });
  expect(whole).toEqual(expect.arrayContaining(shelf));
  expect(shelf.some(({ occurrences }) => occurrences.length > 1)).toBe(true);
  expect((await fetch(whole[0]?.thumbnailUrl ?? '')).headers.get('content-type')).toBe('image/jpeg');
  expect(await api.listEventNeighborhoods({ cityId, categoryId: 'music' })).toContainEqual({
    id: 'katra',
    name: 'Katra',
    name_hi: 'कटरा',
    count: 1,
  });
  expect(await api.getEventById('no-id')).toBeNull();
});

test('the payload keeps each date of the window once, in order', () => {
  const [recent, later] = [inMinutes(-29), inMinutes(60)];
  const given = [{ startsAt: later, endsAt: later }, { starts_at: later, ends_at: inMinutes(90) }, 'soon', recent];
  expect(api.toOccurrencePayload([...given, inMinutes(-30), inMinutes(90 * 1440 + 1)])).toEqual([
    { starts_at: recent, ends_at: null },
    { starts_at: later, ends_at: null },
  ]);
});

test('a resident answers, likes, pays, comments and takes the comment back', async () => {
  await signIn('resident');
  const eventId = sample(2);
  const before = await api.getEventById(eventId);
  expect(Object.values(before?.has ?? {})).toEqual(Array(6).fill(true));
  await api.rsvpEvent({ eventId, status: 'interested' });
  expect(await api.rsvpEvent({ eventId, status: 'going' })).toMatchObject({
    rsvp_count: (before?.rsvpCount ?? 0) + 1,
    interested_count: before?.interestedCount,
  });
  await api.recordEventView(eventId);
  expect(await api.recordEventView(eventId)).toMatchObject({ counted: false });
  await api.toggleEventCommentLike(sample(101));
  expect(await api.loadEventComments({ eventId })).toMatchObject([
    { my_like: true, like_count: 1, author_name: 'Ritu Saxena', replies: [{ id: sample(102) }] },
    { my_like: false },
  ]);

  expect(await api.unlockEventContact(eventId, 1)).toMatchObject({ ok: true, fee_paid: 1 });
  await expect(api.addEventComment({ eventId, body: 'x', parentId: sample(102) })).rejects.toThrow(
    'event_comment_not_found',
  );
  const { comment_id } = await api.addEventComment({ eventId, body: 'See you there' });
  await api.deleteEventComment({ commentId: String(comment_id) });
  await api.deleteEventComment({ commentId: sample(101) });
  expect(await api.loadEventComments({ eventId })).toHaveLength(3);
  expect(await api.getEventById(eventId)).toMatchObject({ upiId: 'mehfil@example', threadCount: 3 });
  expect(await api.changeHomeCity('lucknow')).toMatchObject({ ok: true });
});

test('the console gets reports, corrections and searches with the people behind them', async () => {
  await signIn('admin');
  const reports = await api.adminListEventReports({ cityId, includeWallet: true });
  expect(reports).toHaveLength(3);
  expect(reports[0]).toMatchObject({
    reporterProfile: { walletNc: expect.any(Number) },
    posterProfile: { accountAgeDays: expect.any(Number) },
  });
  expect(await api.adminListEventReports({ cityId: 'lucknow' })).toEqual([]);
  expect(await api.adminListPendingEnrichments({ cityId })).toMatchObject(
    Array(2).fill({ events: { city_id: cityId } }),
  );
  await api.adminResolveReport({
    reportId: reports.find((report) => report.event_id === sample(42))?.id,
    action: 'dismiss',
  });
  expect(await api.adminListEventReports({ cityId })).toMatchObject([{ event_id: sample(14) }]);

  expect(await api.adminSearchEvents({ cityId, q: 'open mic', poster: 'kabir' })).toMatchObject({
    total: 1,
    rows: [{ poster: { full_name: 'Kabir Das Gupta' }, occurrences: { length: 4 } }],
  });
  expect(await api.adminEventPenalize({ eventId: sample(21), reputationAmount: 999 })).toMatchObject({
    reputation_deducted: 150,
  });
  await expect(api.adminCrudCategory({ action: 'edit', id: 'food', minVerificationLevel: 7 })).rejects.toThrow('level');
});

test('computeEventVP shows what the backend counts', async () => {
  const { rows } = await backend.db.query(
    'select reputation, trust_rank, verification_level, vote_power(profiles, true)::float8 as power from profiles',
  );
  const shown = rows.map(({ reputation, trust_rank, verification_level }) =>
    api.computeEventVP({
      reputation,
      vedavOvod: trust_rank,
      verificationLevel: verification_level,
      isLocalNeighborhood: true,
    }),
  );
  expect(shown).toEqual(rows.map(({ power }) => power));
});

test('interests are throttled by kind, and labelled in the language', async () => {
  const sent = () => backend.requests.filter((request) => request.includes('interest_upsert'));
  backend.requests.length = 0;
  const { trackBrowse, trackEngage, trackSearch } = createInterestTracker(() => ({ module: 'events' }));
  await supabase.auth.signOut();
  trackBrowse('a guest’s');
  await signIn('resident');
  expect(sent()).toEqual([]);
  trackBrowse('music');
  trackBrowse('music', 'ghazal');
  trackSearch('a');
  trackEngage('music');
  const labelFor = await loadInterestLabeler('hi');
  await vi.waitFor(() => expect(sent()).toHaveLength(2));
  expect([labelFor('events', ' MUSIC'), labelFor('discover', ' chai '), labelFor('general', 'old__books')]).toEqual([
    'संगीत',
    '“chai”',
    'Old books',
  ]);
});
