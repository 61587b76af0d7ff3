/*
 * Makes one language store per provider, asks it to load after mounting and passes its current
 * state to the tree through context.
 */
import { type PropsWithChildren, useEffect, useState, useSyncExternalStore } from 'react';
import { LanguageContext } from '@/design/language/language';
import { createLanguageStore } from './languageStore';

export function LanguageProvider({ children }: PropsWithChildren) {
  const [language] = useState(createLanguageStore);
  useEffect(() => {
    language.load();
  }, [language]);
  return <LanguageContext value={useSyncExternalStore(language.subscribe, language.get)}>{children}</LanguageContext>;
}
