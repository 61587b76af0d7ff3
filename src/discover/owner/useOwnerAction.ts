import { type TextKey, useText } from '@/design/texts/discover';
import { orThrow } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';

/** Changes something at a place, reloads it and says how it went. Null is sent back by who changes their mind on the way. */
export function useOwnerAction(reload: () => Promise<unknown>, failed: TextKey) {
  const t = useText();
  return useAction(
    async (send: () => Promise<unknown>, done: TextKey) => {
      if (orThrow(await send()) === null) return;
      await reload();
      showAlert(t('success'), t(done));
    },
    { title: t('error'), failed: t(failed) },
  );
}
