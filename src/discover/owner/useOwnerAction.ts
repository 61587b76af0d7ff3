import { useState } from 'react';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { at, type TextKey } from '@/design/texts/discover';
import { showAlert } from '@/platform/alert';

type Reply = { ok: boolean; error?: string } | null;
type Action = { name: string; send: () => Promise<Reply>; done: TextKey; failed: TextKey };

/** Changes something at a place and says how it went, one thing at a time. */
export function useOwnerAction(onDone: () => Promise<unknown>) {
  const { lang } = useLanguage();
  const [busy, setBusy] = useState(false);

  async function run({ name, send, done, failed }: Action): Promise<boolean> {
    setBusy(true);
    try {
      const reply = await send();
      if (reply?.ok === false) throw new Error(reply.error);
      await onDone();
      showAlert(at('success', lang), at(done, lang));
      return true;
    } catch (error) {
      console.warn(`[OwnerDashboard] ${name} error:`, (error as Error).message);
      showAlert(at('error', lang), friendlyError(error, lang, at(failed, lang)));
      return false;
    } finally {
      setBusy(false);
    }
  }

  return { busy, run };
}
