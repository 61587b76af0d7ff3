/*
 * Lets someone judge a place as approved, unsure or rejected, then thanks them and closes itself.
 * A press runs cast, which passes the reward gate, sends the vote and stores the reply in
 * recorded. That state switches the sheet from the voting view to the thanks and starts the
 * closing timer. The parent hears about the vote through onVoted, and about closing separately
 * through onClose.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { StatePanel } from '@/design/basics/StatePanel';
import { Text } from '@/design/basics/Text';
import { ItemMedia } from '@/design/media/ItemMedia';
import type { MediaItem } from '@/design/media/MediaLightbox';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/home';
import { REVIEW_BLUE } from '@/design/theme/home';
import type { Glyph } from '@/design/theme/icons';
import { useWordWidth } from '@/design/theme/textScale';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { castDiscoverVote } from '@/lib/api/discover/placeReviews';
import { orThrow } from '@/lib/api/result';
import { isRewardAckError } from '@/lib/api/rewardProgram';
import { useAction } from '@/lib/loading/useAction';
import type { VotePoints } from '@/lib/replies/reply';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { RewardProgramGate, useRewardGate } from '@/shared/gates/RewardProgramGate';
import type { Vote } from '@/shared/items/voteOutcome';

const THANKS_MS = 2500;
/**
 * The vote value does three jobs: it is sent with the request, it is the React key, and it
 * completes text keys such as dvd_approve. Renaming one therefore touches the translations as
 * well.
 */
const VOTES = [
  { vote: 'approve', icon: 'checkmark', color: COLOR.successDark },
  { vote: 'unsure', icon: 'help', color: MODULE.offers.dark },
  { vote: 'reject', icon: 'close', color: COLOR.danger },
] as const;

type Props = { place: DiscoverPlace; onVoted(): void; onClose(): void };

/** A vote on a new place, which shows only what it may be judged by. Draw it only while it is open. */
export function DiscoverReviewVoteDialog({ place, onVoted, onClose }: Props) {
  const t = useText();
  const wordWidth = useWordWidth('body', 1.4);
  const gate = useRewardGate('vote_discover_dialog');
  // Not cleared after a failed vote, which does no harm because it is read only together with
  // cast.busy.
  const [pressed, setPressed] = useState<Vote>();
  const [recorded, setRecorded] = useState<Partial<VotePoints> & { vote: Vote }>();

  const cast = useAction(
    async (vote: Vote) => {
      // Set before the first await, so the pressed button shows as busy even while the gate is
      // still open.
      setPressed(vote);
      // If the gate isn't passed, the action ends quietly: nothing is sent and no failure is
      // raised.
      if (!(await gate.ensure())) return;
      const reply = await castDiscoverVote({ placeId: place.id, vote });
      // The reply itself can still call for the gate. It is then opened again, but the vote isn't
      // sent a second time; the person has to press once more.
      if (isRewardAckError(reply)) return void gate.ensure();
      // For a failed reply orThrow throws, so neither recorded nor onVoted is reached and
      // useAction handles the error. The chosen vote is written after the spread, so it wins over
      // a field of that name in the reply.
      setRecorded({ ...orThrow(reply), vote });
      onVoted();
    },
    { title: t('x_review_vote_bar_couldn_t_vote'), failed: t('errx_try_again') },
  );

  // Gives the timer the latest onClose without making it a dependency. Otherwise a parent that
  // passes a new function on each draw would restart the countdown every time.
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!recorded) return;
    const timer = setTimeout(() => close(), THANKS_MS);
    // Stops the timer if the dialog is unmounted early, for example through the done button, so
    // onClose isn't called again afterwards.
    return () => clearTimeout(timer);
  }, [recorded]);

  const reward = (cp: string) => (
    <Text weight={900} tone="successDark">
      {cp}
    </Text>
  );
  if (recorded) {
    // Points that depend on the outcome come first: with cp_if_right at 5, an approval shows its
    // outcome text and "+5 CP". An unsure vote has no outcome to be right about, so it falls to
    // the points already earned. A missing cp_earned becomes NaN, which isn't above 0, so no
    // reward is drawn.
    const { vote, cp_earned: earned, cp_if_right: ifRight } = recorded;
    return (
      <Sheet
        visible
        title={t('dvd_vote_received')}
        onClose={onClose}
        footer={<Button label={t('dvd_done')} onPress={onClose} />}
      >
        <StatePanel
          icon="checkmark-done"
          color={COLOR.success}
          title={t('dvd_vote_recorded', { vote: t(`dvd_vote_${vote}_word`) })}
        >
          {ifRight && vote !== 'unsure' ? (
            <Text align="center" leading={1.45} tone="body">
              {t(`dvd_outcome_${vote}`)} {reward(`+${ifRight} CP`)}.
            </Text>
          ) : (
            Number(earned) > 0 && reward(t('x_vote_thanks_earned', { cp: Number(earned) }))
          )}
        </StatePanel>
      </Sheet>
    );
  }

  // During a vote all three buttons are disabled, so a second one can't be cast, but only the
  // pressed one shows as busy. Skipping stays possible and just calls onClose.
  return (
    <Sheet
      visible
      title={place.placeName}
      onClose={onClose}
      footer={
        <>
          <Row wrap gap="sm" align="stretch">
            {VOTES.map(({ vote, icon, color }) => (
              <Button
                key={vote}
                grow
                gap={2}
                padX="xs"
                {...{ icon, color }}
                label={t(`dvd_${vote}`)}
                style={{ flexBasis: wordWidth }}
                disabled={cast.busy}
                busy={cast.busy && vote === pressed}
                onPress={() => cast.run(vote)}
              />
            ))}
          </Row>
          <Button look="text" color={COLOR.muted} label={t('dvd_skip')} onPress={onClose} />
        </>
      }
    >
      <Stack gap="md">
        <Pill color={REVIEW_BLUE.accent} background={REVIEW_BLUE.tint} label={t('dvd_under_review')} />
        <PlaceMedia place={place} />
        <Pill icon="pricetag" label={place.categoryId.replaceAll('_', ' ').toUpperCase()} />
        {place.shortDescription ? <Text leading={1.45}>{place.shortDescription}</Text> : null}
        <Note icon="eye-off-outline">{t('dvd_blind')}</Note>
        <Note icon="lock-closed-outline">{t('dvd_privacy')}</Note>
        <Note icon="ribbon-outline">
          {t('dvd_earn_prefix')} {reward('CP')} {t('dvd_earn_suffix')}
        </Note>
      </Stack>
      <RewardProgramGate gate={gate} />
    </Sheet>
  );
}

/**
 * Videos come before photos, and empty addresses are dropped: videos ['', 'a'] with photos ['b']
 * give video a, then photo b. The hidden overflow clips the media to the rounded corners.
 */
function PlaceMedia({ place: { videoUrls, photos } }: { place: DiscoverPlace }) {
  const all = (type: MediaItem['type'], uris: string[]) => uris.filter(Boolean).map((uri) => ({ type, uri }));
  const media = [...all('video', videoUrls), ...all('photo', photos)];
  return (
    <Stack radius={RADIUS.md} style={{ overflow: 'hidden' }}>
      <ItemMedia media={media} inset={36} ratio={0.6} />
    </Stack>
  );
}

/**
 * Takes nodes and not just a string, so the note on earning can hold a coloured word in the middle
 * of its sentence.
 */
const Note = ({ icon, children }: { icon: Glyph; children: ReactNode }) => (
  <Row gap="sm" pad="md" align="flex-start" radius={RADIUS.sm} background={COLOR.fill}>
    <Icon name={icon} size={17} />
    <Text grow size="meta" leading={1.45} tone="body">
      {children}
    </Text>
  </Row>
);
