import { useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { MARK_RADIUS } from '@/design/basics/Pill';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/common';
import { COIN, COLOR, RADIUS } from '@/design/theme/theme';
import { getUserRatingSummary, type RatingSummary } from '@/lib/api/verification/ratings';
import { RatingSheet } from './RatingSheet';

type Props = {
  userId?: string | null;
  compact?: boolean;
  /** Where it stands. The badge is the same everywhere. */
  placement?: 'profile_self' | 'mp_seller' | 'public_profile';
};

const MUTED = { background: COLOR.fill, border: COLOR.lineStrong };
const HIT_SLOP = { top: 10, bottom: 10, left: 8, right: 8 };

/** How others have rated somebody in all modules together. A tap shows the details. */
export function UserRatingBadge({ userId, compact = false }: Props) {
  const t = useText();
  const { summary, loading } = useRatingSummary(userId);
  const [isOpen, setOpen] = useState(false);
  const pill = { gap: 4, padX: compact ? 7 : 10, padY: compact ? 2 : 4, radius: RADIUS.chip };
  const iconSize = compact ? 11 : 13;

  if (loading)
    return (
      <Row {...pill} {...MUTED} padY={0}>
        <ActivityIndicator accessibilityLabel={t('loading')} size="small" color={COLOR.muted} />
      </Row>
    );
  if (!summary?.overall_5)
    return (
      <Row {...pill} radius={MARK_RADIUS} background={COLOR.fill} accessible role="img" aria-label={t('urb_a11y_new')}>
        <Icon name="star-outline" size={iconSize} tone="muted" />
        <Text size="label" weight={700} tone="muted">
          {t('urb_new')}
        </Text>
      </Row>
    );

  const score = summary.overall_5.toFixed(1);
  const count = summary.total_count;
  return (
    <>
      <Tap
        row
        {...pill}
        background={COIN.tint}
        border={COIN.border}
        least={0}
        hitSlop={HIT_SLOP}
        label={t('urb_a11y', { v: score, n: count })}
        onPress={() => setOpen(true)}
      >
        <Icon name="star" size={iconSize} color={COIN.edge} />
        <Text size={compact ? 'label' : 'meta'} weight={900} color={COIN.ink}>
          {score} <Text size="micro" weight={600}>{`(${count})`}</Text>
        </Text>
      </Tap>
      <RatingSheet summary={summary} visible={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}

/** Unlike `useItem`, it keeps the last answer while the next person's is on its way, so that the pill doesn't jump. */
function useRatingSummary(userId: Props['userId']) {
  const [state, setState] = useState({ summary: null as RatingSummary | null, loading: true });
  useEffect(() => {
    if (!userId) return;
    let isCurrent = true;
    getUserRatingSummary(userId).then(
      (summary) => isCurrent && setState({ summary, loading: false }),
      () => isCurrent && setState(({ summary }) => ({ summary, loading: false })),
    );
    return () => {
      isCurrent = false;
    };
  }, [userId]);
  return userId ? state : { summary: null, loading: false };
}
