/*
 * Runs the worker side of the jobs API against a local backend with seeded people: cards, skills,
 * contact, engagements, chat templates and deliveries. A test signs somebody in, acts through
 * `api`, and checks either the answer or the refusal; `rows` goes straight to the database for
 * what that person couldn't do or look up. The tests share one database and one client, so the
 * session and the rows of one test are still there for the next, and their order matters.
 */
import { afterAll, expect, test } from 'vitest';
import { PASSWORD } from '../../../../backend/local/testing';
import type { Json } from '../../database';
import { appBackend } from '../../testing';

const backend = await appBackend();
/**
 * Imported dynamically after the backend is up; static imports would be evaluated before the first
 * line of this module runs.
 */
const api = {
  ...(await import('./chatTemplates')),
  ...(await import('./deliveries')),
  ...(await import('./engagements')),
  ...(await import('./ratings')),
  ...(await import('./unlocks')),
  ...(await import('./workerCards')),
  ...(await import('./workerContact')),
  ...(await import('./workerProfiles')),
  ...(await import('./workerSkills')),
};
const { supabase } = await import('../../supabase');
afterAll(() => backend.close());

/**
 * `person(14)` gives 00000000-0000-4000-8000-000000000014: the number is padded to the twelve
 * digits of the last group.
 */
const person = (n: number) => `00000000-0000-4000-8000-${String(n).padStart(12, '0')}`;
/**
 * Replaces the session of the shared client, so later calls are made as this person until the next
 * sign-in.
 */
const signIn = (handle: string) =>
  supabase.auth.signInWithPassword({ email: `${handle}@nuvato.test`, password: PASSWORD });
const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
const cityId = 'prayagraj';

// Has to stay ahead of the other tests, which sign people in and don't sign them out.
test('nobody being signed in is no failure', async () => {
  const { getMyUser } = await import('./values');
  expect(await getMyUser()).toBeNull();
});

test('saving a card again keeps what the save does not name, and every worker can complete it', async () => {
  await signIn('deepak_maurya');
  expect(await api.v3WorkerCard()).toEqual({ ok: false, missing: true, isMe: true });
  expect(await api.v2UpsertWorkerProfile({ cityId })).toMatchObject({ profile_completeness: 56 });
  await api.v2UpsertWorkerProfile({ cityId, expectedPayMinPaise: 50_000, latitude: 25.4, longitude: 81.8 });
  // Written past the API, to have something stored in `traits_json` that the next save doesn't
  // mention.
  await supabase
    .from('job_worker_profiles')
    .update({ traits_json: { preferences: { wants_food: true } } })
    .eq('user_id', person(14));
  // Names neither the pay nor the traits, which must both survive. The empty `availableFor` must
  // not clear the stored list either: 'gig' is still there afterwards.
  await api.v2UpsertWorkerProfile({ cityId, languages: ['hindi', 'english'], availableFor: [] });
  expect(await api.v3WorkerCard()).toMatchObject({
    worker: {
      expected_pay_min_paise: 50_000,
      traits_json: { preferences: { wants_food: true } },
      available_for: ['gig'],
      profile_completeness: 67,
    },
  });
  // Replaces the whole `traits_json`, so just the answered groups passed here count, and reads
  // back the completeness that the database holds after the write.
  const completenessWithPhoto = async (...answered: string[]) => {
    const change = `update job_worker_profiles set work_photos = '["a.jpg"]', traits_json = $1 where user_id = $2
      returning profile_completeness`;
    return (await rows(change, { meta_coverage: answered }, person(14)))[0]?.profile_completeness;
  };
  // Only who teaches, sells or writes is asked for schooling.
  expect([await completenessWithPhoto('CARE'), await completenessWithPhoto('CARE', 'SKILL')]).toEqual([100, 82]);
  await expect(api.v2UpsertWorkerProfile({ cityId, workPhotos: ['https://elsewhere.test/a.jpg'] })).rejects.toThrow(
    'attachment_refused',
  );
  // A phone number is found even when its ten digits are split, here over two entries of a list
  // and around a dash.
  for (const change of [{ languages: ['hindi', '98765', '43210'] }, { schoolCollegeName: 'Call 98765 - 43210' }])
    await expect(api.v2UpsertWorkerProfile({ cityId, ...change })).rejects.toThrow('contact_in_public_text');
});

test('ten skills are live at most, also when one is switched on again, and one of them is the primary', async () => {
  await signIn('yash_khanna');
  const workerProfileId = (await api.v2UpsertWorkerProfile({ cityId }))?.id;
  const work = (n: number) => ({ workerProfileId, categoryGroup: 'Others', role: `Work ${n}` });
  const primary = async () =>
    (await api.v2GetWorkerSkills(workerProfileId)).filter((skill) => skill.is_primary).map(({ role }) => role);
  // 'Work 0' is the sole live skill at this point, so switching it off is refused.
  const first = await api.v2AddWorkerSkill(work(0));
  expect(await api.v2SafeDisableSkill(first.id)).toEqual({ ok: false, error: 'last_skill' });
  // Adds 'Work 1' to 'Work 9', which makes ten with 'Work 0', and asks for the fourth to be
  // primary.
  for (let n = 1; n < 10; n++) await api.v3SaveSkill({ ...work(n), isPrimary: n === 4 });
  expect(await primary()).toEqual(['Work 4']);
  // Two different refusals: 'Work 1' is a duplicate, 'Work 10' would be the eleventh.
  await expect(api.v3SaveSkill(work(1))).rejects.toThrow('This work is already on your card.');
  await expect(api.v3SaveSkill(work(10))).rejects.toThrow('You can show 10 kinds of work');

  // Adding a live skill just returns its id, which serves as a lookup here. Nine stay live, and
  // the primary mark passes from 'Work 4' to 'Work 0'.
  await api.v2SafeDisableSkill((await api.v2AddWorkerSkill(work(4))).id);
  expect(await primary()).toEqual(['Work 0']);
  // Takes the free tenth place. 'Work 4' is then a known row that is switched off, so the refusal
  // below comes from the update in `v2AddWorkerSkill`, not from its insert.
  await api.v2AddWorkerSkill(work(10));
  await expect(api.v2AddWorkerSkill(work(4))).rejects.toThrow('Maximum 10 active skills allowed.');
});

test.each([
  ['github.com/yash', true],
  ['https://yash.example/work?id=7', true],
  ['https://wa.me/yash', false],
  ['https://example.com/98765/43210', false],
  ['yash@example.com', false],
])('a card may show the link %s: %s', async (portfolio_url, isShown) => {
  await signIn('rajesh_pal');
  // 'ASP.NET' and 'Socket.io' look like host names but must pass. They are in the refused cases
  // too, where the link is what differs.
  const details = { stack: 'ASP.NET, Socket.io', portfolio_url };
  // A role of its own for each link, so that no case is refused as a duplicate of an earlier one.
  const role = `Site ${portfolio_url}`;
  // Not awaited yet: the promise goes to whichever expectation fits the case.
  const saved = api.v3SaveSkill({ categoryGroup: 'IT & Software', role, details, headline: 'Ten years of ASP.NET' });
  await (isShown
    ? expect(saved).resolves.toMatchObject({ ok: true })
    : expect(saved).rejects.toThrow('contact_in_public_text'));
});

test('a skill with work under way stays on', async () => {
  await signIn('pankaj_yadav');
  const [skill] = await rows(`select id from job_worker_skills where user_id = $1 and role = 'Painter'`, person(44));
  expect(await api.v2SafeDisableSkill(String(skill?.id))).toEqual({ ok: false, error: 'open_work', count: 1 });
});

test('what a worker says for every job reaches others by the card alone, without contact and licence', async () => {
  await signIn('irfan_carpenter');
  // The client returns a refusal in `error` and doesn't throw, so callers look at the result.
  const save = (traits_json: Record<string, Json>) =>
    supabase.from('job_worker_profiles').update({ traits_json }).eq('user_id', person(38));
  expect((await save({ shifts: ['day', 'call 98765 43210'] })).error?.message).toMatch('contact_in_public_text');
  const traits = { shifts: ['day'], license: { number: 'UP70 2019' }, areas: ['katra'] };
  expect((await save(traits)).error).toBeNull();
  expect(await api.v3WorkerCard()).toMatchObject({ worker: { traits_json: traits } });

  await signIn('nitin_khare');
  // 42501 is PostgreSQL's code for insufficient privilege. `*` fails as well, because it takes in
  // the column that may not be read.
  for (const columns of ['traits_json', '*'])
    expect((await supabase.from('job_worker_profiles').select(columns)).error?.code).toBe('42501');
  const seen = await api.v3WorkerCard({ userId: person(38) });
  // `toEqual` allows no further keys, so the areas are held back here as well as the licence. A
  // failed read gives false and fails the comparison.
  expect(seen.ok && seen.worker.traits_json).toEqual({ shifts: ['day'] });
});

test('a worker’s numbers and position stay in the database until the card is unlocked', async () => {
  await signIn('irfan_carpenter');
  await expect(api.v3SaveMyWorkerContact({ phone: '987654321' })).rejects.toThrow(
    'Phone: Mobile number should be 10 digits.',
  );
  // What was read can be saved back as it is, and the phone then equals the verified one.
  const stored = await api.v3GetMyWorkerContact();
  expect(await api.v3SaveMyWorkerContact(stored)).toMatchObject({ phone: stored.verifiedPhone });
  // The leading zero is dropped and the country code added: after the unlock the number reads
  // +919876543210.
  await api.v3SaveMyWorkerContact({ phone: '09876543210' });
  await expect(
    api.v3SaveSkill({ categoryGroup: 'Others', role: 'Polish', headline: 'Call 9876543210' }),
  ).rejects.toThrow();

  await signIn('nitin_khare');
  const locked = await api.v3WorkerCard({ userId: person(38) });
  expect(locked).toMatchObject({ has_contact: true, can_see_contact: false, contact: null, mine: null });
  // Searches the whole answer as text, so a number or position in an unexpected field is found
  // too.
  expect(JSON.stringify(locked)).not.toMatch(/9876543210|latitude/);
  // Two kinds of protection: rows of others are left out without an error, while the position
  // column is refused outright.
  expect((await supabase.from('worker_contacts').select()).data).toEqual([]);
  expect((await supabase.from('job_worker_profiles').select('last_latitude')).error?.code).toBe('42501');

  // Puts 50 paise into the employer's wallet ahead of the unlock.
  await rows('update wallets set balance_paise = 50 where id = user_wallet($1)', person(40));
  await api.v3UnlockJobCard('50000000-0000-4000-8000-000000000038', 'worker_profile');
  expect(await api.v3WorkerCard({ userId: person(38) })).toMatchObject({ contact: { phone: '+919876543210' } });
  // A ban closes the card even to somebody who has already unlocked it.
  await rows('update job_worker_profiles set is_banned = true where user_id = $1', person(38));
  await expect(api.v3WorkerCard({ userId: person(38) })).rejects.toThrow(
    'This worker card is not available right now.',
  );
});

test('an engagement by hand needs a worker who deals with the employer', async () => {
  await signIn('aisha_rizvi');
  const work = { categoryGroup: 'Others', role: 'Odd jobs' };
  // The same work is refused for one worker and accepted for the other, so the choice of worker
  // decides.
  await expect(api.v2CreateEngagement({ ...work, workerId: person(7) })).rejects.toThrow('row-level security');
  expect(await api.v2CreateEngagement({ ...work, workerId: person(46) })).toMatchObject({ status: 'active' });
  expect(await api.v2GetMyEngagementsWithUser(person(38))).toHaveLength(2);
  expect(await api.v2GetRatingSummary(person(7), 'employer_rates_worker')).toMatchObject({
    count: 4,
    skill: 9,
    punctuality: 8,
  });
});

test('a group’s own template wins over the general one of its kind', async () => {
  await signIn('aisha_rizvi');
  const labels = async (group: string | null) => (await api.getChatTemplates(group)).map(({ label }) => label);
  expect(await labels('Construction & Labor')).toEqual([
    'Are you free?',
    'Experience',
    'Your rate',
    'See the site',
    'Start date',
  ]);
  expect(await labels(null)).toContain("Let's meet");
  // `$&` means "the whole match" in a replacement string, so a name put in that way would come out
  // as '{name}'. A null value leaves nothing, and '{role}' stays because no value was given for
  // it.
  expect(api.fillTemplate('{name}, {name}: {role}{when}', { name: '$&', when: null })).toBe('$&, $&: {role}');
});

test('a rider carries a delivery with the codes of its sender and its receiver', async () => {
  const [SENDER, RECEIVER, RIDER] = [person(40), person(23), person(26)];
  await signIn('nitin_khare');
  // The fee has a fraction on purpose: 1999.9 is stored as 1999, cut off and not rounded.
  const places = { pickupAddress: 'Katra', dropAddress: 'Naini', itemDescription: 'Books', deliveryFeePaise: 1999.9 };
  const id = (await api.v2CreateDeliveryRequest({ ...places, receiverId: RECEIVER }))?.id;
  // Codes are made for the later rider before he has accepted. A refusal would become the text
  // 'false' and fail at verification.
  const codeOf = async (purpose: string, partyAId: string) => {
    const made = await api.v2GenerateOTP({ purpose, partyAId, partyBId: RIDER, relatedId: id });
    return String(made.ok && made.code);
  };
  await expect(api.v2RiderAcceptDelivery(id)).rejects.toThrow('You must register as a rider first.');
  expect(await api.v2ListAvailableRiders({ cityId })).toHaveLength(2);
  // Made while the sender is signed in; the receiver signs in to make the drop code.
  const pickup = await codeOf('delivery_pickup', SENDER);
  await signIn('ritu_saxena');
  const drop = await codeOf('delivery_drop', RECEIVER);

  await signIn('pankaj_yadav');
  await api.v2RiderAcceptDelivery(id);
  // Cancelling by the rider frees the delivery for somebody else but bars this rider from taking
  // it again.
  await api.v2CancelDelivery(id);
  await expect(api.v2RiderAcceptDelivery(id)).rejects.toThrow('You were removed from this delivery.');

  await signIn('abhi_tiwari');
  await api.v2RiderAcceptDelivery(id);
  // The code is right but comes too early: nothing has been picked up yet.
  await expect(api.v2VerifyDeliveryOTP(id, drop)).rejects.toThrow('delivery_unavailable');
  // Spaces around a typed code are ignored.
  await api.v2VerifyPickupOTP(id, ` ${pickup} `);
  expect(await api.v2GetDeliveryDetail(id)).toMatchObject({ status: 'picked_up', delivery_fee_paise: 1999 });
  // Five wrong guesses use the code up, so the right one is refused afterwards and the receiver
  // has to make a fresh one.
  for (let tries = 0; tries < 5; tries++)
    await expect(api.v2VerifyDeliveryOTP(id, 'guess')).rejects.toThrow('Wrong OTP');
  await expect(api.v2VerifyDeliveryOTP(id, drop)).rejects.toThrow('otp_expired');

  await signIn('ritu_saxena');
  const fresh = await codeOf('delivery_drop', RECEIVER);
  await signIn('abhi_tiwari');
  expect(await api.v2VerifyDeliveryOTP(id, fresh)).toEqual({ ok: true, status: 'delivered' });
});
