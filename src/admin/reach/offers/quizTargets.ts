import type { QuizAudienceQuestion } from '@/lib/api/admin/quizResponses';

type Value = string | number | boolean;
export type QuizTarget = { question_key: string; question_en: string; answer_type: string; values: Value[] };

/** A stored list as the picker keeps it: one whole target for each question that has values. */
export function tidyTargets(stored: readonly Partial<QuizTarget>[] = []): QuizTarget[] {
  const byKey = new Map<string, QuizTarget>();
  for (const { question_key: key, question_en, answer_type, values } of stored) {
    if (!key) continue;
    byKey.set(key, {
      question_key: key,
      question_en: question_en || key,
      answer_type: answer_type || 'single',
      values: [...new Set(values)],
    });
  }
  return [...byKey.values()].filter(({ values }) => values.length > 0);
}

export const countValues = (targets: readonly QuizTarget[]) =>
  targets.reduce((sum, { values }) => sum + values.length, 0);

/** As text, which is how the backend compares them. */
export const pickedOf = (targets: readonly QuizTarget[], key: string) =>
  targets.find(({ question_key }) => question_key === key)?.values.map(String) ?? [];

export function toggleValue(
  targets: readonly QuizTarget[],
  question: Omit<QuizAudienceQuestion, 'id' | 'options'>,
  value: string,
) {
  const { key, question_en, answer_type } = question;
  const target = targets.find(({ question_key }) => question_key === key) ?? {
    question_key: key,
    question_en,
    answer_type,
    values: [],
  };
  const others = target.values.filter((one) => String(one) !== value);
  // Of two targets with one key, the later takes the place of the earlier.
  return tidyTargets([
    ...targets,
    { ...target, values: others.length < target.values.length ? others : [...others, value] },
  ]);
}
