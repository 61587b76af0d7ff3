import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { COLOR } from '@/design/theme/theme';
import type { DeletionRequest } from '@/lib/api/profile/accountDeletion';
import { formatDate } from '@/lib/values/dates';
import { useProfileText } from '../own/profileTexts';
import { useKeepAccount } from './useKeepAccount';

type Props = { deletion: DeletionRequest; onKept(): unknown };

/** When the account will be deleted, and the way to keep it. */
export function PendingDeletion({ deletion, onKept }: Props) {
  const { lang } = useLanguage();
  const t = useProfileText();
  const keep = useKeepAccount(onKept);

  async function askFirst() {
    if (await ask({ title: t('cancelDeletion'), message: t('confirmSure'), yes: t('yes'), no: t('no') })) keep.run();
  }
  return (
    <Card pad="md" background={COLOR.dangerTint} border={COLOR.danger}>
      <Row gap="sm">
        <Icon name="warning" tone="danger" />
        <Stack grow>
          <Text weight={800} tone="dangerDark">
            {t('deletionPending')}
          </Text>
          <Text size="meta" tone="dangerDark">
            {deletion.due_at ? formatDate(deletion.due_at, lang) : t('deletionWaits')}
          </Text>
        </Stack>
      </Row>
      <Button color={COLOR.danger} label={t('cancelDeletion')} busy={keep.busy} onPress={askFirst} />
    </Card>
  );
}
