import { setA11yLang } from '@/design/language/labels';
import { type Lang, type LanguageContextValue, setModLang } from '@/design/language/language';
import { setI18nLang } from '@/design/language/text';
import { setTrackContext } from '@/lib/analytics';
import { dataOf } from '@/lib/api/result';
import { createListeners } from '@/lib/listeners';
import { supabase } from '@/lib/supabase';
import { setPageLanguage } from '@/platform/screenReader';
import { storage } from '@/platform/storage';
import { profileStore } from './profileStore';

const LANGUAGE = '@nuvato_app_language';
const PURE_HINDI = '@nuvato_pure_hindi_mode';

type Choice = { rawLang: Lang; pureHindi: boolean };

const isLang = (code: unknown): code is Lang => code === 'en' || code === 'hi';

/** Marathi, Bhojpuri and Urdu fall back to Hindi, every other language to English. */
const normalize = (code: string): Lang => (['hi', 'mr', 'bho', 'ur'].includes(code) ? 'hi' : 'en');

const keepOnPhone = ({ rawLang, pureHindi }: Partial<Choice>) =>
  Promise.all([
    rawLang && storage.set(LANGUAGE, rawLang),
    pureHindi !== undefined && storage.set(PURE_HINDI, pureHindi ? '1' : '0'),
  ]);

async function keepInProfile({ rawLang, pureHindi }: Partial<Choice>) {
  const { data } = await supabase.auth.getSession();
  if (!data.session) return;
  const choice = { preferred_language: rawLang, pure_hindi_mode: pureHindi };
  await dataOf(supabase.from('my_profile').update(choice).eq('id', data.session.user.id));
}

/** The language in which the app speaks: shown at once, then kept on the phone and in the profile. */
export function createLanguageStore() {
  const { subscribe, tell } = createListeners();
  // What the person has chosen in this run. The loading never goes against it, however late it comes.
  const chosen: Partial<Choice> = {};
  let loading = true;
  let lastSave: Promise<unknown> = Promise.resolve();

  let state: LanguageContextValue = {
    lang: 'hi',
    rawLang: 'hi',
    pureHindi: false,
    toggleLang: () => state.setLang(state.rawLang === 'hi' ? 'en' : 'hi'),
    setLang(code) {
      const rawLang = normalize(code);
      // Somebody who picks English now would be thrown back into Hindi by a pure-Hindi setting that is still loading.
      const overrulesPureHindi = loading && rawLang === 'en' && !state.pureHindi;
      return choose(overrulesPureHindi ? { rawLang, pureHindi: false } : { rawLang }, 'DB save failed:');
    },
    setPureHindi: (on) =>
      choose(on ? { pureHindi: true, rawLang: 'hi' } : { pureHindi: false }, 'pureHindi DB save failed:'),
  };
  show({});

  function show(change: Partial<Choice>) {
    const { rawLang, pureHindi } = { ...state, ...change };
    const lang = pureHindi ? 'hi' : rawLang;
    setI18nLang(lang);
    setA11yLang(lang);
    setPageLanguage(lang);
    setModLang(rawLang);
    setTrackContext({ lang: rawLang });
    if (rawLang === state.rawLang && pureHindi === state.pureHindi) return;
    state = { ...state, lang, rawLang, pureHindi };
    tell();
  }

  // One after the other, so that the last choice is also the last to arrive.
  function save(change: Partial<Choice>): Promise<void> {
    const saved = lastSave.then(() => keepInProfile(change));
    lastSave = saved.catch(() => {});
    return saved;
  }

  async function choose(change: Partial<Choice>, failure: string) {
    Object.assign(chosen, change);
    show(change);
    await Promise.all([
      keepOnPhone(change).catch(() => {}),
      save(change).catch((error) => console.warn(`[LanguageContext] ${failure}`, error.message)),
    ]);
  }

  /** Once at the start: the phone's language wins over the profile's, the profile's pure Hindi over the phone's. */
  async function load() {
    try {
      const onPhone = await storage.get(LANGUAGE);
      if (isLang(onPhone)) show({ rawLang: onPhone, ...chosen });
      if ((await storage.get(PURE_HINDI)) === '1') show({ pureHindi: true, ...chosen });

      const { data } = await supabase.auth.getSession();
      if (!data.session) return;
      // Where it fails nothing is known, so nothing may be written over.
      const profile = await profileStore.read(data.session.user.id);

      const rawLang = [onPhone, profile?.preferred_language].find(isLang) ?? 'hi';
      const pureHindi = profile?.pure_hindi_mode;
      const settled = { rawLang, ...(typeof pureHindi === 'boolean' && { pureHindi }), ...chosen };
      show(settled);
      await Promise.all([
        keepOnPhone(settled),
        settled.rawLang !== profile?.preferred_language && save({ rawLang: settled.rawLang }),
      ]);
    } catch (error) {
      console.warn('[LanguageContext] hydrate error:', (error as Error).message);
    } finally {
      loading = false;
    }
  }

  return {
    load,
    get: () => state,
    subscribe,
  };
}
