/*
 * Shows three vote buttons for an item under review, and a line of thanks in their place once a
 * vote counts as cast. A vote passes the reward gate first, then `castVote` from the parent, and
 * `outcomeOf` sorts the reply. Refused replies and thrown errors both end in `refuse`, which
 * either opens the gate again or reads the data anew and shows the failure. A rejection takes two
 * taps, because it needs a written reason.
 */
import { useState } from 'react';
import { Button, type ButtonProps } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import NO_AUTOFILL from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { showFailure } from '@/design/language/deedFailure';
import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/common';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import type { ReviewModule } from '@/lib/api/moderation/reviewQueue';
import { isRewardAckError } from '@/lib/api/rewardProgram';
import { useReadAgain } from '@/lib/loading/onScreen';
import { showAlert } from '@/platform/alert';
import { RewardProgramGate, useRewardGate } from '../gates/RewardProgramGate';
import { outcomeOf, type Vote, type VoteReply } from './voteOutcome';

type Props = {
  module: ReviewModule;
  /** Sends the vote. Only a rejection has a reason. */
  castVote(vote: Vote, reason: string | null): Promise<VoteReply>;
  /**
   * Also called for somebody who had voted before, but not for a refused vote. It runs after the
   * line of thanks has been set.
   */
  onVoted?(vote: Vote, result: VoteReply): void;
};

/**
 * The `Record` type makes a new kind of vote fail to compile until it has a label here.
 */
const LABEL: Record<Vote, TextKey> = { approve: 'rm_approve', unsure: 'dr_unsure', reject: 'dr_reject' };
/**
 * Counted after trimming: "  no " has 2 characters and is turned back, while "bad" has 3 and is
 * sent.
 */
const LEAST_REASON = 3;
const LONGEST_REASON = 200;

/** Lets people say whether what others have posted is right. Inside a `Screen` its field stays above the keyboard. */
export function ReviewVoteBar({ module, castVote, onVoted }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { scale } = useAccessibility();
  // One gate for the whole bar: `vote` and `refuse` ask it, and `RewardProgramGate` at the end of
  // the bar is given the same one, so the two must stay together.
  const gate = useRewardGate(`vote_${module}`);
  const readAgain = useReadAgain();
  // Holds which vote is on its way rather than a plain flag: that button alone shows as busy,
  // while all three are disabled.
  const [sending, setSending] = useState<Vote>();
  // Nothing sets this back, so the thanks stay for as long as the bar is mounted. A parent that
  // swaps in another item has to give the bar a new `key`.
  const [recorded, setRecorded] = useState<{ choice: Vote; cpNum?: number | null }>();
  const [isRejecting, setIsRejecting] = useState(false);
  const [reason, setReason] = useState('');

  // This return has to stay below the hooks, since React needs the same hooks to run in every
  // render.
  if (recorded)
    return (
      <Row gap="md" pad="lg" radius={RADIUS.card} background={COLOR.successTint}>
        <Icon name="checkmark-circle" tone="successDark" />
        <Text grow size={13} lineHeight={20} weight={700} tone="successDark">
          {t('x_review_vote_bar_vote_recorded_2')}
          {t(LABEL[recorded.choice])}
          {t('x_review_vote_bar_thanks_for_helping_verify_this')}
          {recorded.cpNum ? `\n${t('x_vote_thanks_modal_cp_if_it_matches_the', { cpNum: recorded.cpNum })}` : ''}
        </Text>
      </Row>
    );

  async function vote(choice: Vote, why: string | null = null) {
    if (sending) return;
    setSending(choice);
    try {
      // Without a yes from the gate nothing is sent, and `finally` still frees the buttons.
      if (!(await gate.ensure())) return;
      const result = await castVote(choice, why);
      const outcome = outcomeOf(result);
      if (outcome === 'refused') return refuse(result.error);
      // "voted before" gets here as well and is thanked like a new vote. Only the alert about
      // earned points is kept for a new one.
      setRecorded({ choice, cpNum: result.cp_if_right });
      onVoted?.(choice, result);
      // A missing value becomes NaN and null becomes 0. Neither is above 0, so no alert follows.
      const cp = Number(result.cp_earned);
      if (outcome === 'recorded' && cp > 0 && Number.isFinite(cp))
        showAlert(t('x_review_vote_bar_vote_recorded'), t('x2_review_vote_bar_thanks_you_earned_cp_for', { cp }));
    } catch (error) {
      refuse(error);
    } finally {
      // Runs after the early returns too. Without it the buttons would stay disabled after a
      // refusal.
      setSending(undefined);
    }
  }

  // Takes either the error text of a reply, which may be missing, or whatever was thrown.
  function refuse(error: unknown) {
    // Asks for the terms instead of showing a failure. The vote isn't sent again by itself, so the
    // person has to tap once more.
    if (isRewardAckError(error)) return void gate.ensure();
    // The others may have decided meanwhile.
    readAgain();
    showFailure(t('x_review_vote_bar_couldn_t_vote'), error, lang, t('errx_try_again'));
  }

  function reject() {
    // The first tap only opens the reason field and turns the button into a send button. The other
    // two votes stay open meanwhile.
    if (!isRejecting) return setIsRejecting(true);
    const why = reason.trim();
    if (why.length >= LEAST_REASON) return void vote('reject', why);
    showAlert(t('x_review_vote_bar_reason_needed'), t('x_review_vote_bar_please_add_a_short_reason'));
  }

  // What the three buttons share. The reject button spreads this first and then sets its own
  // `label`, which wins only in that order. The basis of 80 grows with the text scale, so large
  // text wraps the buttons onto more lines instead of squeezing them.
  const button = (choice: Vote, color: string): ButtonProps => ({
    label: t(LABEL[choice]),
    look: 'outlined',
    color,
    border: color,
    radius: RADIUS.sm,
    gap: 'xs',
    padX: 'sm',
    iconSize: scale(17),
    text: { size: 13, lineHeight: 20 },
    busy: sending === choice,
    disabled: sending !== undefined,
    style: { flexGrow: 1, flexBasis: scale(80), opacity: sending ? 0.6 : 1 },
  });
  return (
    <Stack gap="md" pad="lg" radius={RADIUS.card} background={COLOR.brandTint}>
      <Row gap="sm">
        <Icon name="shield-checkmark" tone="brandDeep" />
        <Text heading grow size={14} lineHeight={21} weight={900}>
          {t('x_review_vote_bar_this_listing_is_under_review')}
        </Text>
      </Row>
      <Text size={12} lineHeight={18} tone="body">
        {t('x_review_vote_bar_blind_vote_current_results_are')}
      </Text>
      <Text size={12} lineHeight={18} tone="body">
        {t('x_review_vote_bar_level_1_accounts_vote_at')}
      </Text>
      {isRejecting && (
        <Field
          {...NO_AUTOFILL}
          multiline
          autoFocus
          size={14}
          maxLength={LONGEST_REASON}
          placeholder={t('x_review_vote_bar_why_reject_min_3_characters')}
          value={reason}
          onChangeText={setReason}
        />
      )}
      <Row wrap align="stretch" gap="sm">
        <Button {...button('approve', COLOR.successDark)} icon="checkmark" onPress={() => vote('approve')} />
        <Button {...button('unsure', MODULE.offers.dark)} icon="help" onPress={() => vote('unsure')} />
        <Button
          {...button('reject', COLOR.dangerDark)}
          icon={isRejecting ? 'send' : 'close'}
          label={t(isRejecting ? 'submit' : 'dr_reject')}
          onPress={reject}
        />
      </Row>
      <RewardProgramGate gate={gate} />
    </Stack>
  );
}
