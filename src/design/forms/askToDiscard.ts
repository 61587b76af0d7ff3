import { showAlert } from '@/platform/alert';
import { at } from '../texts/common';

export type Unsaved = { lang?: string; kind?: 'post' | 'changes' };

/** Asks whether what somebody has entered may get lost, and only then goes on. */
export function askToDiscard(go: () => void, { lang = 'en', kind = 'post' }: Unsaved = {}) {
  showAlert(at(kind === 'changes' ? 'ug_title_changes' : 'ug_title', lang), at('ug_body', lang), [
    { text: at('ug_keep', lang), style: 'cancel' },
    { text: at('ug_discard', lang), style: 'destructive', onPress: go },
  ]);
}
