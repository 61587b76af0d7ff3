import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { type TextKey, useText } from '@/design/texts/jobs';
import { v3RepostCard } from '@/lib/api/jobs/posting';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { C, PrimaryButton, R, S, SectionHeader, T } from '../kit/jobsKit';
import { appTone, StatusPill } from './StatusPill';
import type { JobPage } from './useJobPage';

export function InboxBanner({ cardId, count }: { cardId: string; count: number }) {
  const t = useText();
  const { navigate } = useGatedNavigation();
  if (count === 0) return null;
  return (
    <Tap
      row
      gap={S.md}
      pad={S.md}
      radius={R.lg}
      background={C.primaryDark}
      onPress={() => navigate('EmployerApplications', { cardId })}
    >
      <Stack center>
        <Icon name="mail" tone="onDark" />
        <Text weight={900} tone="onDark">
          {count}
        </Text>
      </Stack>
      <Stack grow>
        <Text {...T.cardTitle} color={C.onPrimary}>
          {t(byCount('jcd_new_apps', count))}
        </Text>
        <Text size="meta" tone="onDark">
          {t('jcd_new_apps_sub')}
        </Text>
      </Stack>
      <Icon name="chevron-forward" tone="onDark" />
    </Tap>
  );
}

const TITLES: Record<string, TextKey> = {
  active: 'jcd_ends_soon',
  removed: 'jcd_removed_title',
  filled: 'jcd_filled',
};

/** Why the job no longer shows, or won't soon, and the way back where there is one. */
export function ClosedCard({ page: { card, reload } }: { page: JobPage }) {
  const t = useText();
  const { lang } = useLanguage();
  const repost = useAction(
    async () => {
      await v3RepostCard(card.id);
      await reload();
      showAlert('', t('jcd_reposted'));
    },
    { failed: t('jcd_repost_failed') },
  );
  const isRemoved = card.status === 'removed';
  return (
    <Card gap="sm">
      <Text heading {...T.cardTitle}>
        {t(TITLES[card.status] ?? 'jcd_ended')}
      </Text>
      <Text {...T.body} leading={1.5}>
        {t(isRemoved ? 'jcd_removed_body' : 'jcd_repost_body')}
      </Text>
      {isRemoved && (
        <Text leading={1.5} tone="body" weight={700}>
          {lang === 'hi' ? card.removal_reason_hi : card.removal_reason}
        </Text>
      )}
      {!isRemoved && (
        <PrimaryButton
          variant="hire"
          icon="refresh"
          label={t('jcd_repost')}
          loading={repost.busy}
          onPress={repost.run}
        />
      )}
    </Card>
  );
}

export function Applicants({ page: { card, applicants } }: { page: JobPage }) {
  const t = useText();
  const { navigate } = useGatedNavigation();
  if (!applicants.item?.count) return null;
  return (
    <Card gap={0}>
      <SectionHeader
        title={t('jcd_applications', { n: applicants.item.count })}
        actionLabel={t('jcd_inbox')}
        onAction={() => navigate('EmployerApplications', { cardId: card.id })}
        style={{ marginBottom: 0 }}
      />
      {applicants.item.newest.map(({ application_id: id, applicant_name: name, cover_note, status }) => (
        <Tap key={id} row gap={S.sm} padY={S.sm} onPress={() => navigate('ApplicantCard', { applicationId: id })}>
          <IconTile name="person" size={36} color={C.primaryDark} />
          <Stack grow>
            <Text weight={800}>{name || t('jcd_applicant')}</Text>
            {cover_note ? (
              <Text size="meta" tone="muted" lines={2}>
                {cover_note}
              </Text>
            ) : null}
          </Stack>
          <StatusPill tone={appTone(status)} />
          <Icon name="chevron-forward" size={16} tone="muted" />
        </Tap>
      ))}
    </Card>
  );
}
