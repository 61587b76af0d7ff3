import { Card } from '@/design/basics/Card';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { COLOR } from '@/design/theme/theme';
import type { v3Hub } from '@/lib/api/jobs/hub';
import type { RecentJobSearch } from '@/lib/api/jobs/recentSearches';
import { payRange } from '@/lib/jobs/payRange';
import { roleLabel } from '@/lib/jobs/taxonomyLookups';
import { timeAgo } from '@/lib/values/ages';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { Chip, Rail, SectionHeader, T, withTap } from '../kit/jobsKit';

type Search = { q?: string; categoryGroup?: string | null; role?: string | null };

type RecentProps = { searches: RecentJobSearch[]; onPick: (search: Search) => void };

export function RecentSearches({ searches, onPick }: RecentProps) {
  const t = useText();
  const { lang } = useLanguage();
  if (searches.length === 0) return null;
  return (
    <Stack>
      <SectionHeader title={t('jhsx_search_again')} />
      <Rail>
        {searches.map(({ label, q, categoryGroup, role }) => (
          <Chip
            key={`${q} ${categoryGroup} ${role}`}
            icon="time-outline"
            label={roleLabel(label || role || q || categoryGroup, lang)}
            onPress={() => onPick({ q: q ?? undefined, categoryGroup, role })}
          />
        ))}
      </Rail>
    </Stack>
  );
}

export function UrgentJobs({ jobs }: { jobs: NonNullable<Awaited<ReturnType<typeof v3Hub>>>['urgent'] }) {
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  if (jobs.length === 0) return null;
  return (
    <Stack>
      <SectionHeader
        icon="flash"
        title={t('jhsx_needs_someone_now')}
        subtitle={t('jhsx_these_employers_are_hiring_immediately')}
      />
      <Rail>
        {jobs.map((job) => (
          <Card
            key={job.id}
            gap="xs"
            pad="md"
            style={{ width: 190 }}
            onPress={withTap(() => navigate('JobCardDetail', { cardId: job.id }))}
          >
            <Row justify="space-between">
              <Chip
                size="sm"
                tone="warning"
                icon="flash"
                label={t(job.urgency === 'immediate' ? 'jhsx_immediate' : 'jhsx_urgent')}
              />
              <Text {...T.meta}>{timeAgo(job.created_at, lang)}</Text>
            </Row>
            <Text weight={800} lines={2} style={{ flexGrow: 1 }}>
              {job.title}
            </Text>
            <Text weight={900} color={COLOR.successDark} lines={1}>
              {payRange(job.pay_min_paise, job.pay_max_paise, job.pay_unit, lang)}
            </Text>
          </Card>
        ))}
      </Rail>
    </Stack>
  );
}
