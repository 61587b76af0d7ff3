/**
 * Has a text translated by an outside service, or hands it back without a request when both
 * languages are the same.
 */
export type TranslationSettings = { TRANSLATE_URL?: string; TRANSLATE_KEY?: string };

/** Without `from` the service finds out the language by itself. */
type Order = { text: string; from?: string; target: string };

export async function translateText({ text, from, target }: Order, settings: TranslationSettings, timeoutMs: number) {
  if (from === target) return text;
  const reply = await fetch(settings.TRANSLATE_URL ?? '', {
    method: 'POST',
    headers: { 'content-type': 'application/json', 'x-goog-api-key': settings.TRANSLATE_KEY ?? '' },
    body: JSON.stringify({ q: text, source: from, target, format: 'text' }),
    signal: AbortSignal.timeout(timeoutMs),
  });
  // A body that is not JSON becomes null, so an error page and a reply without a text both end in
  // the error below, which names the status.
  const translated: unknown = (await reply.json().catch(() => null))?.data?.translations?.[0]?.translatedText;
  if (!reply.ok || typeof translated !== 'string')
    throw new Error(`The translation service gave no text (${reply.status}).`);
  return translated;
}
