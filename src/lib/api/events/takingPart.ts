import type { RsvpStatus } from '@/constants/events/eventConstants';
import { recordItemShare, setItemSaved } from '@/lib/items/savedItems';
import { rpc } from '@/lib/rpc';
import { supabase } from '@/lib/supabase';
import { answered, dataOf, refusal, requireAuth, resultOf } from '../result';
import { friendlyErr } from '../rowValues';
import { friendlyFailure, type Id, trimmed } from './calls';

/** 'none' takes the answer back. */
export const rsvpEvent = async ({ eventId, status }: { eventId: string; status: RsvpStatus | 'none' }) =>
  dataOf(rpc('event_rsvp', { p_event_id: eventId, p_status: status }), friendlyFailure);

export async function getMyRsvp(eventId: Id) {
  if (!eventId) return null;
  const { data } = await answered(
    supabase
      .from('event_rsvps')
      .select<string, { status: RsvpStatus; updated_at: string }>('status, updated_at')
      .match({ event_id: eventId, user_id: await requireAuth() })
      .maybeSingle(),
  );
  return data;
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
  resultOf(rpc('event_record_view', { p_event_id: eventId }), friendlyFailure);

export async function trackEventClick(eventId: Id, clickType?: 'ticket' | 'phone' | 'website') {
  if (eventId && clickType) await rpc('event_track_click', { p_event_id: eventId, p_click_type: clickType });
}

export async function reportEvent({ eventId, reason, details }: { eventId: Id; reason: Id; details?: Id }) {
  if (!eventId || !reason) return refusal('Missing event ID or reason');
  return resultOf(
    rpc('event_report', { p_event_id: eventId, p_reason: reason, p_details: trimmed(details) }),
    friendlyFailure,
  );
}

export async function hasReportedEvent(eventId: Id): Promise<boolean> {
  const me = eventId && (await requireAuth().catch(() => null));
  if (!me) return false;
  const mine = supabase.from('event_reports').select('id').match({ event_id: eventId, reporter_id: me });
  const { data } = await answered(mine.limit(1));
  return Boolean(data?.length);
}

/** Credits for the contact; 0 is free. Where the fee can't be read it is 1, and a higher one is asked about again. */
export async function getEventUnlockFee(eventId: Id): Promise<number> {
  return eventId ? ((await rpc('event_get_unlock_fee', { p_event_id: eventId })).data ?? 1) : 1;
}

export async function checkEventUnlock(eventId: Id): Promise<{ unlocked: boolean }> {
  const state = eventId ? (await answered(rpc('event_check_unlock', { p_event_id: eventId }))).data : null;
  return state ?? { unlocked: false };
}

/** `maxFeeNc` is the price that was shown: a higher one is refused. */
export async function unlockEventContact(eventId: Id, maxFeeNc?: number | null) {
  if (!eventId) return refusal('Missing event ID');
  return resultOf(
    rpc('event_unlock_contact', { p_event_id: eventId, p_max_fee_nc: maxFeeNc ?? null }),
    friendlyFailure,
  );
}
