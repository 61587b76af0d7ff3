import { rpc } from '../../rpc';
import type { JobCardDetailV3 } from './cardTypes';
import { loud } from './errMsg';
import { JobsError } from './JobsError';
import { answerOf, firstOrNothing } from './service';
import type { Maybe } from './values';

type Answer = JobCardDetailV3 | { ok: false; error?: string };

/** For a card that is gone it fails with the code `card_not_found`. */
export async function v3CardDetail(cardId: Maybe<string>): Promise<JobCardDetailV3 | null> {
  if (!cardId) return null;
  const failed = 'Could not load this job';
  const answer = firstOrNothing<Answer>(answerOf(await rpc('job_v3_card_detail', { p_card_id: cardId }), failed));
  if (answer?.ok) return answer;
  throw answer?.error === 'card_not_found'
    ? new JobsError('That job no longer exists.', answer.error)
    : new JobsError(failed);
}

export type FlatCardDetail = NonNullable<Awaited<ReturnType<typeof v2GetJobCardDetail>>>;

export async function v2GetJobCardDetail(cardId: Maybe<string>) {
  if (!cardId) return null;
  const answer = firstOrNothing<Answer>(
    loud(await rpc('job_v3_card_detail', { p_card_id: cardId }), 'Failed to load job card'),
  );
  if (!answer?.ok) return null;
  const { card, employer, can_see_full, is_unlocked, is_owner, unlock_quote, my_application_status } = answer;
  return {
    ...card,
    can_see_full,
    is_unlocked,
    is_owner,
    unlock_quote,
    my_application_status,
    employer_name: employer.name || null,
    employer_avatar: employer.avatar_url || null,
    employer_rating: employer.rating_overall,
    employer_verification_level: employer.verification_level,
  };
}

export function v3TrackView(cardId: Maybe<string>) {
  if (cardId) void rpc('job_v3_track_view', { p_card_id: cardId });
}
