import { showAlert } from '@/platform/alert';
import { phrases } from '../texts/moderation/phrases';
import { modLang } from './language';

const GAP = /(\{#?\})/;
const DOT = ' · ';
const FILLINGS: Record<string, string> = { '{}': `((?:(?!${DOT}).)*?)`, '{#}': '([\\d.,?+]+)' };
const normalise = (text: string) => text.trim().replace(/\s+/g, ' ');
const literally = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
const patternOf = (english: string) =>
  new RegExp(
    `^${english
      .split(GAP)
      .map((piece) => FILLINGS[piece] ?? literally(piece))
      .join('')}$`,
  );

/**
 * Finds the Hindi for an English text: a whole phrase first, then the longest phrase whose gaps fit, and last each of
 * the facts that stand between dots. What fills a gap is looked up too.
 */
export function phraseBook(table: Record<string, string>) {
  const entries = Object.entries(table).map(([english, hindi]) => ({ english: normalise(english), hindi }));
  const plain = entries.filter((e) => !GAP.test(e.english));
  // A label stands in small letters inside a sentence, and in capitals as a status.
  const whole = new Map([
    ...plain.map((e) => [e.english.toLowerCase(), e.hindi] as const),
    ...plain.map((e) => [e.english, e.hindi] as const),
  ]);
  const gapped = entries
    .filter((e) => GAP.test(e.english))
    .sort((a, b) => b.english.length - a.english.length)
    .map((e) => ({ pattern: patternOf(e.english), hindi: e.hindi }));

  function find(text: string): string | undefined {
    const english = normalise(text);
    const known = whole.get(english) ?? whole.get(english.toLowerCase());
    if (known !== undefined) return known;
    for (const { pattern, hindi } of gapped) {
      const parts = pattern.exec(english);
      if (parts) return hindi.replace(/\{(\d)\}/g, (_, gap) => (gap > 0 ? orAsItIs(parts[gap] ?? '') : english));
    }
    if (english.includes(DOT)) return text.trim().split(DOT).map(orAsItIs).join(DOT);
  }
  const orAsItIs = (text: string) => find(text) ?? text;
  return find;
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
