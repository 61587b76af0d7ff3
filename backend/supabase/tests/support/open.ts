/*
 * Lists what support leaves open to guests and banned people on purpose, and one column without
 * use, each with its reason.
 */
import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

export default {
  guestsCall: { support_ticket_create: 'whoever cannot sign in writes to support too' },
  call: { support_ticket_create: "a guest's ticket belongs to no account" },
  bannedAdd: { support_tickets: 'it is how a ban is appealed' },
  idle: {
    'support_tickets.assigned_to': 'the console has no field for it',
  },
} satisfies OpenOnPurpose;
