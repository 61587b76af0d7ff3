import { ScrollView } from 'react-native';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/common';
import { useWordWidth } from '@/design/theme/textScale';
import { MODULE, SIGNAL } from '@/design/theme/theme';
import {
  type BridgeGroup,
  type BridgeSource,
  type BridgeWorker,
  v3CreateBridge,
  v3SuggestBridges,
} from '@/lib/api/jobs/bridges';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { AccessGate } from '@/shared/gates/AccessGate';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useAccessTier } from '@/state/useAccessTier';
import { Avatar } from '../kit/Avatar';

// Other areas download this file: it imports neither the jobs kit, nor its texts, nor the taxonomy.

type Props = {
  sourceModule: BridgeSource;
  /** The item's category. */
  sourceKind?: string | null;
  sourceId: string;
  cityId?: string | null;
  neighborhoodId?: string | null;
};

/** Workers for the roles that go with an item, below its page. Most items have none, so nothing shows until some have come. */
export function BridgeStrip(source: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const { loading, isAtLeast } = useAccessTier();
  const groups = useItem([source], () => v3SuggestBridges(source)).item ?? [];
  const pick = useAction(
    async ({ worker_user_id: workerId, full_name }: BridgeWorker, { target_role: role }: BridgeGroup) => {
      await v3CreateBridge({ ...source, targetKind: role, targetUserId: workerId });
      const workerName = full_name || t('jcd_fit_worker');
      navigate('HireChat', {
        workerId,
        workerProfileId: null,
        workerName,
        categoryGroup: 'Others',
        role,
        cityId: source.cityId ?? undefined,
      });
    },
    { failed: t('wb_failed') },
  );
  if (groups.length === 0) return null;

  const mayPick = !loading && isAtLeast('l2');
  return (
    <Stack gap="md" pad={16}>
      {/* Names the workers first, or the notice would seem to lock the item above. */}
      <Text heading size="h3" weight={900}>
        {t('wb_title')}
      </Text>
      <AccessGate min="l2" feature={t('wb_feature')} inline />
      {groups.map((group) => (
        <Stack key={group.rule_id} gap="sm">
          <Row gap="sm">
            <Icon name="people" size={17} color={MODULE.jobs.dark} />
            <Text heading grow size="title" weight={800}>
              {(lang === 'hi' && group.copy_hi) || group.copy_en || group.target_role}
            </Text>
          </Row>
          <ScrollView horizontal tabIndex={0} showsHorizontalScrollIndicator={false} contentContainerStyle={{ gap: 8 }}>
            {group.workers.map((worker) => (
              <WorkerChip
                key={worker.worker_id}
                worker={worker}
                onPress={mayPick ? () => pick.run(worker, group) : undefined}
              />
            ))}
          </ScrollView>
        </Stack>
      ))}
    </Stack>
  );
}

function WorkerChip({ worker, onPress }: { worker: BridgeWorker; onPress?: () => void }) {
  const t = useText();
  const width = useWordWidth('meta', 3);
  const stars = worker.rating_overall > 0 ? worker.rating_overall.toFixed(1) : null;
  const spokenStars = stars ? a11yLabel('a11y_rating', { n: stars }) : undefined;
  return (
    <Card align="center" gap="xs" pad="md" style={{ width }} onPress={onPress}>
      <Avatar uri={worker.avatar_url} name={worker.full_name} />
      <Text size="meta" weight={800} numberOfLines={1}>
        {worker.full_name || t('jcd_fit_worker')}
      </Text>
      <Row gap="xs">
        <Icon name="star" size={12} color={SIGNAL.amber} />
        <Text size="label" weight={700} tone="body" {...(stars && { role: 'img', 'aria-label': spokenStars })}>
          {stars ?? t('wb_new')}
        </Text>
        {worker.verification_level >= 2 && <Icon name="shield-checkmark" size={12} tone="success" />}
        {worker.neighborhood_match && <Icon name="location" size={12} color={MODULE.jobs.dark} />}
      </Row>
    </Card>
  );
}
