/**
 * A procedure that tells by `ok` whether it went through. `message` is the backend's own sentence, `More` what its
 * refusals bring beside it.
 */
export type Reply<Done = unknown, More = unknown> =
  ({ ok: true } & Done) | ({ ok: false; error: string; message?: string } & Partial<More>);

/** What a vote on a new post has earned and, while the others still vote, what it can earn. */
export type VotePoints = { cp_earned: number | null; cp_if_right: number | null };

/** What a vote in a community review has come to. */
export type Cast<More = unknown> = Reply<
  Record<'vote_weight' | 'approve_score' | 'reject_score' | 'threshold', number> & {
    outcome: 'approved' | 'rejected' | 'pending_consensus';
  } & More,
  { code: string }
>;
