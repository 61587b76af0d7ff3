import { StatePanel } from '@/design/basics/StatePanel';
import { useLanguage } from '@/design/language/language';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { COLOR } from '@/design/theme/theme';
import type { DeletionRequest } from '@/lib/api/profile/accountDeletion';
import { formatDate } from '@/lib/values/dates';
import { useProfileText } from '../own/profileTexts';
import { useKeepAccount } from './useKeepAccount';

/** Tells who has come back when their account will be deleted, and lets them keep it. */
export function KeepAccountSheet({ deletion, onClose }: { deletion: DeletionRequest; onClose(): void }) {
  const { lang } = useLanguage();
  const t = useProfileText();
  const keep = useKeepAccount(onClose);
  return (
    <SafeBottomSheet visible onClose={onClose} label={t('deletionPending')} showCloseButton={false}>
      <StatePanel
        icon="warning"
        iconColor={COLOR.danger}
        tint={COLOR.dangerTint}
        title={t('deletionPending')}
        body={
          deletion.due_at
            ? t('deletionDue').replace('{date}', formatDate(deletion.due_at, lang))
            : t('deletionDueLater')
        }
        action={{ label: t('cancelDeletion'), busy: keep.busy, onPress: () => keep.run() }}
        secondAction={{ label: t('letDelete'), disabled: keep.busy, onPress: onClose }}
      />
    </SafeBottomSheet>
  );
}
