import { supabase } from '../supabase';

export type LangTag = 'hi' | 'en' | 'und';

/** Hindi texts are full of English words, so Latin letters win only at more than two to one. */
export function detectLang(text: string | null | undefined): LangTag {
  const count = (letters: RegExp) => text?.match(letters)?.length ?? 0;
  const devanagari = count(/[\u0900-\u097f]/g);
  if (count(/[a-z]/gi) > 2 * devanagari) return 'en';
  return devanagari > 0 ? 'hi' : 'und';
}

type Tags = { title_lang: LangTag; description_lang: LangTag };

/** Asks the backend where counting finds neither script. It never fails. */
export async function stampLangFields(body: { title?: string | null; description?: string | null }): Promise<Tags> {
  const counted = { title_lang: detectLang(body.title), description_lang: detectLang(body.description) };
  if (!Object.values(counted).includes('und')) return counted;
  const reply = await supabase.functions.invoke<Partial<Tags>>('detect-language', { body }).catch(() => null);
  return {
    title_lang: reply?.data?.title_lang || counted.title_lang,
    description_lang: reply?.data?.description_lang || counted.description_lang,
  };
}
