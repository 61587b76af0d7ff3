import { expect, test } from 'vitest';
import { type CityEvent, type EventRow, normalizeEvent } from '@/lib/api/events/eventRecords';
import { hasContacts, stickyAction, ticketActions } from './eventLinks';

const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();
const event = normalizeEvent({
  id: '1',
  status: 'live',
  address: 'Old Lane',
  has_location: true,
  ticket_url: 'https://tickets.test',
  payment_link: 'https://pay.test',
} as EventRow) as CityEvent;

test.each([
  ['is still to come', { status: 'live', hours: [50] }, true],
  ['goes on after its first evening', { status: 'live', hours: [-50, 50] }, true],
  ['is over', { status: 'past', hours: [-50] }, false],
  ['was called off', { status: 'past', hours: [] }, false],
  ['was removed', { status: 'removed', hours: [50] }, false],
] as const)('tickets for an event that %s', (_, { status, hours }, areSold) => {
  const occurrences = hours.map((hour) => ({ starts_at: inHours(hour), ends_at: null }));
  const shown = { ...event, status, occurrences };
  expect([stickyAction(shown)?.label, ticketActions(shown).length, hasContacts(shown)]).toEqual(
    areSold ? ['ed_buy_tickets', 2, true] : [undefined, 0, false],
  );
});
