import { afterAll, expect, test } from 'vitest';
import { getMeta, type MetaKey } from '@/constants/jobs/workerMetaCategories';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../../../backend/local/testing';
import type { WorkerForm } from './workerForm';

const backend = await appBackend();
const { supabase } = await import('@/lib/supabase');
const { v3WorkerCard } = await import('@/lib/api/jobs/workerCards');
const { v3GetMyTraits, v3UpsertMyTraits } = await import('@/lib/api/jobs/workerTraits');
const { saveTraits, traitsFormOf } = await import('../traitsForm');
const { saveFirstSkill, saveProfile } = await import('./saveWorker');
const { isVerifiedNumber, newWorkerForm, storedWorkerForm } = await import('./workerForm');
afterAll(() => backend.close());

const signIn = (name: string) => supabase.auth.signInWithPassword({ email: `${name}@nuvato.test`, password: PASSWORD });

async function saveWizard(workType: MetaKey, role: string, changes: Partial<WorkerForm>) {
  const form = { ...newWorkerForm(), languages: ['hindi'], ...changes };
  const meta = getMeta(workType) ?? expect.unreachable();
  await saveProfile(form, meta, role, { id: 'prayagraj', name: 'Prayagraj' }, 'en');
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
  await backend.db.query('revoke select (work_hours) on job_worker_profiles from authenticated');
  await expect(v3GetMyTraits()).rejects.toBeDefined();
  await expect(v3UpsertMyTraits({ cityId: 'prayagraj', shifts: ['night'] })).rejects.toBeDefined();
  await backend.db.query('grant select (work_hours) on job_worker_profiles to authenticated');
  expect(await v3GetMyTraits()).toEqual(before);
});

test.each([
  ['098765 43210', '+919876543210', true],
  ['98765 4321', '+919876543210', false],
  ['', null, false],
])('isVerifiedNumber of %j beside %j', (phone, verifiedPhone, expected) => {
  expect(isVerifiedNumber({ phone, verifiedPhone })).toBe(expected);
});
