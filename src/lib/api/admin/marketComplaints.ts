import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { fail, marketError } from '../market/errors';
import { dataOf } from '../result';

type Filter = { status?: string | null; limit?: number; offset?: number };
const NEWEST_FIRST = { ascending: false };
const ofStatus = (status: Filter['status']) => (status && status !== 'all' ? { status } : {});

export type MarketDispute = Tables<'marketplace_disputes'>;

/** What waits comes first, the oldest on top; then what was decided last. */
export const adminListAllDisputes = ({ status, limit = 50, offset = 0 }: Filter = {}) =>
  dataOf(
    supabase
      .from('marketplace_disputes')
      .select('*, marketplace_offers(id, listing_id, buyer_id, seller_id, offered_price_inr, final_price_inr, status)')
      .match(ofStatus(status))
      .order('resolved_at', { ascending: false, nullsFirst: true })
      .order('created_at')
      .order('id')
      .range(offset, offset + limit - 1),
    marketError('Failed to load disputes'),
  );

type Resolution = { disputeId: string; resolution: string; resolutionNote?: string; compensationNc?: number };

export const adminResolveDispute = async ({ disputeId, resolution, resolutionNote, compensationNc }: Resolution) =>
  dataOf(
    rpc('marketplace_dispute_resolve', {
      p_dispute_id: disputeId || fail('Dispute ID is required'),
      p_resolution: resolution,
      p_resolution_note: resolutionNote?.trim() ?? '',
      p_compensation_nc: compensationNc || 0,
    }),
  );

type Report = Record<'id' | 'listing_id' | 'reason' | 'status', string> & { description: string | null };
type Reported = { title: string; seller_id: string | null };
type ReportWithListing = Report & { created_at: string; marketplace_listings: Reported | null };

const DECIDABLE = ['active', 'paused', 'sold_out'];

/** Nobody decides about a listing that its seller has taken back, so its reports wait for nothing. */
export function adminListAllReports({ status = 'pending', limit = 50, offset = 0 }: Filter = {}) {
  const reports = supabase
    .from('marketplace_reports')
    .select<string, ReportWithListing>('*, marketplace_listings!inner(title, seller_id)')
    .match(ofStatus(status));
  return dataOf(
    (status === 'pending' ? reports.in('marketplace_listings.status', DECIDABLE) : reports)
      .order('created_at', { ascending: status === 'pending' })
      .order('id')
      .range(offset, offset + limit - 1),
    marketError('Failed to load reports'),
  );
}

type Scope = { cityId?: string; categoryId?: string; limit?: number };

export const adminListMarketplaceReportsByCity = ({ cityId, categoryId, limit = 100 }: Scope = {}) =>
  dataOf(
    supabase
      .from('v_admin_marketplace_reports')
      .select<'*', Report & Reported & { reported_at: string }>('*')
      .match({ ...(cityId && { city_id: cityId }), ...(categoryId && { category_id: categoryId }) })
      .order('reported_at', NEWEST_FIRST)
      .limit(limit),
    marketError("Couldn't load moderation queue"),
  );
