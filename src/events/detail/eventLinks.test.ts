import { expect, test } from 'vitest';
import { type CityEvent, type EventRow, normalizeEvent } from '@/lib/api/events/eventRecords';
import { hasContacts, stickyAction, ticketActions } from './eventLinks';

const HOUR_MS = 3_600_000;
const event = normalizeEvent({
  id: '1',
  address: 'Old Lane',
  has_location: true,
  ticket_url: 'https://tickets.test',
  payment_link: 'https://pay.test',
  // Nobody has said until when.
  event_occurrences: [{ starts_at: new Date(Date.now() - 4 * HOUR_MS).toISOString(), ends_at: null }],
} as EventRow) as CityEvent;

test.each([
  ['whose details are still sold', { status: 'live' }, true],
  ['that is over', { status: 'past' }, false],
  ['that was called off during its vote', { status: 'expired_review', calledOffAt: new Date().toISOString() }, false],
  ['that was removed', { status: 'removed' }, false],
] as const)('tickets for an event %s', (_, state, areSold) => {
  const shown = { ...event, ...state };
  expect([stickyAction(shown)?.label, ticketActions(shown).length, hasContacts(shown)]).toEqual(
    areSold ? ['ed_buy_tickets', 2, true] : [undefined, 0, false],
  );
});
