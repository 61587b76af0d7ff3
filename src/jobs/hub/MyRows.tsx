import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { COLOR } from '@/design/theme/theme';
import { v3MyInvites } from '@/lib/api/jobs/invitations';
import { v3MyWorkCounts } from '@/lib/api/jobs/myWork';
import { v3WorkerCard } from '@/lib/api/jobs/workerCards';
import { compact } from '@/lib/values/numbers';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { C, GRAD, Gradient, R, S, T, VEIL, withTap } from '../kit/jobsKit';
import { useMine, useMyWorkerCard } from '../kit/useMine';
import { EscapeRow } from './EscapeRow';

type CellProps = { icon: Glyph; label: string; line: string; count?: number; onPress: () => void };

function Cell({ icon, label, line, count = 0, onPress }: CellProps) {
  return (
    <Card grow gap={2} pad="md" onPress={withTap(onPress)}>
      <Row justify="space-between">
        <IconTile
          name={icon}
          size={34}
          radius={R.md}
          color={count > 0 ? C.onPrimary : C.hire}
          background={count > 0 ? C.hire : C.hireSoft}
        />
        {count > 0 && <Pill label={compact(count)} color={C.onPrimary} background={COLOR.danger} />}
      </Row>
      <Text weight={800}>{label}</Text>
      <Text {...T.meta}>{line}</Text>
    </Card>
  );
}

/** What waits for somebody who hires. */
export function EmployerRow() {
  const t = useText();
  const { navigate } = useGatedNavigation();
  const { awaiting_me: pendingApps = 0, posts = 0, live_posts: live = 0 } = useMine(v3MyWorkCounts).item ?? {};
  return (
    <Row gap={S.sm} align="stretch">
      <Cell
        icon="people"
        label={t('jhsx_applications')}
        count={pendingApps}
        line={pendingApps > 0 ? t('jhsx_waiting', { pendingApps }) : t('jhsx_none_new')}
        onPress={() => navigate('EmployerApplications')}
      />
      <Cell
        icon="briefcase"
        label={t('jhsx_my_job_posts')}
        line={posts > 0 ? t('jhsx_live', { n: live }) : t('jhsx_none_yet')}
        onPress={() => navigate('MyApplications', { initialTab: 'posted' })}
      />
    </Row>
  );
}

/** A worker's own card, or the way to one, and who has invited them. */
export function WorkerRows() {
  const t = useText();
  const { navigate } = useGatedNavigation();
  const { item: card, status } = useMyWorkerCard();
  // As employers see it: who has work today isn't free, whatever the card says.
  const shown = useMine(() => v3WorkerCard()).item;
  const isFree = shown?.ok ? shown.worker.available_now : card?.available_now;
  const invitations = useMine(() => v3MyInvites('pending', { limit: 1 }));
  const newest = invitations.item?.[0];
  const counts = useMine(v3MyWorkCounts);
  const { invites = 0 } = counts.item ?? {};
  const completeness =
    card?.profile_completeness == null ? '' : ` · ${card.profile_completeness}% ${t('jhsx_complete')}`;
  // Nearly everybody has one row: it keeps its place.
  if ([status, invitations.status, counts.status].includes('loading')) return <EscapeRow title=" " body=" " />;
  return (
    <>
      {card && (
        <EscapeRow
          icon="id-card"
          title={t('jhsx_your_worker_card')}
          body={t(isFree ? 'jhsx_showing_as_available_now' : 'jhsx_not_showing_as_available') + completeness}
          onPress={() => navigate('MyWorkerProfile')}
        />
      )}
      {status === 'missing' && (
        <Tap onPress={withTap(() => navigate('WorkerProfileCreate'))}>
          <Gradient colors={GRAD.hire} style={{ borderRadius: R.lg }}>
            <Row gap={S.md} pad={S.md}>
              <IconTile name="person-add" radius={R.md} color={C.onPrimary} background={VEIL.onDark} />
              <Stack grow>
                <Text {...T.cardTitle} color={C.onPrimary}>
                  {t('jhsx_create_your_worker_card')}
                </Text>
                <Text size="meta" color={VEIL.softWhite}>
                  {t('jhsx_make_it_once_then_apply')}
                </Text>
              </Stack>
              <Icon name="arrow-forward" color={C.onPrimary} />
            </Row>
          </Gradient>
        </Tap>
      )}
      {newest && invites > 0 && (
        <EscapeRow
          icon="mail-unread"
          color={C.purple}
          title={
            invites === 1
              ? t('jhsx_an_employer_invited_you_to')
              : t('jhsx_employers_invited_you_to_apply', { length: invites })
          }
          body={newest.title}
          onPress={() => navigate('JobInvites')}
        />
      )}
    </>
  );
}
