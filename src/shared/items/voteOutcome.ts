import type { VotePoints } from '@/lib/replies/reply';

export type Vote = 'approve' | 'unsure' | 'reject';
export type VoteReply = Partial<VotePoints> & { ok?: boolean; error?: string; code?: string };

/** What came of a vote. Somebody who has voted already, perhaps on another phone, is done as well. */
export function outcomeOf(result: VoteReply | null | undefined): 'recorded' | 'voted before' | 'refused' {
  if (result && result.ok !== false && !result.error) return 'recorded';
  return result?.code === 'ALREADY_VOTED' || /already/i.test(result?.error ?? '') ? 'voted before' : 'refused';
}
