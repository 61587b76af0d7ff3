/*
 * Turns quiz answers into display text and gathers them into groups by category, without changing
 * the answers themselves.
 */
import type { QuizAnswer } from '@/lib/api/admin/personRecord';

export function formatAnswer(answer: Partial<QuizAnswer>): string {
  if (answer.answer_type === 'multi' && answer.value_array?.length) return answer.value_array.join(', ');
  // An empty label is skipped by ||, but ?? keeps 0 and false, so a value_int of 0 prints "0" and
  // a value_bool of false prints "No".
  const value = answer.display_label || (answer.value_text ?? answer.value_int ?? answer.value_bool ?? '—');
  if (typeof value === 'boolean') return value ? 'Yes' : 'No';
  return String(value);
}

/** In the categories' order. Each group is described by its first answer. */
export function groupAnswers(answers: QuizAnswer[]) {
  const groups = new Map<string, { key: string; first: QuizAnswer; answers: QuizAnswer[] }>();
  for (const answer of answers) {
    const key = answer.category ?? 'other';
    const group = groups.get(key) ?? { key, first: answer, answers: [] };
    group.answers.push(answer);
    groups.set(key, group);
  }
  // The sort is stable, so groups with an equal or missing category_sort stay in the order in
  // which they were first met.
  return [...groups.values()].sort((one, other) => (one.first.category_sort ?? 0) - (other.first.category_sort ?? 0));
}
