import { cancelAccountDeletion } from '@/lib/api/profile/accountDeletion';
import { orThrow } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { useProfileText } from '../own/profileTexts';

/** Cancels the deletion of one's account. */
export function useKeepAccount(onKept: () => unknown) {
  const t = useProfileText();
  return useAction(
    async () => {
      orThrow(await cancelAccountDeletion());
      await onKept();
      showAlert(t('doneTitle'), t('delCancelled'));
    },
    { title: t('errTitle'), failed: t('tryAgain') },
  );
}
