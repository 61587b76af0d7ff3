import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { type Id, signedInId } from './calls';
import type { RentalDispute } from './records';

export type DisputeVoteSummary = { for_owner: number; for_renter: number; neutral: number };

type Evidence = { evidenceUrls?: string[] };

function account(text: Id, name: string): string {
  const words = text?.trim() ?? '';
  if (words.length < 10) throw new Error(`${name} must be at least 10 characters`);
  return words;
}

/** `maxFeeNc` is the fee that was shown: a higher one is refused. */
export async function fileDispute(asked: Evidence & { requestId: Id; reason: Id; description: Id; maxFeeNc?: number }) {
  if (!asked.requestId) throw new Error('requestId required');
  if (!asked.reason) throw new Error('reason required');
  return dataOf(
    rpc('rentals_file_dispute', {
      p_request_id: asked.requestId,
      p_reason: asked.reason,
      p_description: account(asked.description, 'Description'),
      p_evidence_urls: asked.evidenceUrls ?? [],
      p_max_fee_nc: asked.maxFeeNc ?? null,
    }),
    'Failed to file dispute',
  );
}

export async function respondToDispute(asked: Evidence & { disputeId: Id; responseText: Id }) {
  if (!asked.disputeId) throw new Error('disputeId required');
  return dataOf(
    rpc('rentals_respond_dispute', {
      p_dispute_id: asked.disputeId,
      p_response_text: account(asked.responseText, 'Response'),
      p_evidence_urls: asked.evidenceUrls ?? [],
    }),
    'Failed to respond to dispute',
  );
}

const disputes = () => supabase.from('rental_disputes').select<'*', RentalDispute>('*');

/** Those that the caller has filed or is named in: what runs first, then the newest. */
export async function listMyRentalDisputes({ limit = 50, offset = 0 } = {}) {
  const me = await signedInId();
  return dataOf(
    disputes()
      .or(`filed_by.eq.${me},filed_against.eq.${me}`)
      .order('resolved_at', { ascending: false, nullsFirst: true })
      .order('created_at', { ascending: false })
      .order('id')
      .range(offset, offset + limit - 1),
    'Failed to load disputes',
  );
}

export async function getDisputeForRequest({ requestId }: { requestId: Id }) {
  if (!requestId) return null;
  const newest = disputes().eq('request_id', requestId).order('created_at', { ascending: false });
  const { data } = await newest.limit(1).maybeSingle();
  return data;
}

/** Votes are stored for the filer or the accused; here they are counted for the owner or the renter. */
export async function getDisputeVoteSummary({ disputeId }: { disputeId: Id }): Promise<DisputeVoteSummary | null> {
  if (!disputeId) return null;
  const { data } = await supabase
    .from('rental_disputes')
    .select('filer_role, rental_dispute_votes(vote)')
    .eq('id', disputeId)
    .maybeSingle();
  if (!data) return null;
  const count = (...votes: string[]) => data.rental_dispute_votes.filter(({ vote }) => votes.includes(vote)).length;
  const [forFiler, forAccused] = [count('favour_filer'), count('favour_accused')];
  const ownerFiled = data.filer_role === 'owner';
  return {
    for_owner: ownerFiled ? forFiler : forAccused,
    for_renter: ownerFiled ? forAccused : forFiler,
    neutral: count('split', 'dismiss'),
  };
}
