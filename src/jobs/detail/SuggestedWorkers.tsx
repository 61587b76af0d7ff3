import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { COLOR } from '@/design/theme/theme';
import { v3SuggestWorkers } from '@/lib/api/jobs/search';
import { roleLabel } from '@/lib/jobs/taxonomyLookups';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { Avatar } from '../kit/Avatar';
import { Fact } from '../kit/cardParts';
import { C, InlineLoader, S, T, WhyRow } from '../kit/jobsKit';
import { useMine } from '../kit/useMine';

const SUGGESTED_PREVIEW_COUNT = 5;

/** Workers whom the owner of a live job could invite. */
export function SuggestedWorkers({ cardId }: { cardId: string }) {
  const t = useText();
  const [isExpanded, setExpanded] = useState(false);
  const { item: workers, status } = useMine(() => v3SuggestWorkers(cardId, 10), cardId);
  if (status === 'failed') return null;
  const shown = (isExpanded ? workers : workers?.slice(0, SUGGESTED_PREVIEW_COUNT)) ?? [];
  const hidden = (workers?.length ?? 0) - shown.length;
  return (
    <Card>
      <Stack>
        <Text heading {...T.cardTitle}>
          {t('jcd_fit_title')}
        </Text>
        <Text {...T.meta}>{t(workers?.length === 0 ? 'jcd_fit_empty' : 'jcd_fit_sub')}</Text>
      </Stack>
      {!workers && <InlineLoader />}
      {shown.map((worker) => (
        <Suggestion key={worker.worker_profile_id} worker={worker} cardId={cardId} />
      ))}
      {hidden > 0 && (
        <Button
          look="text"
          iconRight="chevron-down"
          color={C.primary}
          label={t('jcd_fit_more', { n: hidden })}
          onPress={() => setExpanded(true)}
        />
      )}
    </Card>
  );
}

function Suggestion({
  worker,
  cardId,
}: {
  worker: Awaited<ReturnType<typeof v3SuggestWorkers>>[number];
  cardId: string;
}) {
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const name = worker.full_name?.trim() || t('jcd_fit_worker');
  const who = { workerProfileId: worker.worker_profile_id, workerUserId: worker.user_id };
  const facts = [
    roleLabel(worker.headline_role, lang),
    Number(worker.rating_overall) > 0 && `★ ${Number(worker.rating_overall).toFixed(1)}`,
    worker.distance_km != null && t('jcd_fit_km', { n: Number(worker.distance_km).toFixed(1) }),
  ];
  return (
    <Row gap={S.sm}>
      <Tap row grow gap={S.sm} onPress={() => navigate('WorkerDetail', who)}>
        <Avatar uri={worker.avatar_url} name={name} size={40} />
        <Stack grow gap={2}>
          <Text weight={800} lines={1}>
            {name}
          </Text>
          <Text {...T.meta} lines={1}>
            {facts.filter(Boolean).join(' · ')}
          </Text>
          <WhyRow codes={worker.why} lang={lang} max={2} />
        </Stack>
      </Tap>
      {worker.already_invited ? (
        <Fact icon="checkmark" color={COLOR.successDark} text={t('jcd_fit_invited')} />
      ) : (
        <Button
          look="tinted"
          padX={10}
          icon="paper-plane"
          iconSize={14}
          color={C.primaryDark}
          label={t('jcd_fit_invite')}
          a11y={t('jcd_fit_invite_a11y', { name })}
          onPress={() =>
            navigate('JobInviteCompose', {
              ...who,
              workerName: name,
              role: worker.headline_role ?? undefined,
              jobCardId: cardId,
            })
          }
        />
      )}
    </Row>
  );
}
