import { afterAll, expect, test, vi } from 'vitest';
import { getMeta, type MetaKey } from '@/constants/jobs/workerMetaCategories';
import { appBackend } from '@/lib/testing';
import type { Position } from '@/lib/values/geoProximity';
import { PASSWORD } from '../../../../backend/local/testing';
import type { WorkerForm } from './workerForm';

vi.mock('@/design/overlays/ask', () => ({ ask: async () => true }));
const backend = await appBackend();
const { supabase } = await import('@/lib/supabase');
const { setConsent } = await import('@/lib/api/consent');
const { v3SearchWorkers } = await import('@/lib/api/jobs/search');
const { v2UpsertWorkerProfile } = await import('@/lib/api/jobs/workerProfiles');
const { v3SaveSkill } = await import('@/lib/api/jobs/workerSkills');
const { v3WorkerCard } = await import('@/lib/api/jobs/workerCards');
const { v3GetMyTraits, v3UpsertMyTraits } = await import('@/lib/api/jobs/workerTraits');
const { offerSameRate } = await import('../sameRate');
const { saveTraits, traitsFormOf } = await import('../traitsForm');
const { saveFirstSkill, saveProfile } = await import('./saveWorker');
const { isVerifiedNumber, newWorkerForm, storedWorkerForm, yearsOnCard } = await import('./workerForm');
afterAll(() => backend.close());

const signIn = (name: string) => supabase.auth.signInWithPassword({ email: `${name}@nuvato.test`, password: PASSWORD });

async function saveWizard(workType: MetaKey, role: string, changes: Partial<WorkerForm>, position?: Position) {
  const form = { ...newWorkerForm(), languages: ['hindi'], ...changes };
  const meta = getMeta(workType) ?? expect.unreachable();
  await saveProfile(form, meta, role, { id: 'prayagraj', name: 'Prayagraj' }, 'en', position);
  await saveFirstSkill(form, meta, role);
}

test('saving the wizard again keeps the pay, the perks, the education and the other kinds of work', async () => {
  await signIn('resident');
  await saveWizard('SKILL', 'Accountant', { answers: { highest_qualification: 'post_grad', years_experience: '10p' } });
  const stored = await v3GetMyTraits();
  await saveTraits(
    { ...traitsFormOf(stored), pay: { min: 600, max: null, unit: 'per_day' }, perks: ['wants_food'] },
    stored,
  );
  const asMason = { travel: 'neighborhood', answers: { years_experience: '3_5', tools_owned: 'own' } };
  await saveWizard('TRADE', 'Mason (Raj Mistry)', asMason);
  await saveWizard('TRADE', 'Mason (Raj Mistry)', asMason);

  const saved = await v3GetMyTraits();
  expect(traitsFormOf(saved)).toMatchObject({ pay: { min: 600, max: null }, perks: ['wants_food'] });
  expect(saved.traits.meta_coverage).toEqual(['SKILL', 'TRADE']);
  expect(storedWorkerForm(newWorkerForm(), saved)).toMatchObject({
    step: 2,
    workType: 'SKILL',
    role: 'Accountant',
    travel: 'neighborhood',
  });
  expect(await v3WorkerCard()).toMatchObject({
    worker: { highest_qualification: 'post_graduate', max_travel_km: 5 },
    skills: [
      { role: 'Mason (Raj Mistry)', category_group: 'Construction & Labor', experience_months: 36, is_primary: true },
      { role: 'Accountant', category_group: 'Finance & Accounting', experience_months: 120, is_primary: false },
    ],
  });
});

test('years that were changed in the wizard reach the skill on the card, and nothing else of it does', async () => {
  await signIn('resident');
  const role = 'Plumber';
  const save = (years_experience: string) =>
    saveWizard('TRADE', role, { answers: { years_experience, tools_owned: 'own' } });
  const onCard = async () => (await v3GetMyTraits()).skills.find((skill) => skill.role === role);
  await save('1_3');
  const { id, category_group } = (await onCard()) ?? expect.unreachable();
  const rate = { payMode: 'from', payMinPaise: 25_050, payUnit: 'per_visit', headline: 'Taps and tanks' };
  await v3SaveSkill({ ...rate, skillId: id, categoryGroup: category_group, role, experienceMonths: 48 });
  const skill = await onCard();
  // Whoever picks the role in the wizard finds the years that the card has now.
  const trade = getMeta('TRADE') ?? expect.unreachable();
  expect(yearsOnCard(trade, role, (await v3GetMyTraits()).skills)).toEqual({ years_experience: '3_5' });
  expect(yearsOnCard(trade, 'Electrician', (await v3GetMyTraits()).skills)).toEqual({});

  await save('3_5');
  expect(await onCard()).toEqual(skill);
  await save('5_10');
  expect(await onCard()).toEqual({ ...skill, experience_months: 60 });
});

test('who was never asked for years or schooling is found by those who ask for them, after all who have said it', async () => {
  await signIn('deepak_maurya');
  await saveWizard('TRADE', 'Electrician', { answers: { years_experience: '5_10', tools_owned: 'own' } });
  await signIn('yash_khanna');
  await saveWizard('CARE', 'Cook / Chef (Home)', { answers: { engagement_mode: 'visit' } });
  // Another rate for the same work says nothing about the years.
  await backend.db.query(`update job_worker_skills set pay_mode = 'from', pay_min_paise = 40000 where user_id = $1`, [
    (await v3GetMyTraits()).profile?.user_id,
  ]);
  await offerSameRate({ min: 500, max: null, unit: 'per_day' }, (await v3GetMyTraits()).profile?.id, 'en');
  expect(await v3WorkerCard()).toMatchObject({ skills: [{ pay_min_paise: 50_000, experience_months: null }] });

  for (const sort of ['smart', 'recent', 'near', 'rating']) {
    const find = async (asked: object) => {
      const { rows } = await v3SearchWorkers({ cityId: 'prayagraj', sort, limit: 100, ...asked });
      return rows.map((row) => [row.full_name?.split(' ')[0], row.total_experience_months]);
    };
    expect((await find({ minExperienceMonths: 12 })).at(-1)).toEqual(['Yash', null]);
    const both = await find({ minExperienceMonths: 12, qualification: '8th_pass' });
    expect(both.length).toBeGreaterThan(10);
    expect(both.slice(-2).sort()).toEqual([
      ['Deepak', 60],
      ['Yash', null],
    ]);
  }
});

test('employers see how far away a worker is, until the worker moves or takes back the consent', async () => {
  await signIn('nitin_khare');
  const here = { latitude: 25.45, longitude: 81.84, accuracy: 20 };
  const save = (position?: Position) => saveWizard('DRIVE', 'Loader / Unloader', { answers: {} }, position);
  const distance = async () => {
    const asked = { cityId: 'prayagraj', role: 'Loader / Unloader', lat: 25.45, lng: 81.84 };
    return (await v3SearchWorkers(asked)).rows.find(({ is_me }) => is_me)?.distance_km;
  };
  await save(here);
  await expect.poll(distance).toBe(0);
  await save();
  expect(await distance()).toBe(0);

  await v2UpsertWorkerProfile({ cityId: 'lucknow' });
  await save();
  expect(await distance()).toBeNull();

  await save(here);
  await expect.poll(distance).toBe(0);
  // Also of somebody who may not change their card any more.
  const ban = (isBanned: boolean) =>
    backend.db.query(`update profiles set is_banned = $1 where full_name = 'Nitin Khare'`, [isBanned]);
  await ban(true);
  await setConsent({ category: 'location', value: false });
  await ban(false);
  expect(await distance()).toBeNull();
  // Another phone, which doesn't know of it yet.
  await v2UpsertWorkerProfile({ cityId: 'prayagraj', ...here });
  expect(await distance()).toBeNull();
});

test('traits need a signed-in person and a city, and a new card starts from the defaults', async () => {
  await supabase.auth.signOut();
  expect((await v3GetMyTraits()).profile).toBeNull();
  await expect(v3UpsertMyTraits()).rejects.toThrow('Sign in to edit your profile.');
  await signIn('moderator');
  await expect(v3UpsertMyTraits({ shifts: ['day'] })).rejects.toThrow('Pick a city first');
  await v3UpsertMyTraits({
    cityId: 'prayagraj',
    languages: [],
    workHours: ' ',
    expectedPayMinPaise: 250.5,
    expectedPayMaxPaise: 'abc',
  });
  expect((await v3GetMyTraits()).profile).toMatchObject({
    languages: ['hindi'],
    work_hours: 'flexible',
    expected_pay_min_paise: 251,
    expected_pay_max_paise: null,
  });
});

test('nothing is saved over traits that could not be read', async () => {
  await signIn('rajesh_pal');
  const before = await v3GetMyTraits();
  await backend.db.query('revoke execute on function job_v3_worker_card from authenticated');
  await expect(v3GetMyTraits()).rejects.toBeDefined();
  await expect(v3UpsertMyTraits({ cityId: 'prayagraj', shifts: ['night'] })).rejects.toBeDefined();
  await backend.db.query('grant execute on function job_v3_worker_card to authenticated');
  expect(await v3GetMyTraits()).toEqual(before);
});

test.each([
  ['098765 43210', '+919876543210', true],
  ['98765 4321', '+919876543210', false],
  ['', null, false],
])('isVerifiedNumber of %j beside %j', (phone, verifiedPhone, expected) => {
  expect(isVerifiedNumber({ phone, verifiedPhone })).toBe(expected);
});
