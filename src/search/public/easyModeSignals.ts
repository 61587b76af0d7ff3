/*
 * Counts signs of trouble in module variables, which all callers share, and weighs them with the
 * device's locale to decide on offering easy mode. Screens call `recordSignal` as things happen,
 * and `shouldOfferEasyMode` reads the totals only when asked, so a new signal by itself redraws
 * nothing.
 */
import type { AccessibilityContextValue } from '@/design/theme/accessibility';

type Flags = Pick<AccessibilityContextValue, 'isEasy' | 'easyOffered' | 'easyDeclined' | 'hydrated'>;

/**
 * The language code must end there: "hi-in" matches, "hil-ph" doesn't.
 */
const INDIC_LANGUAGE = /^(hi|mr|bho|ne|pa|bn|gu|or)(?![a-z0-9])/;
const INDIC_AFTER_INDIA = /[-_]in(?![a-z0-9]).*(hi|mr)/;

// Signs that somebody struggles with the app, kept until it closes.
let tapMisses = 0;
let abandonedSearches = 0;

export function recordSignal(kind: string) {
  if (kind === 'tapMiss') tapMisses += 1;
  if (kind === 'abandonedSearch') abandonedSearches += 1;
}

export function resetSignals() {
  tapMisses = 0;
  abandonedSearches = 0;
}

export function deviceLocale(): string {
  try {
    return Intl.DateTimeFormat().resolvedOptions().locale.toLowerCase();
  } catch {
    return '';
  }
}

export const isIndicLocale = (locale: string) => INDIC_LANGUAGE.test(locale) || INDIC_AFTER_INDIA.test(locale);

export function shouldOfferEasyMode(flags: Flags | null | undefined, lang: string, locale = deviceLocale()): boolean {
  // Until the stored flags are hydrated, an earlier refusal may not be known yet.
  if (!flags?.hydrated || flags.isEasy || flags.easyOffered || flags.easyDeclined) return false;
  if (isIndicLocale(locale) || tapMisses >= 3 || abandonedSearches >= 2) return true;
  // For Hindi, a single sign of either kind is enough.
  return lang === 'hi' && tapMisses + abandonedSearches >= 1;
}

export default { recordSignal, resetSignals, deviceLocale, shouldOfferEasyMode };
