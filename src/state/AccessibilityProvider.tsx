/*
 * Makes one accessibility store per mounted provider, reads the kept preferences after mounting
 * and hands each new state to the tree through context. The reading mode also goes to the
 * performance and analytics contexts, again whenever it changes.
 */
import { type PropsWithChildren, useEffect, useState, useSyncExternalStore } from 'react';
import { AccessibilityContext } from '@/design/theme/accessibility';
import { setTrackContext } from '@/lib/analytics';
import { perfSetContext } from '@/lib/perf';
import { createAccessibilityStore } from './accessibilityStore';

export function AccessibilityProvider({ children }: PropsWithChildren) {
  const [store] = useState(createAccessibilityStore);
  const accessibility = useSyncExternalStore(store.subscribe, store.get);
  const { uiMode } = accessibility;
  useEffect(() => {
    store.load();
  }, [store]);
  useEffect(() => {
    perfSetContext({ mode: uiMode });
    setTrackContext({ uiMode });
  }, [uiMode]);
  return <AccessibilityContext value={accessibility}>{children}</AccessibilityContext>;
}
