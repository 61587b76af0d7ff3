import { readFileSync } from 'node:fs';
import { afterAll, beforeEach, expect, test } from 'vitest';
import { createPagedList } from '@/lib/loading/pagedList';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../../../backend/local/testing';

// People who have used the app for years: what is theirs is more than any list reads at once.
const backend = await appBackend();
const { supabase } = await import('../../supabase');
const { getAllFriends } = await import('../chat/friendships');
const { listNotifications } = await import('../notifications');
const { v2BulkSetApplicationStatus, v2EmployerInbox, v3ApplicantsByStatus } = await import('./employerInbox');
const { v3MyWork } = await import('./myWork');
await backend.db.query(readFileSync('backend/supabase/tests/jobs/years.sql', 'utf8'));
afterAll(() => backend.close());

const signIn = (handle: string) =>
  supabase.auth.signInWithPassword({ email: `${handle}@nuvato.test`, password: PASSWORD });
const calls = (what: string) => backend.requests.filter((request) => request.includes(what)).length;
beforeEach(() => {
  backend.requests.length = 0;
});

test('an employer reaches the first of 250 applicants, whatever they decide on the way', async () => {
  await signIn('ritu_saxena');
  const cards = await backend.db.query(`select id from job_cards_v2 where title = 'Wire our new shop'`);
  const cardId = cards.rows[0]?.id;
  const waiting = createPagedList({
    pageSize: 50,
    async loadRows(offset, limit) {
      const rows = await v2EmployerInbox({ cardId, statusFilter: 'pending', limit, offset });
      return rows.map((row) => ({ ...row, id: row.application_id }));
    },
  });
  await waiting.reload();
  const seen = new Set<string | null>();
  while (waiting.get().items.length > 0) {
    const [first, second] = waiting.get().items;
    for (const { applicant_name } of waiting.get().items) seen.add(applicant_name);
    if (seen.size <= 100) {
      await v2BulkSetApplicationStatus([first?.id ?? '', second?.id ?? ''], 'shortlisted');
      await waiting.reload();
    }
    if (!waiting.get().hasMore) break;
    await waiting.loadMore();
  }
  expect([...seen]).toHaveLength(250);
  expect([...seen].at(-1)).toBe('Friend 250');
  const { pending = 0, shortlisted = 0, ...others } = await v3ApplicantsByStatus(cardId);
  expect([pending + shortlisted, others]).toEqual([250, { hired: 1 }]);
  await signIn('rajesh_pal');
  expect(await v3ApplicantsByStatus(cardId)).toEqual({});
});

test('a worker finds the job that runs above 120 newer applications', async () => {
  await signIn('rajesh_pal');
  const [newest, ...others] = await v3MyWork();
  expect(newest).toMatchObject({
    title: 'Wire our new shop',
    is_running: true,
    status: 'hired',
    card_status: 'active',
  });
  expect(others.slice(0, 2).map(({ title }) => title)).toEqual(['Wire shop 1', 'Wire shop 2']);
  const all = [newest, ...others, ...(await v3MyWork({ offset: 50 })), ...(await v3MyWork({ offset: 100 }))];
  expect(new Set(all.map((row) => row?.id)).size).toBe(all.length);
  expect(all.filter((row) => /^Wire/.test(row?.title ?? ''))).toHaveLength(121);
});

test('400 friends come in two requests, each with a name', async () => {
  await signIn('ritu_saxena');
  backend.requests.length = 0;
  const names = (await getAllFriends()).map(({ friend }) => friend.full_name);
  expect(names.filter((name) => /^Friend \d+$/.test(name ?? ''))).toHaveLength(400);
  expect(['friendships', 'profiles_get_public', 'profile_get_public'].map(calls)).toEqual([1, 1, 0]);
});

test('a tab of the notices finds its few behind hundreds of others', async () => {
  await signIn('rajesh_pal');
  await backend.db.query(`
    select notify(id, category, 'x', category, p_key => category || n)
    from profiles, generate_series(1, 300) as n, (values ('jobs', 300), ('wallet', 2), ('admin', 1)) as told (category, most)
    where handle = 'rajesh_pal' and n <= most order by most`);
  const wallet = await listNotifications({ categories: ['wallet'], limit: 50 });
  expect(wallet.filter(({ type }) => type === 'x')).toHaveLength(2);
  const rest = await listNotifications({ otherThan: ['jobs', 'wallet', 'chat'], limit: 50 });
  expect(rest.filter(({ type }) => type === 'x').map(({ category }) => category)).toEqual(['admin']);
});
