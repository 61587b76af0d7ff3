/*
 * Holds the rules for picking options in one quiz question and for turning the picks into the
 * answer to send.
 */
import type { ProgressiveQuestion, QuizAnswer } from '@/lib/api/home/progressiveProfiling';

/**
 * Returns a new list; outside 'multi', a second press on the same value keeps it picked.
 */
export function togglePick({ answer_type }: ProgressiveQuestion, picked: string[], value: string): string[] {
  if (answer_type !== 'multi') return [value];
  return picked.includes(value) ? picked.filter((other) => other !== value) : [...picked, value];
}

/** The picked options in the parameter that the question's type asks for. */
export function answerOf({ id, answer_type }: ProgressiveQuestion, picked: string[]): QuizAnswer {
  // An 'int' question needs a pick first, since `Number(undefined)` is NaN.
  const [value] = picked;
  if (answer_type === 'multi') return { p_question_id: id, p_value_array: picked };
  if (answer_type === 'int') return { p_question_id: id, p_value_int: Number(value) };
  if (answer_type === 'bool') return { p_question_id: id, p_value_bool: value === 'true' };
  return { p_question_id: id, p_value_text: value };
}
