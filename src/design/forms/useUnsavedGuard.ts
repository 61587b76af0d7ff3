import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useMemo, useRef } from 'react';
import { askBeforeClosing } from '@/platform/closing';
import { askToDiscard, type Unsaved } from './askToDiscard';

/** Asks before a screen with unsaved input is left. Opening another screen on top of it asks nothing. */
export function useUnsavedGuard(dirty: boolean, { lang, kind }: Unsaved = {}) {
  const navigation = useNavigation();
  const allowed = useRef(false);

  usePreventRemove(dirty, ({ data }) => {
    const go = () => navigation.dispatch(data.action);
    if (allowed.current) return go();
    askToDiscard(go, { lang, kind });
  });
  useEffect(() => (dirty ? askBeforeClosing(() => !allowed.current) : undefined), [dirty]);

  return useMemo(() => {
    /** From now on the person can leave without being asked, as after a save. */
    const allow = () => {
      allowed.current = true;
    };
    const leave = () => {
      allow();
      if (navigation.canGoBack()) navigation.goBack();
    };
    return { allow, leave };
  }, [navigation]);
}
