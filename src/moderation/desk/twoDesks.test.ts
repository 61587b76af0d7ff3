/*
 * Checks, queue by queue, what happens when a moderator answers a card that an admin has decided
 * since the desk loaded it. A real store loads the desk, the admin's call goes straight to the
 * backend, and `recordDecision` then sends the answer with the old cards. The answer must be
 * refused without notifying anybody, and a refresh must drop the card. All cases share one backend
 * and run in turn, each on its own queue.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { setModLang } from '@/design/language/language';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../../backend/local/testing';
import { isOpen } from '../queues/cardModel';

const backend = await appBackend();
/**
 * These modules are imported only once the backend is up, as a static import would run before the
 * line above.
 */
const { supabase } = await import('@/lib/supabase');
const { QUEUES } = await import('../queues/moderatorQueues');
const { createConsoleStore } = await import('./consoleStore');
const { recordDecision } = await import('./recordDecision');
afterAll(() => backend.close());
beforeAll(async () => {
  // The refusal is matched against English words further down.
  setModLang('en');
  // The admin of the seed has posted some of these, and so would have to leave them to others.
  await backend.db.query(
    'update city_events set pioneer_id = null where pioneer_id in (select id from profiles where is_admin)',
  );
});

/** What an admin does in the console with the card's case, and the moderator's answer to the old card. */
const DECIDED_BEFORE = {
  verify: ['yes', 'admin_decide_level2_request', (id: string) => ({ p_request_id: id, p_approve: false })],
  pan: ['yes', 'admin_decide_pan_request', (id: string) => ({ p_request_id: id, p_approve: false, p_note: 'Blurred' })],
  disputes: [
    'favour_filer',
    'rentals_admin_resolve_dispute',
    (id: string) => ({ p_dispute_id: id, p_outcome: 'dismiss', p_resolution_note: 'Nothing was broken' }),
  ],
  events: ['no', 'admin_event_moderate', (id: string) => ({ p_event_id: id, p_action: 'approve' })],
  corrections: ['yes', 'admin_event_resolve_enrichment', (id: string) => ({ p_enrichment_id: id, p_action: 'reject' })],
  places: ['approve', 'admin_moderate_discover', (id: string) => ({ p_place_id: id, p_action: 'reject' })],
  reports: ['no', 'admin_discover_resolve_report', (id: string) => ({ p_report_id: id, p_resolution: 'dismiss' })],
  fixes: [
    'yes',
    'admin_discover_resolve_correction',
    (id: string) => ({ p_correction_id: id, p_resolution: 'reject' }),
  ],
} as const;

test.each(Object.keys(DECIDED_BEFORE) as (keyof typeof DECIDED_BEFORE)[])(
  'a card of %s that an admin has decided meanwhile is refused, and leaves the desk',
  async (queueId) => {
    const { data } = await supabase.auth.signInWithPassword({ email: 'moderator@nuvato.test', password: PASSWORD });
    const desk = createConsoleStore({ profile: data.user, cityId: 'prayagraj' });
    // The cards are taken from the store before the admin acts and aren't read again, which makes
    // the moderator's answer late.
    await desk.loadAll();
    const admin = await backend.as('admin@nuvato.test');
    const cards = desk.get().state[queueId].rows;
    const card = cards.find(isOpen);
    const [vote, procedure, argumentsFor] = DECIDED_BEFORE[queueId];
    const decided = await admin.rpc(procedure, argumentsFor(card?.id ?? '') as never);
    // Without this check, a failed admin call would leave the card open and the test would prove
    // nothing about refusals.
    expect(decided).toMatchObject({ error: null, data: { ok: true } });

    const told = async () => (await backend.db.query('select count(*)::int from notifications')).rows;
    // Counted after the admin's decision, so that notifications from that decision don't blur the
    // comparison.
    const before = await told();
    const onRefused = vi.fn();
    const toast = await recordDecision({
      queue: QUEUES[queueId],
      cards,
      action: { id: vote, label: 'Answer', kind: 'primary' },
      ids: [card?.id ?? ''],
      reason: 'Looks right to me',
      onDecided: () => {},
      onRefused,
    });
    expect(toast.tone).toBe('warn');
    // The message is the first failure's text, so it must name the reason and not be some general
    // error.
    expect(toast.message).toMatch(/decided|reviewed|closed|ended/);
    expect(await told()).toEqual(before);
    // `recordDecision` calls this only for failures other than being offline, so the refusal did
    // come from an answer.
    expect(onRefused).toHaveBeenCalled();
    // This load is forced; a plain `loadQueue` would return early, as the queue was read less than
    // a minute ago.
    await desk.refreshQueue(queueId);
    expect(desk.get().state[queueId].rows.map(({ id }) => id)).not.toContain(card?.id);
  },
);
