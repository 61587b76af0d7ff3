import { Icon } from '@/design/basics/Icon';
import { ProgressBar } from '@/design/basics/ProgressBar';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { type TextKey, useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { C } from '@/design/theme/jobs';
import { COLOR } from '@/design/theme/theme';
import type { WorkerCardV3 } from '@/lib/api/jobs/workerCards';
import { type Amount, compact } from '@/lib/values/numbers';
import { withTap } from '../../kit/jobsKit';
import { Muted, Stats } from '../../people/cardParts';
import { oneDecimal, percentText } from '../../people/figures';
import { RatingBar } from '../../people/RatingBar';
import { scoreBand } from './scoreBand';

type Props = { worker: WorkerCardV3['worker'] };

export function ScoreDial({ score, onWhy }: { score: Amount; onWhy?: () => void }) {
  const t = useText();
  const { colour, label } = scoreBand(score);
  const n = Math.min(100, Math.max(0, Number(score) || 0));
  const dial = (
    <Row gap="md">
      <Stack center radius={30} style={{ width: 60, height: 60, borderWidth: 5, borderColor: colour }}>
        <Text fixed size={20} weight={900}>
          {n}
        </Text>
      </Stack>
      <Stack grow gap={3}>
        <Row gap="xs">
          <Text shrink weight={900}>
            {t('wcpx_skill_score')}
          </Text>
          {onWhy && <Icon name="help-circle-outline" size={18} tone="muted" />}
        </Row>
        <Text size="meta" weight={700} tone="body">
          {t(label)}
        </Text>
        <ProgressBar percent={n} color={colour} label={t('wcpx_skill_score_out_of_100', { n })} />
      </Stack>
    </Row>
  );
  return onWhy ? (
    <Tap hint={t('wcpx_how_this_score_is_worked')} onPress={withTap(onWhy)}>
      {dial}
    </Tap>
  ) : (
    dial
  );
}

/** The weights are those of `keep_worker_profile` in the database. */
export function ScoreExplainer({ worker }: Props) {
  const t = useText();
  const factors: [Glyph, number, TextKey, string | number][] = [
    [
      'star',
      40,
      'wcpx_factor_rating',
      worker.total_ratings ? `${oneDecimal(worker.rating_overall)}/10` : t('wcpx_not_yet'),
    ],
    ['briefcase', 20, 'wcpx_factor_jobs', worker.total_jobs_completed ?? 0],
    ['repeat', 15, 'wcpx_factor_rehired', percentText(worker.repeat_hire_rate, '0%')],
    ['chatbubble-ellipses', 10, 'wcpx_factor_replies', percentText(worker.response_rate, '0%')],
    ['shield-checkmark', 10, 'wcpx_factor_identity', `${worker.verification_level ?? 0}/3`],
    ['create', 5, 'wcpx_factor_card', `${worker.profile_completeness ?? 0}%`],
  ];
  return (
    <Stack gap="sm">
      <Text heading weight={900}>
        {t('wcpx_how_this_score_is_worked')}
      </Text>
      {factors.map(([icon, weight, label, value]) => (
        <Row key={label} gap="sm">
          <Icon name={icon} size={16} color={C.primary} />
          <Text grow size="meta" tone="body">
            {t(label)}
          </Text>
          <Text size="meta" weight={900}>
            {value}
          </Text>
          <Text size="label" align="right" tone="muted" style={{ minWidth: 28 }}>
            {weight}
          </Text>
        </Row>
      ))}
      <Muted text={t('wcpx_most_of_the_score_comes')} />
    </Stack>
  );
}

export function TrustRow({ worker }: Props) {
  const t = useText();
  return (
    <Stats
      stats={[
        { icon: 'briefcase-outline', value: compact(worker.total_jobs_completed), label: t('wcpx_jobs_done') },
        {
          icon: 'repeat-outline',
          color: COLOR.successDark,
          value: percentText(worker.repeat_hire_rate),
          label: t('wcpx_rehired'),
        },
        {
          icon: 'chatbubble-ellipses-outline',
          color: C.info,
          value: percentText(worker.response_rate),
          label: t('wcpx_replies'),
        },
        {
          icon: 'star-outline',
          color: COLOR.warn,
          value: worker.total_ratings ? oneDecimal(worker.rating_overall) : '—',
          label: t('wcpx_rated', { v: compact(worker.total_ratings) }),
        },
      ]}
    />
  );
}

const ASPECTS = ['skill', 'punctuality', 'communication', 'professionalism', 'value'] as const;

export function RatingBars({ worker }: Props) {
  const t = useText();
  if (!worker.total_ratings) return null;
  return ASPECTS.map((aspect) => (
    <RatingBar key={aspect} label={t(`wcpx_bar_${aspect}`)} value={worker[`rating_${aspect}`]} />
  ));
}
