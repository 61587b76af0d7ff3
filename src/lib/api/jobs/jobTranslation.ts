import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { callVoiceProxy } from '../../voice/voiceProxy';

export const CARD_TRANSLATION_TARGETS = ['hi', 'en'];

async function callTranslate(text: string | null | undefined, targets: string[]): Promise<Record<string, string>> {
  if (!text?.trim()) return {};
  const reply = await callVoiceProxy('/translate', { text: text.trim(), targets, source: 'auto', user_id: null }).catch(
    () => null,
  );
  return (reply?.ok && reply.body.translations) || {};
}

/** Stores what comes back beside the card's own words. It never fails: a card does without. */
export async function translateAndStoreCard(
  cardId: string | null | undefined,
  title?: string | null,
  description?: string | null,
  targets = CARD_TRANSLATION_TARGETS,
) {
  if (!cardId) return;
  const [titles, descriptions] = await Promise.all([
    callTranslate(title, targets),
    callTranslate(description, targets),
  ]);
  const texts = targets
    .flatMap((lang) => [
      [`${lang}_title`, titles[lang]],
      [`${lang}_description`, descriptions[lang]],
    ])
    .filter(([, text]) => text);
  if (texts.length === 0) return;
  const translated_payload = { _translated_at: new Date().toISOString(), ...Object.fromEntries(texts) };
  // The column can be written but not read, and the generated types leave such columns out.
  await supabase
    .from('job_cards_v2')
    .update({ translated_payload } as never)
    .eq('id', cardId);
}

export async function getLocalizedCardText(cardId: string | null | undefined, lang = 'en') {
  if (!cardId) return null;
  const { data } = await rpc('app_v3_localized_card_text', { p_card_id: cardId, p_lang: lang });
  return data?.[0] ?? null;
}
