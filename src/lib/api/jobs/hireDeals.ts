import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { accepted } from './errMsg';
import { type Maybe, requireAuth, required, safeInt } from './values';

export type DealFields = Record<string, string | number | boolean>;
export type HireDeal = Omit<Tables<'hire_deals'>, 'deal_fields'> & { deal_fields: DealFields };
/** What a hire without a deal has of one. */
export type HiredWork = Pick<HireDeal, 'status' | 'pay_unit' | 'employer_confirmed' | 'worker_confirmed'> & {
  agreed_pay_paise: number | null;
};

export type DealSubmission = {
  agreedPayPaise: Maybe<number>;
  payUnit: Maybe<string>;
  startDate?: string | null;
  endDate?: string | null;
  dealFields?: DealFields;
  workLat?: number | null;
  workLng?: number | null;
  workAddress?: string | null;
  /** The deal that this one counters. */
  parentDealId?: string | null;
};

export async function hireProposeDeal(deal: DealSubmission & { conversationId: Maybe<string> }) {
  const FAILED = 'Failed to propose deal';
  await requireAuth();
  const p_conversation_id = required(deal.conversationId, 'Conversation ID required.');
  if (deal.agreedPayPaise == null || !deal.payUnit) throw new Error('Pay details required.');
  const reply = await rpc('hire_propose_deal', {
    p_conversation_id,
    p_agreed_pay_paise: safeInt(deal.agreedPayPaise),
    p_pay_unit: deal.payUnit,
    p_start_date: deal.startDate || null,
    p_end_date: deal.endDate || null,
    p_deal_fields: deal.dealFields ?? {},
    p_work_lat: deal.workLat ?? null,
    p_work_lng: deal.workLng ?? null,
    p_work_address: deal.workAddress || null,
    p_parent_deal_id: deal.parentDealId || null,
  });
  return accepted<{ ok: true; deal_id: string }>(reply, FAILED, FAILED);
}

export async function hireRespondDeal(dealId: Maybe<string>, action: 'accept' | 'reject') {
  const FAILED = 'Failed to respond to deal';
  await requireAuth();
  const p_deal_id = required(dealId, 'Deal ID required.');
  if (action !== 'accept' && action !== 'reject') throw new Error('Invalid action.');
  const reply = await rpc('hire_respond_deal', { p_deal_id, p_action: action });
  return accepted<{ ok: true; engagement_id: string | null }>(reply, FAILED, FAILED);
}

export async function hireConfirmCompletion(dealId: Maybe<string>) {
  await requireAuth();
  const reply = await rpc('hire_confirm_completion', { p_deal_id: required(dealId, 'Deal ID required.') });
  return accepted<{ ok: true; both_confirmed: boolean }>(reply, 'Failed to confirm completion', 'Completion failed');
}

export async function hireGetDeals(conversationId: Maybe<string>) {
  await requireAuth();
  if (!conversationId) return [];
  const deals = supabase.from('hire_deals').select().eq('conversation_id', conversationId);
  const { data, error } = await deals.order('created_at', { ascending: false });
  if (error) console.warn('[hireGetDeals]', error.message);
  return (data ?? []) as HireDeal[];
}
