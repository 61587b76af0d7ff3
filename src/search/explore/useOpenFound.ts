import { useCallback, useRef } from 'react';
import { Keyboard } from 'react-native';
import { SEARCH_MODULE_ROUTE } from '@/constants/search/searchModules';
import type { SearchItem } from '@/lib/search/searchResult';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { type FoundThought, foundThought } from '../public/foundThought';
import { searchTarget } from '../results/searchTarget';
import type { Destination } from './suggestionRows';
import type { Explore } from './useExplore';

type Host = { onClose?: () => void; onOpenThought?: (thought: FoundThought) => void };

/** The ways out of the search. It stays as it is beneath what they open. */
export function useOpenFound({ q, settle }: Explore, { onClose, onOpenThought }: Host) {
  const { navigate } = useGatedNavigation();
  // The compiler can't pair each route of a union with its own parameters.
  const goTo = navigate as (route: keyof ReactNavigation.RootParamList, params?: object) => boolean;

  function open(item: SearchItem) {
    settle();
    Keyboard.dismiss();
    if (item.module === 'posts') return onOpenThought?.(foundThought(item));
    const target = searchTarget(item, q);
    if (target) goTo(target.route, target.params);
  }
  // One function for good, so that a further page doesn't draw the held cards again.
  const latest = useRef(open);
  latest.current = open;
  const openResult = useCallback((item: SearchItem) => latest.current(item), []);

  function openModuleScreen(module: string) {
    const route = SEARCH_MODULE_ROUTE[module];
    if (module === 'workers') navigate('Jobs', { mode: 'HIRE' });
    else if (route) goTo(route);
  }

  // The search covers Home itself, so going there is closing it.
  const openDestination = (screen: Destination) => (screen === 'Home' ? onClose?.() : goTo(screen));

  return { openResult, openModuleScreen, openDestination };
}
