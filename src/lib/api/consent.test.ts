import { afterAll, beforeEach, expect, test } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

const ASHA = '00000000-0000-4000-8000-000000000001';

const backend = await appBackend();
const api = { ...(await import('./consent')), ...(await import('./notice')) };
const { supabase } = await import('../supabase');
afterAll(() => backend.close());
await backend.db.query('delete from consent_records');

const signIn = (email: string) => supabase.auth.signInWithPassword({ email, password: PASSWORD });
beforeEach(async () => {
  backend.mend();
  await signIn('resident@nuvato.test');
});

test('a category is named in the reader’s language where it can be', () => {
  const [profile] = api.CONSENT_CATEGORIES;
  expect(api.consentCategoryLabel(profile, 'hi')).toBe('बुनियादी प्रोफ़ाइल (नाम, हैंडल, शहर)');
  expect(api.consentCategoryDescription(profile, 'en')).toMatch(/^Required/);
  expect(api.consentCategoryLabel({ key: 'contact', label: 'Contact' }, 'hi')).toBe('Contact');
  expect([api.consentCategoryLabel({ key: 'contact' }), api.consentCategoryLabel(null)]).toEqual(['contact', '']);
});

test('answers are kept one by one, with all that was ever answered', async () => {
  expect(await api.getMyConsents()).toEqual({ ok: true, notice_version: null, accepted_at: null, updated_at: null });
  expect(await api.needsConsentRefresh()).toBe(true);
  await api.setConsent({ category: 'marketing', value: true, noticeVersion: 'v1' });
  expect(await api.needsConsentRefresh()).toBe(true);

  for (const { key, required } of api.CONSENT_CATEGORIES)
    expect(await api.setConsent({ category: key, value: required ?? key === 'marketing' })).toEqual({ ok: true });
  await api.setConsent({ category: 'marketing', value: false });
  const now = await api.getMyConsents();
  expect(now).toMatchObject({ basic_profile: true, marketing: false, location: false, notice_version: 'v2' });
  expect(now.accepted_at && now.updated_at && now.accepted_at < now.updated_at).toBe(true);
  expect(await api.needsConsentRefresh()).toBe(false);

  const history = await api.getMyConsentHistory({ limit: 2 });
  expect(history).toMatchObject({ ok: true, reaffirmations: 1, lastRecordedAt: now.updated_at });
  expect(
    history.changes.map(({ category, new_value, notice_version }) => [category, new_value, notice_version]),
  ).toEqual([
    ['marketing', false, 'v2'],
    ['third_party_sharing', false, 'v2'],
  ]);
  expect((await api.getMyConsentHistory({ limit: 0 })).changes).toHaveLength(8);
});

test.each([
  ['v2', false],
  ['v10', false],
  ['notice 1', true],
  ['draft', true],
])('who agreed to %s is asked again: %s', async (noticeVersion, again) => {
  await api.setConsent({ category: 'contact', value: false, noticeVersion });
  expect(await api.needsConsentRefresh()).toBe(again);
});

test('answers are one’s own, and what is required can’t be refused', async () => {
  await expect(api.setConsent({ category: 'basic_profile', value: false })).rejects.toThrow();
  const records = supabase.from('consent_records');
  const forged = { user_id: '00000000-0000-4000-8000-000000000005', category: 'marketing', new_value: true };
  expect((await records.insert({ ...forged, notice_version: 'v2' } as never)).error?.code).toBe('42501');
  expect((await records.update({ new_value: true } as never).eq('category', 'marketing')).error?.code).toBe('42501');
  await signIn('rahul_mishra@nuvato.test');
  expect((await supabase.from('consent_records').select()).data).toEqual([]);
});

test('without a session or an answer nobody is asked, and a change says so', async () => {
  await supabase.auth.signOut();
  expect(await api.setConsent({ category: 'marketing', value: true })).toEqual({
    ok: false,
    error: 'not_authenticated',
  });
  await expect(api.getMyConsents()).rejects.toThrow();
  expect(await api.needsConsentRefresh()).toBe(false);
  backend.cut();
  expect(await api.getMyConsentHistory()).toMatchObject({ ok: false, changes: [], lastRecordedAt: null });
});

test('who has lost an account gets it back through an admin, and whoever held it is out', async () => {
  const old = await backend.as('resident@nuvato.test');
  await supabase.auth.signOut();
  await old.auth.resetPasswordForEmail('resident@nuvato.test');
  const mail = (await backend.mails('resident@nuvato.test'))[0]?.text ?? '';
  const token_hash = /[?&]token_hash=([^&\s]+)/.exec(mail)?.[1] ?? '';
  await backend.db.query('delete from account_recovery_requests');
  const claim = { claimedEmail: 'Resident@nuvato.test', claimedHandle: 'asha_tripathi@nuvato', idDocKind: 'aadhaar' };
  expect(await api.submitRecoveryRequest(claim)).toMatchObject({ ok: true });
  expect(
    await api.submitRecoveryRequest({ claimedEmail: 'imran@example.org', claimedHandle: 'imran_s' }),
  ).toMatchObject({
    ok: true,
  });
  expect(await api.submitRecoveryRequest({})).toEqual({ ok: false, error: 'claim_required' });
  await expect(api.adminListRecoveryRequests()).rejects.toThrow();

  await signIn('rahul_mishra@nuvato.test');
  expect(await api.adminListRecoveryRequests()).toEqual([]);
  const { rows } = await backend.db.query('select id from account_recovery_requests order by created_at');
  const [requestId = '', wrong = ''] = rows.map(({ id }) => id);
  const approval = {
    requestId,
    decision: 'approved',
    newEmail: 'Asha@New.example',
    adminNotes: 'Welcome back',
  } as const;
  await expect(api.adminDecideRecovery(approval)).rejects.toThrow('Only admins');

  await signIn('admin@nuvato.test');
  expect((await api.adminListRecoveryRequests()).map(({ id }) => id)).toEqual([requestId, wrong]);
  for (const [change, reason] of [
    [{ requestId: wrong }, 'No single account'],
    [{ newEmail: null }, 'Enter a new email'],
    [{ newEmail: 'asha' }, 'not valid'],
    [{ newEmail: 'admin@nuvato.test' }, 'Another account'],
  ] as const)
    expect(await api.adminDecideRecovery({ ...approval, ...change })).toEqual({
      ok: false,
      error: expect.stringContaining(reason),
    });
  expect(await api.adminDecideRecovery(approval)).toEqual({ ok: true });
  expect(await api.adminDecideRecovery(approval)).toMatchObject({ ok: false });
  expect(await api.adminDecideRecovery({ requestId: wrong, decision: 'denied' })).toEqual({ ok: true });
  expect((await api.adminListRecoveryRequests({ status: '' })).map(({ status }) => status)).toEqual([
    'denied',
    'approved',
  ]);

  expect((await old.auth.refreshSession()).error).toBeTruthy();
  expect((await old.auth.verifyOtp({ token_hash, type: 'recovery' })).error?.code).toBe('otp_expired');
  for (const email of ['resident@nuvato.test', 'asha@new.example']) expect((await signIn(email)).error).toBeTruthy();
  await supabase.auth.signInWithOtp({ email: 'asha@new.example', options: { shouldCreateUser: false } });
  const token = /\d{8}/.exec((await backend.mails('asha@new.example'))[0]?.text ?? '')?.[0] ?? '';
  const back = await supabase.auth.verifyOtp({ email: 'asha@new.example', token, type: 'email' });
  expect(back.data.user?.id).toBe(ASHA);
  expect(
    (await supabase.from('notifications').select('title, body').eq('type', 'account_recovered')).data,
  ).toHaveLength(1);
});

test('whoever holds an account hears that somebody else was not given it', async () => {
  await api.submitRecoveryRequest({ claimedHandle: '@rahul_mishra' });
  await signIn('admin@nuvato.test');
  const request = (await api.adminListRecoveryRequests({ status: 'pending' })).at(-1);
  await api.adminDecideRecovery({ requestId: request?.id ?? '', decision: 'denied' });
  await signIn('rahul_mishra@nuvato.test');
  const told = await supabase.from('notifications').select('title').eq('type', 'account_recovery_denied');
  expect(told.data).toHaveLength(1);
});

test('one address can’t flood the admins with requests', async () => {
  const ask = () => api.submitRecoveryRequest({ claimedHandle: 'somebody' });
  while ((await backend.db.query('select from account_recovery_requests')).rowCount !== 5)
    expect(await ask()).toMatchObject({ ok: true });
  expect(await ask()).toEqual({ ok: false, error: 'too_many_requests' });
});

test('staff file as many requests as they are sent by mail, and approve none with only a new phone', async () => {
  await signIn('admin@nuvato.test');
  await backend.db.query('delete from account_recovery_requests');
  const claims = ['imran_s', 'rajesh_pal', 'aisha_rizvi', 'usha_rani', 'vikram_singh', 'swati_bajpai'];
  for (const claimedHandle of claims)
    expect(await api.submitRecoveryRequest({ claimedHandle })).toMatchObject({ ok: true });
  const [request] = await api.adminListRecoveryRequests();
  expect(
    await api.adminDecideRecovery({ requestId: request?.id ?? '', decision: 'approved', newPhone: '+919800000001' }),
  ).toEqual({ ok: false, error: expect.stringContaining('Enter a new email') });
});
