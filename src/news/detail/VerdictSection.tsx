/*
 * Shows how the votes on a post are divided and lets a resident cast one. The bar turns the raw
 * counts into percentages, and below it stands either the reader's vote, a reason why they can't
 * vote, or the three buttons. A button only opens a dialog; confirming there runs the page's vote
 * action. While that runs, the buttons are disabled and a spinner shows, and the stored vote then
 * comes back through `page` and replaces the buttons.
 */
import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { SafeModal } from '@/design/overlays/SafeModal';
import { useText } from '@/design/texts/news';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import type { VoteType } from '@/lib/api/news/newsJudging';
import type { NewsCounts } from '@/lib/api/news/newsRecords';
import { Banner } from '../Banner';
import { voteShares } from './newsDetailRules';
import type { NewsPage } from './useNewsPage';

/**
 * Each vote type has its text key, colours, icon for buttons and plain character for the line
 * under the bar. The type names are the keys, so a new type needs an entry here and in both orders
 * below.
 */
const VERDICTS = {
  helpful: {
    key: 'nd_vote_helpful',
    icon: 'checkmark-circle',
    mark: '✓',
    color: COLOR.successDark,
    tint: COLOR.successTint,
  },
  outdated: { key: 'nd_vote_outdated', icon: 'time', mark: '⏱', color: COLOR.warn, tint: COLOR.warnTint },
  misleading: {
    key: 'nd_vote_misleading',
    icon: 'close-circle',
    mark: '✕',
    color: COLOR.dangerDark,
    tint: COLOR.dangerTint,
  },
} as const;
const BUTTONS: VoteType[] = ['helpful', 'outdated', 'misleading'];
/**
 * The bar has its own order: "outdated" comes last, where it can be dropped without leaving a gap
 * between the other two.
 */
const SEGMENTS: VoteType[] = ['helpful', 'misleading', 'outdated'];

/**
 * A stored vote is typed as a plain string, so a type unknown here gets the general text instead
 * of failing on a missing entry.
 */
const voteLabel = (type: string) => (type in VERDICTS ? VERDICTS[type as VoteType].key : 'nd_voted');

/** What the city thinks of a post, and the reader's own, final vote. */
export function VerdictSection({ page }: { page: NewsPage }) {
  const t = useText();
  // The order of the cases below matters. A vote already cast wins over everything, an author is
  // told they can't vote on their own post even when they live in the city, and a resident gets
  // the buttons unless the post is removed, when nothing stands there.
  const { counts, myVote, vote } = page;
  return (
    <Stack gap="md" pad={16} background={COLOR.surface}>
      <Stack gap={2}>
        <Text heading size="title" weight={900}>
          {t('nd_verdict_title')}
        </Text>
        <Text size="meta" leading={1.4} tone="body">
          {t('nd_verdict_hint')}
        </Text>
      </Stack>
      <VoteBar counts={counts} />
      {myVote ? (
        <Banner announced tone="info" icon="checkmark-done" text={t('nd_you_voted', { vote: t(voteLabel(myVote)) })} />
      ) : page.isAuthor ? (
        <Banner tone="quiet" icon="person" text={t('nd_vote_own')} />
      ) : page.isHomeCityUser ? (
        !page.isRemoved && <VoteButtons counts={counts} disabled={vote.busy} onVote={vote.run} />
      ) : (
        <Banner tone="quiet" text={t('nd_vote_locked')} />
      )}
      {vote.busy && <ActivityIndicator accessibilityLabel={t('loading')} color={MODULE.news.accent} />}
    </Stack>
  );
}

function VoteBar({ counts }: { counts: NewsCounts }) {
  const t = useText();
  // Null before the first vote, and then there is no bar at all.
  const shares = voteShares(counts);
  if (!shares) return null;
  // "Outdated" is hidden at 0%, while the other two stay even at zero. The shares add up to 100,
  // so the rest still fill the bar: counts of 5 helpful, 2 misleading and 0 outdated give segments
  // of 71% and 29%.
  const shown = SEGMENTS.filter((type) => type !== 'outdated' || shares.outdated > 0);
  // Screen readers get the whole bar as one image with a single label, such as each verdict's name
  // and its percentage, instead of separate marks.
  return (
    <Stack
      accessible
      role="img"
      aria-label={shown.map((type) => `${t(VERDICTS[type].key)} ${shares[type]}%`).join(', ')}
      gap="xs"
    >
      <Row align="stretch" radius={4} style={{ height: 8, overflow: 'hidden' }}>
        {shown.map((type) => (
          <Stack key={type} background={VERDICTS[type].color} style={{ width: `${shares[type]}%` }} />
        ))}
      </Row>
      <Row gap="lg">
        {shown.map((type) => (
          <Text key={type} size="meta" weight={800} color={VERDICTS[type].color}>
            {`${VERDICTS[type].mark} ${shares[type]}%`}
          </Text>
        ))}
      </Row>
    </Stack>
  );
}

function VoteButtons({
  counts,
  disabled,
  onVote,
}: {
  counts: NewsCounts;
  disabled: boolean;
  onVote(type: VoteType): unknown;
}) {
  const t = useText();
  // The choice outlasts the dialog, which would otherwise be empty while it fades.
  const [choice, setChoice] = useState<VoteType>('helpful');
  // Kept apart from `choice`, so that closing the dialog leaves the chosen verdict in place.
  const [isAsking, setIsAsking] = useState(false);
  const chosen = VERDICTS[choice];
  const close = () => setIsAsking(false);
  return (
    <Row gap="sm" align="stretch">
      {BUTTONS.map((type) => {
        const { key, icon, color, tint } = VERDICTS[type];
        // The number is rounded to a whole one and left out at zero: a count of 12.6 shows as 13.
        const label = counts[type] > 0 ? `${t(key)} ${Math.round(counts[type])}` : t(key);
        // Sends nothing yet, as a vote is final. It only notes the choice and asks for
        // confirmation.
        const press = () => {
          setChoice(type);
          setIsAsking(true);
        };
        // The border adds two hex digits for opacity to the verdict's colour, which works only
        // while the theme gives these colours as six-digit hex.
        return (
          <Tap
            key={type}
            grow
            center
            gap={2}
            padY="md"
            radius={RADIUS.sm}
            background={tint}
            border={`${color}44`}
            label={label}
            disabled={disabled}
            onPress={press}
          >
            <Icon name={icon} size={24} color={color} />
            <Text size="meta" weight={800} align="center" color={color}>
              {label}
            </Text>
          </Tap>
        );
      })}
      <SafeModal visible={isAsking} title={t('nd_confirm_vote_title')} showCloseButton={false} onClose={close}>
        <Stack gap="lg">
          <Pill
            label={t(chosen.key)}
            icon={chosen.icon}
            iconSize={20}
            padX="lg"
            padY="sm"
            text={{ size: 'title' }}
            color={chosen.color}
            background={chosen.tint}
          />
          <Text leading={1.4} tone="body">
            {t('nd_confirm_vote_body')}
          </Text>
          <Row gap="md">
            <Button grow look="outlined" color={COLOR.body} label={t('cancel')} onPress={close} />
            <Button
              grow
              color={MODULE.news.dark}
              label={t('confirm')}
              onPress={() => {
                // The dialog closes without waiting for the vote; progress and failure show on the
                // page behind it.
                close();
                onVote(choice);
              }}
            />
          </Row>
        </Stack>
      </SafeModal>
    </Row>
  );
}
