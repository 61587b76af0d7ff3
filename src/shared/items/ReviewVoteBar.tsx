import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import NO_AUTOFILL from '@/design/basics/inputPresets';
import friendlyError from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { at, atf, type TextKey } from '@/design/texts/common';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { useScaledStyles } from '@/design/theme/textScale';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { castDiscoverVote, type ReviewVote, type VoteReply } from '@/lib/api/discover';
import { isRewardAckError } from '@/lib/api/rewardProgram';
import { showAlert } from '@/platform/alert';
import { RewardProgramGate, useRewardGate } from '../gates/RewardProgramGate';
import { outcomeOf } from './voteOutcome';

/** Where people vote, and as what the reward programme knows it. */
const MODULES = {
  discover: {
    source: 'vote_discover',
    cast: (placeId: string, vote: ReviewVote, reason: string | null) => castDiscoverVote({ placeId, vote, reason }),
  },
};

type Props = {
  module: keyof typeof MODULES;
  id: string;
  onVoted?(vote: ReviewVote, result: VoteReply): void;
};

const LABEL: Record<ReviewVote, TextKey> = { approve: 'rm_approve', unsure: 'dr_unsure', reject: 'dr_reject' };
const LEAST_REASON = 3;
const LONGEST_REASON = 200;

/** Lets people say whether something that others have posted is right. */
export function ReviewVoteBar({ module, id, onVoted }: Props) {
  const { lang } = useLanguage();
  const text = useScaledStyles(texts);
  const gate = useRewardGate(MODULES[module].source);
  const [sending, setSending] = useState<ReviewVote>();
  const [recorded, setRecorded] = useState<ReviewVote>();
  const [isRejecting, setIsRejecting] = useState(false);
  const [reason, setReason] = useState('');

  if (recorded)
    return (
      <View style={[styles.bar, styles.done]}>
        <Ionicons name="checkmark-circle" size={20} color={COLOR.successDark} />
        <Text style={[text.done, styles.words]}>
          {at('x_review_vote_bar_vote_recorded_2', lang)}
          {at(LABEL[recorded], lang)}
          {at('x_review_vote_bar_thanks_for_helping_verify_this', lang)}
        </Text>
      </View>
    );

  async function vote(choice: ReviewVote, why: string | null = null) {
    if (sending) return;
    setSending(choice);
    try {
      if (!(await gate.ensure())) return;
      const result = await MODULES[module].cast(id, choice, why);
      const outcome = outcomeOf(result);
      if (outcome === 'refused') return refuse(result.error);
      setRecorded(choice);
      onVoted?.(choice, result);
      const cp = Number(result.cp_earned);
      if (outcome === 'recorded' && cp > 0 && Number.isFinite(cp))
        showAlert(
          at('x_review_vote_bar_vote_recorded', lang),
          atf('x2_review_vote_bar_thanks_you_earned_cp_for', lang, { cp }),
        );
    } catch (error) {
      refuse(error);
    } finally {
      setSending(undefined);
    }
  }

  function refuse(error: unknown) {
    if (isRewardAckError(error)) return void gate.ensure();
    showAlert(at('x_review_vote_bar_couldn_t_vote', lang), friendlyError(error, lang, at('errx_try_again', lang)));
  }

  function reject() {
    if (!isRejecting) return setIsRejecting(true);
    const why = reason.trim();
    if (why.length >= LEAST_REASON) return void vote('reject', why);
    showAlert(at('x_review_vote_bar_reason_needed', lang), at('x_review_vote_bar_please_add_a_short_reason', lang));
  }

  const button = { sending };
  return (
    <View style={styles.bar}>
      <View style={styles.head}>
        <Ionicons name="shield-checkmark" size={20} color={COLOR.brandDeep} />
        <Text accessibilityRole="header" style={[text.title, styles.words]}>
          {at('x_review_vote_bar_this_listing_is_under_review', lang)}
        </Text>
      </View>
      <Text style={text.note}>{at('x_review_vote_bar_blind_vote_current_results_are', lang)}</Text>
      <Text style={text.note}>{at('x_review_vote_bar_level_1_accounts_vote_at', lang)}</Text>
      {isRejecting && (
        <TextInput
          {...NO_AUTOFILL}
          multiline
          autoFocus
          maxLength={LONGEST_REASON}
          accessibilityLabel={at('x_review_vote_bar_why_reject_min_3_characters', lang)}
          placeholder={at('x_review_vote_bar_why_reject_min_3_characters', lang)}
          placeholderTextColor={COLOR.muted}
          value={reason}
          onChangeText={setReason}
          style={[text.reason, styles.reason]}
        />
      )}
      <View style={styles.votes}>
        <VoteButton
          {...button}
          vote="approve"
          icon="checkmark"
          label={at('rm_approve', lang)}
          color={COLOR.successDark}
          onPress={() => vote('approve')}
        />
        <VoteButton
          {...button}
          vote="unsure"
          icon="help"
          label={at('dr_unsure', lang)}
          color={MODULE.offers.dark}
          onPress={() => vote('unsure')}
        />
        <VoteButton
          {...button}
          vote="reject"
          icon={isRejecting ? 'send' : 'close'}
          label={at(isRejecting ? 'submit' : 'dr_reject', lang)}
          color={COLOR.dangerDark}
          onPress={reject}
        />
      </View>
      <RewardProgramGate gate={gate} />
    </View>
  );
}

type ButtonProps = {
  vote: ReviewVote;
  sending?: ReviewVote;
  icon: Glyph;
  label: string;
  color: string;
  onPress(): void;
};

function VoteButton({ vote, sending, icon, label, color, onPress }: ButtonProps) {
  const { tap, scale } = useAccessibility();
  const text = useScaledStyles(texts);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={sending === vote}
      disabled={sending !== undefined}
      onPress={onPress}
      style={[
        styles.vote,
        { minHeight: tap, flexBasis: scale(80), borderColor: color },
        sending !== undefined && styles.dimmed,
      ]}
    >
      {sending === vote ? (
        <ActivityIndicator size="small" color={color} />
      ) : (
        <>
          <Ionicons name={icon} size={scale(17)} color={color} />
          <Text style={[text.vote, { color }]}>{label}</Text>
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: { gap: SPACE.md, padding: SPACE.lg, borderRadius: RADIUS.card, backgroundColor: COLOR.brandTint },
  done: { flexDirection: 'row', alignItems: 'center', backgroundColor: COLOR.successTint },
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  words: { flex: 1 },
  reason: {
    minHeight: 64,
    padding: SPACE.md,
    textAlignVertical: 'top',
    backgroundColor: COLOR.surface,
    borderWidth: 1,
    borderColor: COLOR.lineStrong,
    borderRadius: RADIUS.sm,
  },
  votes: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
  vote: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.xs,
    paddingHorizontal: SPACE.sm,
    backgroundColor: COLOR.surface,
    borderWidth: 1,
    borderRadius: RADIUS.sm,
  },
  dimmed: { opacity: 0.6 },
});
const texts = StyleSheet.create({
  title: { fontSize: 14, lineHeight: 21, fontWeight: '900', color: COLOR.ink },
  note: { fontSize: 12, lineHeight: 18, color: COLOR.body },
  reason: { fontSize: 14, color: COLOR.ink },
  vote: { flexShrink: 1, fontSize: 13, lineHeight: 20, fontWeight: '800' },
  done: { fontSize: 13, lineHeight: 20, fontWeight: '700', color: COLOR.successDark },
});
