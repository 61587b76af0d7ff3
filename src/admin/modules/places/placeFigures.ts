/*
 * Turns the place statistics of one city into the labelled, toned figures of a card, with one
 * request per call and in a fixed order.
 */
import { adminGetDiscoverStats } from '@/lib/api/admin/places';
import type { Figure } from '../frame/FiguresCard';

export async function placeFigures(cityId: string): Promise<Figure[]> {
  const stats = await adminGetDiscoverStats({ cityId });
  // Without stats the caller gets an empty list, not a row of zeros that would read as real
  // counts.
  if (!stats) return [];
  // Pending joins two counts: 3 pending and 2 in review show as 5. The other figures pass through
  // as fetched.
  return [
    { label: 'Total Places', value: stats.total_places },
    { label: 'Live', value: stats.live, tone: 'ok' },
    { label: 'Pending', value: stats.pending + stats.in_review, tone: 'warn' },
    { label: 'Rejected', value: stats.rejected, tone: 'bad' },
    { label: 'Removed', value: stats.removed, tone: 'bad' },
    { label: 'Owner Listings', value: stats.owner_listings, tone: 'warn' },
    { label: 'General Listings', value: stats.general_listings, tone: 'ok' },
    { label: 'Unlock Revenue (NC)', value: stats.total_unlock_revenue_nc, tone: 'identity' },
    { label: 'CP This Month', value: stats.cp_generated_this_month, tone: 'identity' },
    { label: 'Flagged', value: stats.flagged_count, tone: 'bad' },
    { label: 'Reports', value: stats.reports_count, tone: 'bad' },
    { label: 'Pending Corrections', value: stats.corrections_pending, tone: 'warn' },
  ];
}
