/*
 * Looks up the people who figure in the quiz, and the questions with their options and audience
 * counts, grouped by category. Both functions are plain reads through `rpc` and `dataOf`.
 */
import { rpc } from '../../rpc';
import { dataOf } from '../result';
import type { AnswerType } from './quizQuestions';

export type QuizUser = Record<'full_name' | 'handle' | 'email' | 'user_code' | 'home_city_name', string | null> & {
  id: string;
  verification_level: number;
  answers_count: number;
};

export type QuizAudienceOption = { value: string; label_en: string; audience_count: number };
export type QuizAudienceQuestion = {
  id: string;
  key: string;
  question_en: string;
  answer_type: AnswerType;
  options: QuizAudienceOption[];
};
export type QuizAudienceCategory = { key: string; label_en: string; icon: string; questions: QuizAudienceQuestion[] };

/**
 * An empty search is sent as null, meaning no search text. The call asks for 100 people from
 * offset 0, so a longer list has to be narrowed by city or search.
 */
export const listQuizUsers = (cityId: string | null, search: string) =>
  dataOf(rpc('admin_quiz_list_users', { p_city_id: cityId, p_search: search || null, p_limit: 100, p_offset: 0 }));

export const getQuizAudienceOptions = () => dataOf(rpc('admin_quiz_audience_options'));
