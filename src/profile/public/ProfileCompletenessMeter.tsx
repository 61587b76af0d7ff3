/*
 * Draws a card with a profile's tier, its score in percent and a bar, and below them a hint unless
 * the card is compact. The values come from the profile handed in, or else are read by user id.
 * The tier picks the colours, icon and label, while the score alone picks the hint.
 */
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { ProgressBar } from '@/design/basics/ProgressBar';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/profile';
import { METER_BORDER } from '@/design/theme/profile';
import { COLOR, MODULE } from '@/design/theme/theme';
import { getCompleteness } from '@/lib/api/profile';
import { useItem } from '@/lib/loading/useItem';

/**
 * The keys are the values that completeness_tier is matched against. With `as const` the labels
 * keep their literal types instead of widening to plain strings.
 */
const TIERS = {
  bronze: {
    color: COLOR.warn,
    background: COLOR.warnTint,
    border: COLOR.warnTint,
    icon: 'ribbon-outline',
    label: 'x2_profile_completene_bronze',
  },
  silver: {
    color: COLOR.body,
    background: COLOR.fill,
    border: COLOR.lineStrong,
    icon: 'ribbon',
    label: 'x2_profile_completene_silver',
  },
  gold: {
    color: MODULE.offers.accent,
    background: COLOR.warnTint,
    border: METER_BORDER.gold,
    icon: 'trophy-outline',
    label: 'x2_profile_completene_gold',
  },
  verified: {
    color: COLOR.success,
    background: COLOR.successTint,
    border: METER_BORDER.verified,
    icon: 'shield-checkmark',
    label: 'verified',
  },
} as const;

/**
 * Each bound belongs to the step above it: 59 still gets the second hint, 60 the third, and the
 * last one needs a full 100.
 */
function nudgeFor(score: number) {
  if (score < 30) return 'x2_profile_completene_complete_a_few_more_to';
  if (score < 60) return 'x2_profile_completene_just_a_few_more_to';
  if (score < 80) return 'x2_profile_completene_almost_gold_keep_going';
  return score < 100 ? 'x2_profile_completene_verified_is_one_step_away' : 'x2_profile_completene_maxed_out_you_re_a';
}

type Props = {
  profile?: { profile_completeness?: number | null; completeness_tier?: string | null } | null;
  /** Read when no profile is given. Only one's own can be read. */
  userId?: string;
  compact?: boolean;
  onTap?: () => void;
};

export function ProfileCompletenessMeter({ profile, userId, compact = false, onTap }: Props) {
  const t = useText();
  // The hook runs on each render, as React requires, but it gets a reader only when there is an id
  // and no profile.
  const read = useItem(userId, !profile && userId ? () => getCompleteness(userId) : null);
  const shown = profile ?? read.item;
  // While nothing has been read, and when the field is null, the card shows 0%.
  const score = shown?.profile_completeness ?? 0;
  // The tier arrives as a plain string, hence the cast. A missing or unknown one is drawn as
  // bronze.
  const { color, background, border, icon, label } =
    TIERS[shown?.completeness_tier as keyof typeof TIERS] ?? TIERS.bronze;
  const text = { size: compact ? 11 : 'body', weight: 800, color } as const;
  return (
    <Card {...{ background, border }} pad={compact ? 'sm' : 'md'} gap={compact ? 'xs' : 'sm'} onPress={onTap}>
      <Row gap="sm">
        <Icon name={icon} size={compact ? 14 : 18} color={color} />
        <Text grow {...text}>
          {t(label)}
        </Text>
        <Text {...text}>{`${score}%`}</Text>
      </Row>
      <ProgressBar percent={score} label={t(label)} color={color} track={COLOR.surface} />
      {!compact && <Text size="meta">{t(nudgeFor(score))}</Text>}
    </Card>
  );
}
