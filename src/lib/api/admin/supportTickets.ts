import type { Tables } from '../../database';
import { openChannel } from '../../liveChannel';
import { rpc } from '../../rpc';
import { dataOf } from '../result';

export type SupportTicket = Tables<'support_tickets'> & { user_code: string | null; city_name: string | null };

export const SUPPORT_PAGE_SIZE = 50;

/** Dates are written YYYY-MM-DD. */
type Filter = Partial<Record<'status' | 'search' | 'cityId' | 'fromDate' | 'toDate', string | null>> & {
  limit?: number;
  offset?: number;
};

export const fetchTickets = ({ status, search, cityId, fromDate, toDate, limit, offset }: Filter = {}) =>
  dataOf(
    rpc('list_support_tickets', {
      p_status: status === 'all' ? null : status,
      p_city_id: cityId,
      p_from_date: fromDate,
      p_to_date: toDate,
      p_search: search?.trim() || null,
      p_limit: limit || SUPPORT_PAGE_SIZE,
      p_offset: offset ?? 0,
    }),
  );

type Change = Partial<Record<'status' | 'adminNotes' | 'assignedTo', string | null>> & {
  /** The ticket's status when it was opened. */
  seenStage?: string;
};

/** What is null stays as it is. Empty notes are saved as empty. */
export const updateTicket = (id: string, { status, adminNotes, assignedTo, seenStage }: Change) =>
  dataOf(
    rpc('update_support_ticket', {
      p_id: id,
      p_status: status || null,
      p_admin_notes: adminNotes ?? null,
      p_assigned_to: assignedTo || null,
      p_seen_stage: seenStage ?? null,
    }),
  );

/**
 * Calls the listener for every new or changed ticket, and whenever the channel joins, as some may have been missed
 * before. Returns a function that stops it.
 */
export function onTicketChange(onChange: () => void) {
  const tickets = { schema: 'public', table: 'support_tickets' };
  return openChannel(
    'admin-support-tickets',
    (channel) =>
      channel
        .on('postgres_changes', { event: 'INSERT', ...tickets }, onChange)
        .on('postgres_changes', { event: 'UPDATE', ...tickets }, onChange),
    (status) => status === 'SUBSCRIBED' && onChange(),
  );
}
