import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useMemo, useRef } from 'react';
import { showAlert } from '@/platform/alert';
import { askBeforeClosing } from '@/platform/closing';
import { at } from '../texts/common';

type Options = { lang?: string; kind?: 'post' | 'changes' };

/** Asks before a screen with unsaved input is left. Opening another screen on top of it asks nothing. */
export function useUnsavedGuard(dirty: boolean, { lang = 'en', kind = 'post' }: Options = {}) {
  const navigation = useNavigation();
  const allowed = useRef(false);

  usePreventRemove(dirty, ({ data }) => {
    const go = () => navigation.dispatch(data.action);
    if (allowed.current) return go();
    showAlert(at(kind === 'changes' ? 'ug_title_changes' : 'ug_title', lang), at('ug_body', lang), [
      { text: at('ug_keep', lang), style: 'cancel' },
      { text: at('ug_discard', lang), style: 'destructive', onPress: go },
    ]);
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
