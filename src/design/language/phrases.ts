import { showAlert } from '@/platform/alert';
import { phrases } from '../texts/moderation/phrases';
import { modLang } from './language';

const GAP = '{}';
const normalise = (text: string) => text.trim().replace(/\s+/g, ' ');
const literally = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** Finds the Hindi for an English text: a whole phrase first, then the longest phrase whose gaps fit. */
export function phraseBook(table: Record<string, string>) {
  const entries = Object.entries(table).map(([english, hindi]) => ({ english: normalise(english), hindi }));
  const whole = new Map(entries.filter((e) => !e.english.includes(GAP)).map((e) => [e.english, e.hindi]));
  const gapped = entries
    .filter((e) => e.english.includes(GAP))
    .sort((a, b) => b.english.length - a.english.length)
    .map((e) => ({ pattern: new RegExp(`^${e.english.split(GAP).map(literally).join('(.*?)')}$`), hindi: e.hindi }));

  return (text: string): string | undefined => {
    const english = normalise(text);
    if (whole.has(english)) return whole.get(english);
    for (const { pattern, hindi } of gapped) {
      const parts = pattern.exec(english);
      if (parts) return hindi.replace(/\{(\d)\}/g, (_, gap) => parts[gap] ?? '');
    }
  };
}

const translate = phraseBook(phrases);

/** The moderation screens write their texts in English where they show them; this turns them into Hindi. */
export function modT<T>(text: T, lang: string = modLang): T | string {
  if (lang !== 'hi' || typeof text !== 'string' || !/[a-z]/i.test(text)) return text;
  const hindi = translate(text);
  // Texts stand side by side on these screens: the blanks around them stay.
  return hindi === undefined ? text : text.replace(text.trim(), () => hindi);
}

export const modAlert: typeof showAlert = (title, message, buttons, options) =>
  showAlert(
    modT(title),
    modT(message),
    buttons?.map((button) => (button.text ? { ...button, text: modT(button.text) } : button)),
    options,
  );
