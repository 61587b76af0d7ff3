import { useRef, useState } from 'react';
import { deedError, isUnsure } from '@/design/language/deedFailure';
import { isOffline } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/moderation';
import type { ReviewVote } from '@/lib/api/discover/placeRecords';
import { castUnifiedReviewVote, type UnifiedReviewItem } from '@/lib/api/moderation/reviewQueue';
import { useReadAgain } from '@/lib/loading/onScreen';
import { showAlert } from '@/platform/alert';
import { useRewardGate } from '@/shared/gates/RewardProgramGate';
import { outcomeOf } from '@/shared/items/voteOutcome';

/** A burst of taps must not reach the next item. */
const BETWEEN_VOTES_MS = 900;

/** Sends the review tab's votes one at a time, the first of them after the reward terms. */
export function useReviewVote(onVoted: (key: string, vote: ReviewVote) => void) {
  const t = useText();
  const { lang } = useLanguage();
  const gate = useRewardGate('review_queue');
  const readAgain = useReadAgain();
  const [isVoting, setIsVoting] = useState(false);
  const [thanks, setThanks] = useState<{ vote: ReviewVote; cp?: number | null; earned?: number | null }>();
  const lock = useRef({ isHeld: false, lastVoteAt: 0 }).current;

  async function send(item: UnifiedReviewItem, vote: ReviewVote, reason?: string) {
    const startedAt = Date.now();
    if (lock.isHeld || startedAt - lock.lastVoteAt < BETWEEN_VOTES_MS) return;
    lock.isHeld = true;
    setIsVoting(true);
    try {
      if (!(await gate.ensure())) return;
      const result = await castUnifiedReviewVote({ module: item.module, id: item.id, vote, reason });
      // After a lost answer the retry finds the vote counted.
      if (outcomeOf(result) === 'refused')
        return showAlert(isUnsure(result) ? '' : t('rvq_vote_error'), deedError(result, lang, t('rvq_vote_failed')), [
          { text: t('rvq_retry'), onPress: () => send(item, vote, reason) },
          // The others may have decided meanwhile, and the item waits for nobody any more.
          { text: t('rvq_dismiss'), style: 'cancel', onPress: () => isOffline(result) || readAgain() },
        ]);
      lock.lastVoteAt = startedAt;
      setThanks({ vote, ...(result.ok && { cp: result.cp_if_right, earned: result.cp_earned }) });
      onVoted(item.key, vote);
    } finally {
      lock.isHeld = false;
      setIsVoting(false);
    }
  }

  return { send, isVoting, gate, thanks, closeThanks: () => setThanks(undefined) };
}
