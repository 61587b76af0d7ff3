export type Vote = 'approve' | 'unsure' | 'reject';
export type VoteReply = { ok?: boolean; error?: string; code?: string; cp_earned?: number | null };

/** What the backend made of a vote. Whoever has voted before, on another phone perhaps, is done as well. */
export function outcomeOf(result: VoteReply | null | undefined): 'recorded' | 'voted before' | 'refused' {
  if (result && result.ok !== false && !result.error) return 'recorded';
  return result?.code === 'ALREADY_VOTED' || /already/i.test(result?.error ?? '') ? 'voted before' : 'refused';
}
