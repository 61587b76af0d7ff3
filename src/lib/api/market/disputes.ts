import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf, requireAuth } from '../result';
import { fail, marketError } from './errors';
import type { Id, MarketDispute, Page } from './types';

export const MIN_DISPUTE_TEXT = 10;

function explained(text: Id, what: string): string {
  const words = text?.trim() ?? '';
  return words.length >= MIN_DISPUTE_TEXT ? words : fail(`${what} must be at least ${MIN_DISPUTE_TEXT} characters`);
}

export const fileDispute = async (
  filed: { offerId?: Id; reason?: Id; description?: Id; evidenceUrls?: string[]; maxFeeNc?: number | null } = {},
) =>
  dataOf(
    rpc('marketplace_file_dispute', {
      p_offer_id: filed.offerId || fail('Offer ID is required'),
      p_reason: filed.reason || fail('Reason is required'),
      p_description: explained(filed.description, 'Description'),
      p_evidence_urls: filed.evidenceUrls ?? [],
      p_max_fee_nc: filed.maxFeeNc ?? null,
    }),
    marketError('Failed to file dispute'),
  );

export const respondToDispute = async (reply: { disputeId?: Id; responseText?: Id; evidenceUrls?: string[] } = {}) =>
  dataOf(
    rpc('marketplace_dispute_respond', {
      p_dispute_id: reply.disputeId || fail('Dispute ID is required'),
      p_response_text: explained(reply.responseText, 'Response'),
      p_evidence_urls: reply.evidenceUrls ?? null,
    }),
    marketError('Failed to submit response'),
  );

export async function getDisputeForOffer({ offerId }: { offerId?: Id } = {}): Promise<MarketDispute | null> {
  if (!offerId) return null;
  const newest = supabase.from('marketplace_disputes').select('*').eq('offer_id', offerId);
  return (await newest.order('created_at', { ascending: false }).limit(1).maybeSingle()).data;
}

/** Those that run first. */
export async function listMyDisputes({ limit = 50, offset = 0 }: Page = {}) {
  const me = await requireAuth();
  return dataOf(
    supabase
      .from('marketplace_disputes')
      .select('*')
      .or(`filed_by.eq.${me},filed_against.eq.${me}`)
      .order('resolved_at', { ascending: false, nullsFirst: true })
      .order('created_at', { ascending: false })
      .order('id')
      .range(offset, offset + limit - 1),
    marketError('Failed to load disputes'),
  );
}
