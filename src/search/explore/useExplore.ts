import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/search';
import { tokens } from '@/lib/search/searchTokens';
import { upTo500 } from '@/lib/values/numbers';
import { recordSignal } from '../public/easyModeSignals';
import { useVoiceSearch } from '../public/voiceSearch';
import { isValidQuery, NO_FILTERS } from './filters';
import { addRecentSearch, clearRecentSearches, getRecentSearches, removeRecentSearch } from './recentSearches';
import type { TargetRow } from './suggestionRows';
import { useSearchLog } from './useSearchLog';
import { type Answer, useSearchRun } from './useSearchRun';

export type Explore = ReturnType<typeof useExplore>;

/** Every listing of a subcategory holds the words of its name, and the longest is found least elsewhere. */
const longestWord = (name?: string) => tokens(name).sort((a, b) => b.length - a.length)[0];

/** The query, typed or spoken, with its filters and its results. */
export function useExplore(cityId: string | null, cityName: string, initialQuery: string) {
  const t = useText();
  const [text, setText] = useState(initialQuery);
  const [filters, setFilters] = useState(NO_FILTERS);
  const [recent, setRecent] = useState<string[]>([]);
  const isSpoken = useRef(false);
  const q = text.trim();
  const log = useSearchLog(cityId);
  // "Road bikes" was pressed while "roa" stood in the field: a bicycle without that word is meant too.
  const [meant, setMeant] = useState<{ q: string; word?: string }>({ q: '' });
  const run = useSearchRun(q, filters, cityId, meant.q === q ? meant.word : undefined, onAnswer);
  const voice = useVoiceSearch({ onTranscript });

  useEffect(() => void getRecentSearches().then(setRecent), []);
  const remember = (query: string) => void addRecentSearch(query).then(setRecent);

  function onAnswer(answer: Answer) {
    if (!isSpoken.current) return log.afterPause(answer);
    isSpoken.current = false;
    const n = answer.reply.total;
    if (n === 0) recordSignal('abandonedSearch');
    const sentence = n === 0 ? 'srch_voice_none' : byCount('srch_voice_results', n);
    const q = (n > 0 && answer.reply.did_you_mean) || answer.q;
    voice.say(t(sentence, { n: upTo500(n), city: cityName, q }));
    log.now(answer);
  }

  function runQuery(query: string) {
    setText(query);
    setFilters(NO_FILTERS);
    remember(query);
    Keyboard.dismiss();
  }

  function onTranscript(transcript: string) {
    isSpoken.current = true;
    runQuery(transcript);
    // Somebody who says the same again expects an answer again.
    run.searchAgain();
  }

  function type(typed: string) {
    isSpoken.current = false;
    setText(typed);
  }

  /** The person has settled on this query. While its reply is still to come, that reply will log it. */
  function settle() {
    if (!isValidQuery(q)) return;
    remember(q);
    if (run.answer?.q === q) log.now(run.answer);
  }

  function openTarget({ module, categoryId, roleId, subcategoryId, exampleOf }: TargetRow) {
    setMeant({ q, word: longestWord(exampleOf) });
    setFilters({ module, category: categoryId, subcategory: roleId ?? subcategoryId ?? null });
    remember(q);
    Keyboard.dismiss();
  }

  return {
    ...{ text, q, filters, recent, run, voice, type, settle, runQuery, openTarget },
    hasQuery: isValidQuery(q),
    clearFilters: () => setFilters(NO_FILTERS),
    toggleModule: (module: string) => setFilters(module === filters.module ? NO_FILTERS : { ...NO_FILTERS, module }),
    pickCategory(module: string, id: string) {
      const isChosen = module === filters.module && id === filters.category;
      setFilters({ module, category: isChosen ? null : id, subcategory: null });
    },
    toggleSubcategory: (id: string) => setFilters({ ...filters, subcategory: id === filters.subcategory ? null : id }),
    removeRecent: (query: string) => void removeRecentSearch(query).then(setRecent),
    clearRecent: () => void clearRecentSearches().then(setRecent),
  };
}
