import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { FEED_GUTTER, FeedKicker } from '@/design/browse/FeedKicker';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { CachedImage } from '@/design/media/CachedImage';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/events';
import { EVENT_CARD } from '@/design/theme/eventCards';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { castEventReview, skipFeedReviewCard } from '@/lib/api/events/eventReviews';
import { orThrow } from '@/lib/api/result';
import { categoryLabel } from '@/lib/events/labels';
import { formatScheduleLine, getWhenBadge } from '@/lib/events/scheduleTexts';
import { useAction } from '@/lib/loading/useAction';
import { RewardProgramGate, useRewardGate } from '@/shared/gates/RewardProgramGate';
import { useVerifyBeforeVote } from '@/shared/gates/useLevels';
import { VoteThanksModal } from '@/shared/items/VoteThanksModal';

type Vote = 'approve' | 'reject';
type Props = {
  event: CityEvent;
  /** Called once the thanks have closed. */
  onVoted?: (eventId: string, vote: Vote) => void;
  onSkipped?: (eventId: string) => void;
  onPress?: (event: CityEvent) => void;
};

const BADGE_COLOR = { live: COLOR.dangerDark, urgent: MODULE.events.dark, soon: COLOR.warn, neutral: COLOR.muted };

/** Asks on the home feed whether a new event is real. */
export function OrvEventReviewCard({ event, onVoted, onSkipped, onPress }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const gate = useRewardGate('vote_event_feed');
  const verifyFirst = useVerifyBeforeVote();
  const [done, setDone] = useState(false);
  const [thanks, setThanks] = useState<{ vote: Vote; cp: number | null; earned: number | null }>();

  const confirmRejection = () =>
    ask({ title: t('er_reject_q'), message: t('er_reject_q_sub'), yes: t('er_reject'), isDestructive: true });
  const voting = useAction(
    async (vote: Vote) => {
      if (verifyFirst() || !(await gate.ensure()) || (vote === 'reject' && !(await confirmRejection()))) return;
      const reason = vote === 'reject' ? 'Rejected from feed' : null;
      const { cp_if_right: cp, cp_earned: earned } = orThrow(
        await castEventReview({ eventId: event.id, vote, reason }),
      );
      setDone(true);
      setThanks({ vote, cp, earned });
    },
    { failed: t('er_vote_failed') },
  );
  const skipping = useAction(
    async () => {
      await skipFeedReviewCard(event.id);
      setDone(true);
      onSkipped?.(event.id);
    },
    { inline: true },
  );
  const busy = voting.busy || skipping.busy;

  function closeThanks() {
    setThanks(undefined);
    if (thanks) onVoted?.(event.id, thanks.vote);
  }

  if (done) return <VoteThanksModal visible={Boolean(thanks)} {...thanks} onClose={closeThanks} />;
  return (
    <>
      <RewardProgramGate gate={gate} />
      <FeedKicker moduleKey="events" icon="shield-checkmark" label={t('er_review_events')} sub={t('er_help_verify')} />
      <Card pad={0} style={styles.card}>
        <Tap onPress={() => onPress?.(event)}>
          <Cover event={event} />
          <Stack pad="md" gap={6} align="flex-start">
            <Fact icon="time-outline" text={formatScheduleLine(event, { omitDay: true, lang })} />
            {event.venueName ? <Fact icon="location-outline" text={event.venueName} /> : null}
            <Pill label={categoryLabel(event.categoryId, lang)} />
            {event.description ? (
              <Text size="meta" tone="muted" lines={2}>
                {event.description}
              </Text>
            ) : null}
          </Stack>
        </Tap>
        <Row gap="sm" pad="md" style={{ paddingTop: 0 }}>
          <Button
            grow
            icon="checkmark"
            color={COLOR.successDark}
            label={t('er_approve')}
            busy={busy}
            onPress={() => voting.run('approve')}
          />
          <Button
            grow
            look="tinted"
            icon="close"
            color={COLOR.dangerDark}
            label={t('er_reject')}
            disabled={busy}
            onPress={() => voting.run('reject')}
          />
          <Tap
            center
            radius={RADIUS.chip}
            background={COLOR.fill}
            label={a11yLabel('a11y_skip')}
            disabled={busy}
            onPress={() => skipping.run()}
          >
            <Icon name="eye-off-outline" tone="muted" />
          </Tap>
        </Row>
      </Card>
    </>
  );
}

function Cover({ event }: { event: CityEvent }) {
  const { lang } = useLanguage();
  const badge = getWhenBadge(event, { lang });
  const title = (
    <Text size="title" weight={800} lines={2} tone={event.thumbnailUrl ? 'surface' : 'ink'} style={styles.title}>
      {event.title}
    </Text>
  );
  if (!event.thumbnailUrl) return title;
  return (
    <Stack justify="flex-end" style={{ height: 160 }}>
      <CachedImage source={{ uri: event.thumbnailUrl }} style={StyleSheet.absoluteFill} />
      <LinearGradient colors={['transparent', EVENT_CARD.pictureShade]}>{title}</LinearGradient>
      {badge && (
        <Pill label={badge.label} color={COLOR.surface} background={BADGE_COLOR[badge.tone]} style={styles.badge} />
      )}
    </Stack>
  );
}

const Fact = ({ icon, text }: { icon: Glyph; text: string }) => (
  <Row gap={6} style={{ maxWidth: '100%' }}>
    <Icon name={icon} size={15} tone="muted" />
    <Text shrink size="meta" weight={600} numberOfLines={1}>
      {text}
    </Text>
  </Row>
);

const styles = StyleSheet.create({
  card: { marginHorizontal: FEED_GUTTER, marginBottom: 12, overflow: 'hidden' },
  title: { padding: 12 },
  badge: { position: 'absolute', top: 10, left: 10 },
});
