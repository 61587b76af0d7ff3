import { useEffect, useState } from 'react';
import { CloseButton } from '@/design/basics/CloseButton';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { tl, useText } from '@/design/texts/homeWidgets';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import {
  fetchNextQuizQuestions,
  flushPendingProgressiveRewards,
  type ProgressiveQuestion,
  skipQuizQuestion,
} from '@/lib/api/home/progressiveProfiling';
import { showAlert } from '@/platform/alert';
import { useAuth } from '@/state/AuthProvider';
import { happenedWithin, noteNow } from './happenedWithin';
import { ProgressiveProfilePrompt, type RewardOutcome } from './ProgressiveProfilePrompt';

const LAST_FETCH = '@nuvato/quiz_last_fetch';
const FETCH_INTERVAL_MS = 30 * 60_000;

/** The feed's quiz card. It first claims the rewards that an earlier failure left unclaimed. */
export function OrvProgressivePollCard() {
  const userId = useAuth().user?.id;
  return userId ? <PollCard key={userId} /> : null;
}

function PollCard() {
  const t = useText();
  const [question, setQuestion] = useState<ProgressiveQuestion>();

  useEffect(() => {
    let here = true;
    void (async () => {
      const { recovered } = await flushPendingProgressiveRewards();
      if (here && recovered > 0) showAlert(tl('quiz_recovered_title'), tl('quiz_recovered_msg', { n: recovered }));
      if ((await happenedWithin(LAST_FETCH, FETCH_INTERVAL_MS)) || !here) return;
      const [next] = await fetchNextQuizQuestions(1);
      if (!here) return;
      setQuestion(next);
      await noteNow(LAST_FETCH);
    })();
    return () => {
      here = false;
    };
  }, []);

  if (!question) return null;

  const skip = () => {
    void skipQuizQuestion(question.id);
    setQuestion(undefined);
  };
  const thank = (_value: unknown, { granted, total, pending }: RewardOutcome) => {
    setQuestion(undefined);
    if (granted > 0) showAlert(t('quiz_thanks_title', { n: granted }), t('quiz_thanks_msg', { total }));
    else if (pending) showAlert(t('quiz_reward_pending_title'), t('quiz_reward_pending_msg'));
  };

  return (
    <Stack
      padX="sm"
      radius={RADIUS.card}
      background={COLOR.brandTint}
      style={{ marginHorizontal: FEED_GUTTER, marginBottom: SPACE.md, paddingBottom: SPACE.sm }}
    >
      <Row justify="space-between">
        <Stack style={{ flexShrink: 1 }}>
          <Pill tone="brand" icon="sparkles" label={`${t('quiz_brand').toUpperCase()} · ${t('quiz_tag_earn')}`} />
        </Stack>
        <CloseButton size={18} onPress={skip} />
      </Row>
      <ProgressiveProfilePrompt
        questionDef={question}
        reward={question.reward_nc || 1}
        onAnswered={thank}
        onSkip={skip}
      />
    </Stack>
  );
}
