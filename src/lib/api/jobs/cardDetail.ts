import { rpc } from '../../rpc';
import { dataOf } from '../result';
import { JobsError, jobsError } from './JobsError';
import type { Maybe } from './values';

const read = (cardId: string, failed: string) =>
  dataOf(
    rpc('job_v3_card_detail', { p_card_id: cardId }),
    jobsError(failed, { card_not_found: 'That job no longer exists.' }),
  );

/** For a card that is gone it fails with the code `card_not_found`. */
export const v3CardDetail = async (cardId: Maybe<string>) => (cardId ? read(cardId, 'Could not load this job') : null);

export type FlatCardDetail = NonNullable<Awaited<ReturnType<typeof v2GetJobCardDetail>>>;

/** Null for a card that is gone. */
export async function v2GetJobCardDetail(cardId: Maybe<string>) {
  if (!cardId) return null;
  const answer = await read(cardId, 'Failed to load job card').catch((error) => {
    if (error instanceof JobsError && error.code === 'card_not_found') return null;
    throw error;
  });
  if (!answer) return null;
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
