/*
 * Reads the quiz's statistics and the figures on user behaviour beside them, and writes the quiz's
 * caps. Each function is a single `rpc` call passed through `dataOf`, and nothing is kept between
 * calls. The periods for interactions and for financial behaviour are fixed here at 30 and 90
 * days, so callers can't choose them.
 */
import { rpc } from '../../rpc';
import { dataOf } from '../result';
import type { QuizTargeting } from './quizQuestions';

/**
 * `updateQuizConfig` names these five one by one, and the compiler won't notice if a cap added
 * here is missing there.
 */
export type QuizConfig = Record<
  'daily_cap' | 'weekly_cap' | 'min_gap_minutes' | 'skip_cooldown_days' | 'max_skips',
  number
>;

export type QuizOverview = Record<
  | 'users_answered'
  | 'users_total'
  | 'answers_total'
  | 'avg_answers_per_user'
  | 'answers_7d'
  | 'answers_today'
  | 'skipped_7d'
  | 'reward_nc_total'
  | 'questions_active',
  number
> & {
  config: QuizConfig;
  trend_30d: { d: string; answers: number }[];
  by_category: { category: string; answers: number; questions: number }[];
};

/**
 * Builds on the targeting fields of a question, so a field added to `QuizTargeting` is expected in
 * these rows too.
 */
export type QuizQuestionStat = QuizTargeting &
  Record<'question_id' | 'key' | 'question_en', string> &
  Record<'shown_count' | 'answered_count' | 'skipped_count', number> & {
    is_active: boolean;
    distribution: { value: string; label: string; count: number }[];
  };

/**
 * One cell of the matrix: how many fall on one pair of segment value and answer.
 */
export type QuizSegmentCell = Record<'segment_value' | 'answer_value' | 'answer_label', string> & { cnt: number };

export type UserInteractionStats = {
  friendships: Record<'requests' | 'accepted' | 'total_active', number>;
  messages: Record<'friend' | 'hire' | 'marketplace' | 'rental', number>;
  messages_trend: { d: string; count: number }[];
  top_connectors: { handle: string; accepted_friends: number }[];
};

/** The amounts are hundredths of a credit. */
export type FinSegmentRow<Label extends string> = Record<Label, string> &
  Record<'users' | 'avg_balance_paise' | 'spend_paise' | 'earn_paise', number>;

export type FinancialBehavior = {
  balance_histogram: { bucket: string; users: number }[];
  /**
   * The label sits under another key in each of these three lists (`bracket`, `age_band`,
   * `geo_type`), while the four figures keep the same names, so code that shows all three must be
   * told which key to read.
   */
  by_income_bracket: FinSegmentRow<'bracket'>[];
  by_age_band: FinSegmentRow<'age_band'>[];
  by_geo_type: FinSegmentRow<'geo_type'>[];
};

export const getQuizOverview = () => dataOf(rpc('admin_quiz_overview'));
export const getQuizQuestionStats = () => dataOf(rpc('admin_quiz_question_stats'));
export const getUserInteractions = () => dataOf(rpc('admin_user_interactions', { p_days: 30 }));
export const getFinancialBehavior = () => dataOf(rpc('admin_financial_behavior', { p_days: 90 }));

/**
 * Covers one question and one segment per call, so changing either means asking again.
 */
export const getQuizSegmentMatrix = (questionId: string, segment: string) =>
  dataOf(rpc('admin_quiz_segment_matrix', { p_question_id: questionId, p_segment: segment }));

/** A cap for which `read` gives null stays as it is. */
export const updateQuizConfig = (read: (cap: keyof QuizConfig) => number | null) =>
  dataOf(
    rpc('admin_quiz_update_config', {
      p_daily_cap: read('daily_cap'),
      p_weekly_cap: read('weekly_cap'),
      p_min_gap_minutes: read('min_gap_minutes'),
      p_skip_cooldown_days: read('skip_cooldown_days'),
      p_max_skips: read('max_skips'),
    }),
  );
