import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Chip } from '@/design/basics/Chip';
import { IconTile } from '@/design/basics/IconTile';
import { Pill } from '@/design/basics/Pill';
import { Spinner } from '@/design/basics/Spinner';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/homeWidgets';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, RADIUS } from '@/design/theme/theme';
import {
  fetchOpenQuizQuestions,
  type ProgressiveQuestion,
  recordProgressiveAnswer,
  submitQuizAnswer,
} from '@/lib/api/home/progressiveProfiling';
import { orThrow } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { answerOf, togglePick } from './quizRules';

export type RewardOutcome = { granted: number; total: number; pending: boolean; error?: string };

type Props = {
  questionDef?: ProgressiveQuestion;
  /** The key of a question to fetch, where none is given. */
  question?: string;
  reward?: number;
  onAnswered?(value: string | number | boolean | string[] | undefined, outcome: RewardOutcome): void;
  onSkip?(): void;
};

/** Asks one question of the quiz, saves the answer and claims its reward. */
export function ProgressiveProfilePrompt({ questionDef, question: key, ...props }: Props) {
  const isByKey = !questionDef && Boolean(key);
  const found = useItem(
    key,
    isByKey ? async () => (await fetchOpenQuizQuestions()).find((open) => open.key === key) ?? null : null,
  );
  const asked = questionDef ?? found.item;
  if (asked) return <Question key={asked.id} asked={asked} {...props} />;
  return isByKey && found.status === 'loading' ? (
    <Card>
      <Spinner />
    </Card>
  ) : null;
}

function Question({ asked, reward = 1, onAnswered, onSkip }: Props & { asked: ProgressiveQuestion }) {
  const t = useText();
  const { lang } = useLanguage();
  const [picked, setPicked] = useState<string[]>([]);
  const inLanguage = (en: string | null, hi: string | null) => (lang === 'hi' && hi) || en || '';
  const secondLine = inLanguage(asked.sub_en, asked.sub_hi);

  const save = useAction(
    async () => {
      const answer = answerOf(asked, picked);
      orThrow(await submitQuizAnswer(answer));
      const grant = await recordProgressiveAnswer();
      onAnswered?.(
        answer.p_value_array ?? answer.p_value_int ?? answer.p_value_bool ?? answer.p_value_text,
        grant.ok
          ? { granted: grant.granted_nc, total: grant.total_rewarded_nc, pending: false }
          : { granted: 0, total: 0, pending: grant.pending, error: grant.error },
      );
    },
    { inline: true, failed: t('quiz_save_failed') },
  );

  return (
    <Card>
      <Row gap="md">
        <IconTile
          name={(asked.icon || 'help-circle-outline') as Glyph}
          radius={RADIUS.sm}
          background={COLOR.brandTint}
        />
        <Stack grow>
          <Text size="title" weight={900}>
            {inLanguage(asked.question_en, asked.question_hi)}
          </Text>
          {secondLine ? (
            <Text size="label" tone="muted">
              {secondLine}
            </Text>
          ) : null}
        </Stack>
        {reward > 0 && <Pill tone="success" icon="gift" label={t('quiz_reward_chip', { n: reward })} />}
      </Row>
      <Row wrap gap="sm">
        {asked.options.map(({ value, label_en, label_hi }) => (
          <Chip
            key={value}
            role={asked.answer_type === 'multi' ? 'checkbox' : 'radio'}
            label={inLanguage(label_en, label_hi)}
            icon={picked.includes(value) ? 'checkmark' : undefined}
            active={picked.includes(value)}
            activeColor={COLOR.brandDeep}
            disabled={save.busy}
            onPress={() => setPicked(togglePick(asked, picked, value))}
          />
        ))}
      </Row>
      {save.failure && (
        <Text role="alert" size="meta" weight={600} tone="dangerDark">
          {save.failure}
        </Text>
      )}
      <Row gap="sm">
        <Button look="text" color={COLOR.body} label={t('quiz_skip')} disabled={save.busy} onPress={onSkip} />
        <Button
          grow
          label={t('quiz_save')}
          disabled={picked.length === 0}
          busy={save.busy}
          onPress={() => save.run()}
        />
      </Row>
    </Card>
  );
}
