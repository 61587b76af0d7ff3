/*
 * Checks the guards that database functions call before acting, and what depends on them: credits,
 * uploads, the audit log, and reputation and trust. Most steps run as SQL on the direct
 * connection, where `attempt` takes on a caller by setting the token's claims. Signed-in clients
 * are used where the whole way through the API matters. The people are seeded ones, named by
 * number, and what a test changes about them remains for the tests after it.
 */
import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

/**
 * Pads the number to the last twelve digits of the id: `person(52)` ends in `000000000052`. 999 is
 * used below as somebody who has no account.
 */
const person = (n: number) => `00000000-0000-4000-8000-${String(n).padStart(12, '0')}`;
const [ASHA, MODERATOR, ADMIN, RAHUL, BANNED] = [person(1), person(2), person(3), person(5), person(52)];

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

const rows = async (sql: string, values?: unknown[]) => (await backend.db.query(sql, values)).rows;

/** Runs a statement as a procedure with the owner's rights would for that caller. Answers the code of its refusal. */
const attempt = (caller: string | null, call: string) =>
  rows(`do $$ begin
    perform set_config('request.jwt.claims', '${JSON.stringify({ sub: caller })}', true);
    perform ${call};
  end $$`).then(
    () => 'allowed',
    (error: Error) => error.message.split(':')[0],
  );

describe('who may act', () => {
  const [NO_NEWS, DELETED, NEW_MODERATOR, BANNED_ADMIN] = [person(6), person(7), person(14), person(9)];
  // These marks are set once for the block and stay afterwards, so the tests below use other
  // people or set their own state.
  beforeAll(async () => {
    await rows('update profiles set is_news_banned = true where id = $1', [NO_NEWS]);
    await rows('update profiles set is_deleted = true where id = $1', [DELETED]);
    await rows(`update profiles set is_moderator = true, moderator_city_id = 'indore' where id = $1`, [NEW_MODERATOR]);
    await rows('update profiles set is_admin = true, is_banned = true where id = $1', [BANNED_ADMIN]);
  });

  // Each case gives who it is, the call, its outcome and the caller's id; the title shows the
  // first three. Staff pass a required level they have not reached, unless `p_staff_too` holds
  // them to it as well. A banned admin is told `admins_only`, like anybody who is no admin.
  test.each([
    ['a guest', 'require_actor()', 'not_authenticated', null],
    ['a token without an account', 'require_actor()', 'not_authenticated', person(999)],
    ['somebody banned', 'require_actor()', 'account_banned', BANNED],
    ['somebody deleted', 'require_actor()', 'account_banned', DELETED],
    ['somebody banned from news', `require_actor(1, 'news')`, 'account_banned', NO_NEWS],
    ['somebody banned from news', `require_actor(1, 'events')`, 'allowed', NO_NEWS],
    ['level 1', 'require_actor(1)', 'allowed', RAHUL],
    ['level 1', 'require_actor(2)', 'verification_level_required', RAHUL],
    ['staff on level 0', 'require_actor(2)', 'allowed', NEW_MODERATOR],
    ['staff on level 0', 'require_actor(2, p_staff_too => true)', 'verification_level_required', NEW_MODERATOR],
    ['a resident', `require_moderator('prayagraj')`, 'moderators_only', ASHA],
    ['its moderator', `require_moderator('prayagraj')`, 'allowed', MODERATOR],
    ['another city’s', `require_moderator('prayagraj')`, 'not_your_city', NEW_MODERATOR],
    ['an admin', `require_moderator('indore')`, 'allowed', ADMIN],
    ['a moderator', 'require_admin()', 'admins_only', MODERATOR],
    ['a banned admin', 'require_admin()', 'admins_only', BANNED_ADMIN],
  ])('%s, %s: %s', async (_, call, outcome, caller) => {
    expect(await attempt(caller, call)).toBe(outcome);
  });
});

// `right` is what remains of the person's claim to their own earlier upload: somebody banned may
// still see it, somebody deleted may not.
test.each([
  ['banned', 'is_banned', 'neha_agarwal', person(13), 'see'],
  ['deleted', 'is_deleted', 'sanjay_kesar', person(12), null],
])(
  'somebody %s takes no credits and uploads nothing with a token that still lasts',
  async (_, mark, handle, id, right) => {
    // Signs in before the mark is set, so the token used afterwards was issued to a person in good
    // standing. The guards must therefore look at the profile as it is now.
    const who: SupabaseClient = await backend.as(`${handle}@nuvato.test`);
    const upload = (name: string) =>
      who.storage
        .from('avatars')
        .upload(`${id}/${name}`, new Uint8Array([0xff, 0xd8, 0xff]), { contentType: 'image/jpeg' });
    expect((await upload('before.jpg')).error).toBeNull();
    const intend = () => who.rpc('nc_purchase_create_intent', { p_credits_amount: 5, p_provider: 'MOCK' });
    // The purchase is begun while that is still allowed, so that confirming it can be tried after
    // the ban.
    const p_purchase_id = (await intend()).data.id;
    await rows(`update profiles set ${mark} = true where id = $1`, [id]);

    const refused = { ok: false, error: 'account_banned' };
    expect((await who.rpc('grant_verification_bonus', { p_level: 0 })).data).toMatchObject(refused);
    expect((await who.rpc('nc_redeem_coupon', { p_code: 'NAMASTE25' })).data).toMatchObject(refused);
    // The refusals differ in form: the two functions above answer with `ok: false`, this one fails
    // with a database code, and the next with `PT403`, which PostgREST turns into HTTP status 403.
    expect((await intend()).error?.code).toBe('42501');
    expect((await who.rpc('nc_purchase_confirm_success', { p_purchase_id })).error?.code).toBe('PT403');
    expect((await upload('after.jpg')).error).not.toBeNull();
    const rightTo = async (p_bucket: string, p_path: string) =>
      (await who.rpc('file_right', { p_bucket, p_path })).data;
    expect(await rightTo('avatars', `${id}/before.jpg`)).toBe(right);
    expect(await rightTo('rental-evidence', 'disputes/1/proof.jpg')).toBeNull();
  },
);

test('the bonus of a level is paid to another person, once, also after its amount has changed', async () => {
  // Calls the function directly, for Rahul and level 2. He starts below that level, which is why
  // the first answer is a refusal.
  const pay = async () => (await rows('select pay_level_bonus($1, 2) as answer', [RAHUL]))[0]?.answer;
  expect(await pay()).toEqual({ ok: false, error: 'LEVEL_NOT_REACHED' });
  await rows('update profiles set verification_level = 2 where id = $1', [RAHUL]);
  expect(await pay()).toEqual({ ok: true, amount_nc: 100 });
  await rows(`insert into app_config (key, value) values ('signup_welcome_bonus_l2_nc', '70')
    on conflict (key) do update set value = excluded.value`);
  // The amount is now set to 70, yet the answer is still 100: asking again reports the payment
  // already made instead of making a second one at the new price.
  expect(await pay()).toEqual({ ok: true, amount_nc: 100 });
});

test('the audit log names who was signed in, only grows, and outlives both people', async () => {
  const [actor, concerned] = [person(40), person(41)];
  // The actor is not among the arguments; the entry takes it from the claims that `attempt` sets.
  // The outcome is not looked at here, as the entry read next proves that it worked.
  await attempt(actor, `audit('people', 'warn', 'thing-1', '${concerned}', 'Spam')`);
  const entry = () => rows(`select actor_id, person_id, reason from audit_log where target = 'thing-1'`);
  expect(await entry()).toEqual([{ actor_id: actor, person_id: concerned, reason: 'Spam' }]);
  // Truncating is tried on its own, because it does not fire the row triggers that would stop an
  // update or a delete.
  for (const change of [`update audit_log set reason = ''`, 'delete from audit_log', 'truncate audit_log'])
    await expect(rows(change)).rejects.toThrow('only grows');

  const readBy = async (email: string) =>
    (await (await backend.as(email)).from('audit_log').select('reason').eq('target', 'thing-1')).data;
  expect(await readBy('admin@nuvato.test')).toEqual([{ reason: 'Spam' }]);
  // A moderator gets no error but an empty list, so reading is limited by row.
  expect(await readBy('moderator@nuvato.test')).toEqual([]);

  // Deleting the accounts empties both ids in the entry but keeps the rest. The log must let this
  // one change through, or people named in it could not be deleted.
  await rows('delete from auth.users where id = any ($1)', [[actor, concerned]]);
  expect(await entry()).toEqual([{ actor_id: null, person_id: null, reason: 'Spam' }]);
});

describe('reputation and trust', () => {
  const change = async (id: string, reputation: number, trust: number, key: string | null = null) =>
    (await rows(`select * from change_standing($1, 'test', $2, $3, p_key => $4)`, [id, reputation, trust, key]))[0];
  const standing = async (id: string) =>
    (await rows('select reputation, trust_rank from profiles where id = $1', [id]))[0];

  test('stay within their bounds, say what really changed, and change once under a key', async () => {
    // Asha has 410 reputation and 120 trust. Adding 5000 stops at 1000, so 590 is reported; taking
    // 500 stops at 0, so -120 is. The second call uses the same key and changes nothing, whatever
    // its amounts.
    expect(await change(ASHA, 5000, -500, 'once')).toEqual({ reputation_change: 590, trust_change: -120 });
    expect(await change(ASHA, -10, 10, 'once')).toEqual({ reputation_change: 0, trust_change: 0 });
    expect(await standing(ASHA)).toEqual({ reputation: 1000, trust_rank: 0 });
    expect(await change(person(999), 1, 1)).toEqual({ reputation_change: 0, trust_change: 0 });
  });

  test('of many changes at once the log holds exactly what happened', async () => {
    // The 30 calls are started without waiting for each other. Together they ask for -300
    // reputation, but Rahul has only 160, so the log must add up to -160. Trust rises by the full
    // 30, from 72 to 102. A change worked out from a stale value would break these sums.
    await Promise.all(Array.from({ length: 30 }, () => change(RAHUL, -10, 1)));
    expect(await standing(RAHUL)).toEqual({ reputation: 0, trust_rank: 102 });
    const logged = `select sum(reputation_change)::int as sum from standing_changes where user_id = $1 and cause = 'test'`;
    expect(await rows(logged, [RAHUL])).toEqual([{ sum: -160 }]);
  });
});
