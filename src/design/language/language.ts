import { createContext, useContext } from 'react';

export type Lang = 'en' | 'hi';

export type LanguageContextValue = {
  /** The language that the person sees: Hindi whenever pure Hindi is on, else the chosen one. */
  lang: Lang;
  /** The language that the person chose. */
  rawLang: Lang;
  /** Takes any language code, and falls back to one that the app speaks. */
  setLang(code: string): Promise<void>;
  toggleLang(): Promise<void>;
  pureHindi: boolean;
  setPureHindi(on: boolean): Promise<void>;
};

const nothing = async () => {};

export const LanguageContext = createContext<LanguageContextValue>({
  lang: 'en',
  rawLang: 'en',
  setLang: nothing,
  toggleLang: nothing,
  pureHindi: false,
  setPureHindi: nothing,
});

export const useLanguage = () => useContext(LanguageContext);

/** The phrase translation's own language. phrases.ts itself is loaded with the moderation screens only. */
export let modLang: Lang = 'hi';

export function setModLang(code: string) {
  modLang = code === 'en' ? 'en' : 'hi';
}
