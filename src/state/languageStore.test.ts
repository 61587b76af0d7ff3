import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { a11yLabel } from '@/design/language/labels';
import { modLang } from '@/design/language/language';
import { tl } from '@/design/language/text';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../backend/local/testing';

const PERSON = '00000000-0000-4000-8000-000000000001';
let backend: Awaited<ReturnType<typeof appBackend>>;
let supabase: typeof import('@/lib/supabase').supabase;
let createLanguageStore: typeof import('./languageStore').createLanguageStore;
const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});

beforeAll(async () => {
  backend = await appBackend();
  ({ supabase } = await import('@/lib/supabase'));
  ({ createLanguageStore } = await import('./languageStore'));
});
afterAll(() => backend.close());

beforeEach(() => {
  localStorage.clear();
  warn.mockClear();
});

/** Languages as they are kept: the chosen one, and pure Hindi. */
type Kept = { lang?: string | null; pure?: boolean | null };

function putOnPhone({ lang, pure }: Kept) {
  if (lang) localStorage.setItem('@nuvato_app_language', lang);
  if (pure != null) localStorage.setItem('@nuvato_pure_hindi_mode', pure ? '1' : '0');
}
const phone = () => [localStorage.getItem('@nuvato_app_language'), localStorage.getItem('@nuvato_pure_hindi_mode')];

async function signIn({ lang = null, pure = null }: Kept) {
  await backend.db.query('update public.profiles set preferred_language = $2, pure_hindi_mode = $3 where id = $1', [
    PERSON,
    lang,
    pure,
  ]);
  const { error } = await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD });
  expect(error).toBeNull();
}
async function profile() {
  const { rows } = await backend.db.query(
    'select preferred_language, pure_hindi_mode from public.profiles where id = $1',
    [PERSON],
  );
  return [rows[0]?.preferred_language, rows[0]?.pure_hindi_mode];
}

async function start() {
  const language = createLanguageStore();
  await language.load();
  return language;
}

describe('at the start', () => {
  it('speaks Hindi to a guest and writes nothing', async () => {
    expect((await start()).get()).toMatchObject({ lang: 'hi', rawLang: 'hi', pureHindi: false });
    expect(phone()).toEqual([null, null]);
  });

  it.each<[string, Kept, Kept, string, string, [string, string | null], [string, boolean | null]]>([
    ['takes the profile’s language on a new phone', {}, { lang: 'en' }, 'en', 'en', ['en', null], ['en', null]],
    ['prefers the phone’s language', { lang: 'en' }, { lang: 'hi' }, 'en', 'en', ['en', null], ['en', null]],
    ['settles on Hindi where nobody chose', {}, {}, 'hi', 'hi', ['hi', null], ['hi', null]],
    [
      'prefers the profile’s word on pure Hindi',
      { lang: 'en', pure: true },
      { pure: false },
      'en',
      'en',
      ['en', '0'],
      ['en', false],
    ],
    [
      'shows pure Hindi whatever was chosen',
      { lang: 'en' },
      { lang: 'en', pure: true },
      'hi',
      'en',
      ['en', '1'],
      ['en', true],
    ],
  ])('%s', async (_, onPhone, inProfile, lang, rawLang, phoneAfter, profileAfter) => {
    putOnPhone(onPhone);
    await signIn(inProfile);
    expect((await start()).get()).toMatchObject({ lang, rawLang });
    expect(phone()).toEqual(phoneAfter);
    expect(await profile()).toEqual(profileAfter);
  });

  it('overwrites nothing when the profile cannot be read', async () => {
    await signIn({ lang: 'en' });
    await backend.db.query('revoke select on public.my_profile from authenticated');
    await start();
    await backend.db.query('grant select on public.my_profile to authenticated');
    expect(warn).toHaveBeenCalledWith('[LanguageContext] hydrate error:', expect.any(String));
    expect(phone()).toEqual([null, null]);
    expect(await profile()).toEqual(['en', null]);
  });
});

describe('a choice', () => {
  it.each([
    ['English', { lang: 'hi', pure: true }, 'en', ['en', '0'], ['en', false]],
    ['Hindi', { lang: 'en', pure: false }, 'hi', ['hi', '0'], ['hi', false]],
  ] as const)('of %s wins over a profile that comes late', async (_, inProfile, code, phoneAfter, profileAfter) => {
    await signIn(inProfile);
    const language = createLanguageStore();
    let loaded: Promise<void> | undefined;
    let chosen: Promise<void> | undefined;
    await backend.db.as({ role: 'service_role' }, async (run) => {
      await run('lock table public.profiles in access exclusive mode');
      loaded = language.load();
      await vi.waitFor(async () => expect(await backend.blocked()).toBe(1));
      chosen = language.get().setLang(code);
      expect(language.get().lang).toBe(code);
    });
    await Promise.all([loaded, chosen]);
    expect(language.get().lang).toBe(code);
    expect(phone()).toEqual(phoneAfter);
    expect(await profile()).toEqual(profileAfter);
    expect((await start()).get().lang).toBe(code);
  });

  it.each([
    ['hi', 'hi'],
    ['mr', 'hi'],
    ['bho', 'hi'],
    ['ur', 'hi'],
    ['en', 'en'],
    ['fr', 'en'],
    ['', 'en'],
  ])('of "%s" is %s', async (code, lang) => {
    const language = await start();
    await language.get().setLang(code);
    expect(language.get().lang).toBe(lang);
  });

  it('of pure Hindi turns everything to Hindi and stays when English is chosen', async () => {
    await signIn({ lang: 'en' });
    const language = await start();
    await language.get().setPureHindi(true);
    expect(await profile()).toEqual(['hi', true]);
    await language.get().toggleLang();
    expect(language.get()).toMatchObject({ lang: 'hi', rawLang: 'en' });
    expect([tl('cancel'), a11yLabel('a11y_close'), modLang]).toEqual(['रद्द करें', 'बंद करें', 'en']);
    await language.get().setPureHindi(false);
    expect([tl('cancel'), a11yLabel('a11y_close')]).toEqual(['Cancel', 'Close']);
    expect(phone()).toEqual(['en', '0']);
    expect(await profile()).toEqual(['en', false]);
  });

  it('holds on the phone while the backend is out of reach, and reaches the profile at the next start', async () => {
    await signIn({ lang: 'hi' });
    const language = await start();
    backend.cut();
    await language.get().setLang('en');
    backend.mend();
    expect(warn).toHaveBeenCalledWith('[LanguageContext] DB save failed:', expect.any(String));
    expect(phone()).toEqual(['en', null]);
    await start();
    expect(await profile()).toEqual(['en', null]);
  });
});
