import type { Tables } from '../../database';
import type { Replies } from '../../replies';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { answered, dataOf } from '../result';
import { textOrNull } from '../rowValues';
import { jobsError } from './JobsError';
import { type Maybe, required, safeInt } from './values';

export type RatingDirection = 'employer_rates_worker' | 'worker_rates_employer';
export type RatingParameter = { key: string; label_en: string; label_hi?: string; weight?: number };
export type EngagementRatingSchema = Awaited<ReturnType<typeof v3EngagementRatingSchema>>;

/** Where the signed-in person's rating of a completed engagement stands. */
export type RatingStatus = {
  state: 'open' | 'expired' | 'already_rated';
  can_rate: boolean;
  i_have_rated: boolean;
  both_rated: boolean;
  window_open: boolean;
  closes_at: string;
  my_overall: number | null;
};

const NO_QUESTIONS = jobsError('Could not load the rating questions.');
type Questions = Extract<Replies['job_v3_rating_schema'], { ok: true }>;
const questionsOf = ({ scope_key, role_key, parameters }: Questions) => ({
  scopeKey: scope_key,
  roleKey: role_key,
  parameters,
});

export async function v3RatingSchema(asked: {
  raterRole: string;
  categoryGroup?: string | null;
  role?: string | null;
}) {
  const work = { p_category_group: asked.categoryGroup ?? null, p_role: asked.role ?? null };
  const questions = await dataOf(rpc('job_v3_rating_schema', { p_rater_role: asked.raterRole, ...work }), NO_QUESTIONS);
  return { raterRole: asked.raterRole, ...questionsOf(questions) };
}

export async function v3EngagementRatingSchema(engagementId: string) {
  const answer = await dataOf(rpc('job_v3_engagement_rating_schema', { p_engagement_id: engagementId }), NO_QUESTIONS);
  return {
    ...questionsOf(answer),
    direction: answer.direction,
    categoryGroup: answer.category_group,
    role: answer.role,
    closesAt: answer.closes_at,
    alreadyRated: answer.already_rated,
    hasDefault: answer.has_default,
  };
}

type Review = { engagementId: string; direction: string; reviewText?: string | null; reviewPhoto?: string | null };

export const v3SubmitRating = (rating: Review & { scores?: Record<string, number> }) =>
  dataOf(
    rpc('job_v3_submit_rating', {
      p_engagement_id: rating.engagementId,
      p_direction: rating.direction,
      p_scores: rating.scores ?? {},
      p_review_text: rating.reviewText ?? null,
      p_review_photo: rating.reviewPhoto ?? null,
    }),
    jobsError('Could not submit your rating.'),
  );

export const v3PendingRatings = () =>
  dataOf(rpc('job_v3_pending_ratings'), jobsError('Could not check pending ratings.'));

type WorkerScore = 'Skill' | 'Punctuality' | 'Communication' | 'Professionalism' | 'Value';
type EmployerScore = 'PaymentReliability' | 'Respectfulness' | 'Clarity' | 'WorkEnvironment';

export async function v2SubmitRating(rating: Review & Partial<Record<`score${WorkerScore | EmployerScore}`, unknown>>) {
  const scoring = (direction: RatingDirection) => (score: unknown) =>
    rating.direction === direction ? safeInt(score ?? undefined, 5) : null;
  const ofWorker = scoring('employer_rates_worker');
  const ofEmployer = scoring('worker_rates_employer');
  const given = {
    p_engagement_id: required(rating.engagementId, 'Engagement required.'),
    p_direction: required(rating.direction, 'Rating direction required.'),
    p_score_skill: ofWorker(rating.scoreSkill),
    p_score_punctuality: ofWorker(rating.scorePunctuality),
    p_score_communication: ofWorker(rating.scoreCommunication),
    p_score_professionalism: ofWorker(rating.scoreProfessionalism),
    p_score_value: ofWorker(rating.scoreValue),
    p_score_payment: ofEmployer(rating.scorePaymentReliability),
    p_score_respect: ofEmployer(rating.scoreRespectfulness),
    p_score_clarity: ofEmployer(rating.scoreClarity),
    p_score_environment: ofEmployer(rating.scoreWorkEnvironment),
    p_review_text: textOrNull(rating.reviewText),
    p_review_photo: textOrNull(rating.reviewPhoto),
  };
  const refusals = {
    already_rated: 'You have already rated this engagement.',
    window_expired: 'Rating window has expired (7 days).',
  };
  return dataOf(rpc('job_v2_submit_rating', given), jobsError('Failed to submit rating', refusals));
}

export async function v2GetEngagementRatingStatus(engagementId: Maybe<string>) {
  if (!engagementId) return null;
  return (await answered(rpc('job_v2_get_engagement_rating_status', { p_engagement_id: engagementId }))).data;
}

type Rating = Tables<'job_ratings_v2'>;

export async function v2GetUserRatings(userId: Maybe<string>, direction?: Maybe<string>): Promise<Rating[]> {
  if (!userId) return [];
  const shown = {
    rated_id: userId,
    is_visible: true,
    is_removed: false,
    ...(direction && { rating_direction: direction }),
  };
  const { data } = await supabase
    .from('job_ratings_v2')
    .select()
    .match(shown)
    .order('created_at', { ascending: false });
  return data ?? [];
}

export async function v2GetRatingSummary(userId: Maybe<string>, direction?: Maybe<string>) {
  const ratings = await v2GetUserRatings(userId, direction);
  if (ratings.length === 0) return null;
  function average(column: keyof Rating) {
    const scores = ratings.map((rating) => rating[column]).filter((score) => typeof score === 'number');
    return scores.length ? Math.round((10 * scores.reduce((sum, score) => sum + score)) / scores.length) / 10 : 0;
  }
  const aspects =
    direction === 'employer_rates_worker'
      ? {
          skill: average('score_skill'),
          punctuality: average('score_punctuality'),
          communication: average('score_communication'),
          professionalism: average('score_professionalism'),
          value: average('score_value'),
        }
      : {
          payment: average('score_payment_reliability'),
          respect: average('score_respectfulness'),
          clarity: average('score_clarity'),
          environment: average('score_work_environment'),
        };
  const defaultCount = ratings.filter((rating) => rating.is_default_rating).length;
  return { count: ratings.length, overall: average('overall_score'), ...aspects, defaultCount };
}
