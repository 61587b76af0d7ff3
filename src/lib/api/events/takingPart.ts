import type { RsvpStatus } from '@/constants/events/eventConstants';
import { recordItemShare, setItemSaved } from '@/lib/items/savedItems';
import { rpc } from '@/lib/rpc';
import { supabase } from '@/lib/supabase';
import { refusal, requireAuth } from '../result';
import { friendlyErr } from '../rowValues';
import { type Id, type Reply, replyOrRefusal, replyOrThrow, trimmed } from './replies';

export type RsvpReply = { ok: true; status: RsvpStatus | 'none'; rsvp_count: number; interested_count: number };

/** 'none' takes the answer back. */
export const rsvpEvent = async ({ eventId, status }: { eventId: string; status: RsvpStatus | 'none' }) =>
  replyOrThrow<RsvpReply>(await rpc('event_rsvp', { p_event_id: eventId, p_status: status }));

export async function getMyRsvp(eventId: Id) {
  if (!eventId) return null;
  const { data } = await supabase
    .from('event_rsvps')
    .select('status, updated_at')
    .match({ event_id: eventId, user_id: await requireAuth() })
    .maybeSingle();
  return data as { status: RsvpStatus; updated_at: string } | null;
}

export async function toggleSaveEvent(eventId: string) {
  const result = await setItemSaved('events', eventId);
  if (!result.ok) throw new Error(friendlyErr(result.error || 'Could not save'));
  return { ok: true, action: result.saved ? 'saved' : 'unsaved', saved: result.saved };
}

export async function isEventSaved(eventId: Id): Promise<boolean> {
  const me = eventId && (await requireAuth().catch(() => null));
  if (!me) return false;
  const { data } = await supabase.from('event_saves').select('event_id').match({ event_id: eventId, user_id: me });
  return Boolean(data?.length);
}

export const recordEventShare = (eventId: string, channel = 'external') => recordItemShare('events', eventId, channel);

export const recordEventView = async (eventId: string) =>
  replyOrRefusal(await rpc('event_record_view', { p_event_id: eventId }));

export async function trackEventClick(eventId: Id, clickType?: 'ticket' | 'phone' | 'website') {
  if (eventId && clickType) await rpc('event_track_click', { p_event_id: eventId, p_click_type: clickType });
}

export async function reportEvent({
  eventId,
  reason,
  details,
}: {
  eventId: Id;
  reason: Id;
  details?: Id;
}): Promise<Reply> {
  if (!eventId || !reason) return refusal('Missing event ID or reason');
  return replyOrRefusal(
    await rpc('event_report', { p_event_id: eventId, p_reason: reason, p_details: trimmed(details) }),
  );
}

export async function hasReportedEvent(eventId: Id): Promise<boolean> {
  const me = eventId && (await requireAuth().catch(() => null));
  if (!me) return false;
  const { data } = await supabase
    .from('event_reports')
    .select('id')
    .match({ event_id: eventId, reporter_id: me })
    .limit(1);
  return Boolean(data?.length);
}

/** Credits for the contact; 0 is free. Where the fee can't be read it is 1, and a higher one is asked about again. */
export async function getEventUnlockFee(eventId: Id): Promise<number> {
  return eventId ? ((await rpc('event_get_unlock_fee', { p_event_id: eventId })).data ?? 1) : 1;
}

export async function checkEventUnlock(eventId: Id): Promise<{ unlocked: boolean }> {
  const state = eventId ? (await rpc('event_check_unlock', { p_event_id: eventId })).data : null;
  return (state as { unlocked: boolean } | null) ?? { unlocked: false };
}

/** `maxFeeNc` is the price that was shown: a higher one is refused. */
export async function unlockEventContact(eventId: Id, maxFeeNc?: number | null): Promise<Reply> {
  if (!eventId) return refusal('Missing event ID');
  return replyOrRefusal(await rpc('event_unlock_contact', { p_event_id: eventId, p_max_fee_nc: maxFeeNc ?? null }));
}
