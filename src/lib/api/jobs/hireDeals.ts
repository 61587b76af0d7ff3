import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf, logged } from '../result';
import { jobsError } from './JobsError';
import { type Maybe, requireAuth, required, safeInt } from './values';

export type DealFields = Record<string, string | number | boolean>;
export type HireDeal = Omit<Tables<'hire_deals'>, 'deal_fields'> & { deal_fields: DealFields };
/** What a hire without a deal has of one. */
export type HiredWork = Pick<HireDeal, 'status' | 'start_date' | 'employer_confirmed' | 'worker_confirmed'> & {
  agreed_pay_paise: number | null;
  pay_unit: string | null;
  /** A side; null where nobody has, or the clock has. */
  called_off_by: string | null;
  /** Until when who hasn't spoken can object to its end. */
  may_object_until: string | null;
  /** When both were told that it waits for a word. */
  reminded_at: string | null;
  /** When it was agreed on. */
  created_at: string;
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
  await requireAuth();
  const p_conversation_id = required(deal.conversationId, 'Conversation ID required.');
  if (deal.agreedPayPaise == null || !deal.payUnit) throw new Error('Pay details required.');
  const proposal = {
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
  };
  return dataOf(rpc('hire_propose_deal', proposal), jobsError('Failed to propose deal'));
}

/** Who has proposed it can only withdraw it. */
export async function hireRespondDeal(dealId: Maybe<string>, action: 'accept' | 'reject' | 'withdraw') {
  await requireAuth();
  const p_deal_id = required(dealId, 'Deal ID required.');
  if (!['accept', 'reject', 'withdraw'].includes(action)) throw new Error('Invalid action.');
  return dataOf(rpc('hire_respond_deal', { p_deal_id, p_action: action }), jobsError('Failed to respond to deal'));
}

export async function hireConfirmCompletion(dealId: Maybe<string>) {
  await requireAuth();
  const p_deal_id = required(dealId, 'Deal ID required.');
  return dataOf(rpc('hire_confirm_completion', { p_deal_id }), jobsError('Failed to confirm completion'));
}

export async function hireGetDeals(conversationId: Maybe<string>) {
  await requireAuth();
  if (!conversationId) return [];
  const deals = supabase.from('hire_deals').select<'*', HireDeal>('*').eq('conversation_id', conversationId);
  return (await logged('[hireGetDeals]', deals.order('created_at', { ascending: false }))).data ?? [];
}
