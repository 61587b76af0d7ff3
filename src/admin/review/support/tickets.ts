/*
 * Holds the words and rules that the support list and the ticket sheet share: statuses with their
 * tones, filter choices, category names, and helpers for dates, links and mail drafts. Lookups of
 * a status or category fall back to something that can be shown, whereas the checks on addresses
 * refuse what does not fit.
 */
import type { Tone } from '@/design/theme/admin';
import type { SupportTicket } from '@/lib/api/admin/supportTickets';

type Status = { value: string; label: string; tone: Tone };
/**
 * Named on its own because it is both the first status of the list and the fallback of statusOf.
 */
const NEW: Status = { value: 'new', label: 'New', tone: 'warn' };

export const SUPPORT_STATUS: Status[] = [
  NEW,
  { value: 'in_progress', label: 'In progress', tone: 'identity' },
  { value: 'waiting_user', label: 'Waiting', tone: 'identity' },
  { value: 'resolved', label: 'Resolved', tone: 'ok' },
  { value: 'spam', label: 'Spam', tone: 'bad' },
];
/**
 * A status that the list does not know is shown as New instead of breaking the screen.
 */
export const statusOf = (key: string) => SUPPORT_STATUS.find(({ value }) => value === key) ?? NEW;

export const SUPPORT_FILTERS = [{ value: 'all', label: 'All' }, ...SUPPORT_STATUS];

/**
 * A Map finds only its own entries; a plain object would also answer to inherited keys such as
 * 'constructor'.
 */
const SUPPORT_CATEGORIES = new Map(
  Object.entries({
    general: 'General',
    account: 'Account',
    payment: 'Payment / NC',
    listing: 'Listing',
    job: 'Job',
    dispute: 'Dispute',
    privacy: 'Privacy',
    bug: 'Bug',
    other: 'Other',
    complaint: 'Complaint',
    suggestion: 'Suggestion',
    feature_request: 'Feature request',
    refund_request: 'Refund',
    verification: 'Verification',
    safety: 'Safety',
    spam_abuse: 'Spam/abuse',
  }),
);
/**
 * An unknown category shows its raw key.
 */
export const categoryLabel = (key: string) => SUPPORT_CATEGORIES.get(key) ?? key;

/** The day on the phone's calendar, as YYYY-MM-DD. */
export const ymd = (date: Date | null) =>
  date &&
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, '0')).join('-');

/** Anybody may send a ticket, so nothing of it is opened but a web address. */
export const isWebAddress = (address: string | null): address is string => /^https?:\/\//i.test(address ?? '');

type Letter = Pick<SupportTicket, 'email' | 'name' | 'subject' | 'message' | 'ticket_code'>;

/** The draft of an answer. Null for anything but one plain address, which could add recipients to the link. */
export function replyLink({ email, name, subject, message, ticket_code }: Letter) {
  // Exactly one @ is allowed. Commas, semicolons, ?, & and spaces are refused, as they could end
  // the address or start another one.
  if (!/^[^@,;?&\s]+@[a-z0-9.-]+$/i.test(email)) return null;
  // Each side is encoded by itself, so the @ stays literal while a plus sign becomes %2B.
  const to = email.split('@').map(encodeURIComponent).join('@');
  // The answer goes between greeting and signature; the sender's message is quoted below the rule
  // of twelve dashes.
  const body = [`Hi ${name},`, '', '— Nuvato Support', '', '─'.repeat(12), message].join('\n');
  // Encoding keeps an & or a line break in the ticket's text inside its own field of the link.
  return `mailto:${to}?subject=${encodeURIComponent(`Re: ${subject} [${ticket_code}]`)}&body=${encodeURIComponent(body)}`;
}
