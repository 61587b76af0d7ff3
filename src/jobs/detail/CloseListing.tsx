import { Card } from '@/design/basics/Card';
import { Text } from '@/design/basics/Text';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/jobs';
import { v2UpdateJobCardStatus, v3RepostCard } from '@/lib/api/jobs/posting';
import { useAction } from '@/lib/loading/useAction';
import { GhostButton, PrimaryButton, T } from '../kit/jobsKit';
import { hiredOf } from './cardFacts';
import type { JobPage } from './useJobPage';

/** The employer takes a live job down: when everybody it needs is hired, or whenever they like. */
export function CloseListing({ page: { card, reload } }: { page: JobPage }) {
  const t = useText();
  const close = useAction(
    async () => {
      await v2UpdateJobCardStatus(card.id, 'filled');
      await reload();
    },
    { failed: t('jcd_failed') },
  );
  const lookOn = useAction(() => v3RepostCard(card.id).then(reload), { failed: t('jcd_repost_failed') });
  const button = { label: t('acx_close_listing'), loading: close.busy };
  if (card.status === 'filled')
    return (
      <Card gap="sm">
        <Text heading {...T.cardTitle}>
          {t('acx_all_positions_filled')}
        </Text>
        <Text {...T.body} leading={1.5}>
          {t('acsx_you_ve_hired_of_keep', hiredOf(card))}
        </Text>
        <PrimaryButton variant="hire" icon="checkmark-done" {...button} onPress={close.run} />
        <GhostButton icon="refresh" label={t('acx_keep_it_live')} loading={lookOn.busy} onPress={lookOn.run} />
      </Card>
    );
  const question = { title: t('jcd_close_q'), message: t('jcd_close_body'), yes: button.label, isDestructive: true };
  return (
    <GhostButton {...button} icon="close-circle-outline" onPress={async () => (await ask(question)) && close.run()} />
  );
}
