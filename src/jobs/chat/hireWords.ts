import { PAY_UNIT_OPTIONS } from '@/constants/jobs/cardOptions';
import { CATEGORY_CHAT_PROFILES, type Labelled } from '@/constants/jobs/categoryChatProfiles';
import { PAY_UNITS } from '@/constants/jobs/skillVocabulary';
import { at, atf } from '@/design/texts/jobs';
import type { HireUrgentAlert } from '@/lib/api/hireAlerts';
import type { HireMessage } from '@/lib/api/jobs/hireChat';
import { formatDate } from '@/lib/values/dates';
import { formatRupees } from '@/lib/values/numbers';
import { labelOf } from '../worker/skill/skillLabels';

export const labelIn = ({ label_en, label_hi }: Labelled, lang: string) => (lang === 'hi' && label_hi) || label_en;

export const rupeesOf = (paise: unknown) => formatRupees(Math.round(Number(paise) / 100));

/** "₹500 Per Day". A worker card knows more units than a deal; one that neither knows is shown as it is stored. */
export function formatPay(paise: unknown, unit: unknown, lang: string): string {
  if (!paise) return '—';
  const known = PAY_UNIT_OPTIONS.find(({ value }) => value === unit);
  const words = known ? labelIn(known, lang) : labelOf(PAY_UNITS, unit, lang) || unit;
  return [rupeesOf(paise), words].filter(Boolean).join(' ');
}

/** A message's words in the reader's language: those that a procedure wrote come in both. */
export const wordsOf = ({ content, metadata }: HireMessage, lang: string) =>
  String((lang === 'hi' && metadata?.content_hi) || content || '');

const FIELDS = Object.values(CATEGORY_CHAT_PROFILES).flatMap((profile) => [
  ...profile.scopingFields,
  ...profile.dealFields,
]);

export function prettyKey(key: string, lang: string): string {
  const field = FIELDS.find((each) => each.key === key);
  return field ? labelIn(field, lang) : key.replace(/_/g, ' ').replace(/^./, (first) => first.toUpperCase());
}

export function prettyValue(key: string, value: unknown, lang: string): string {
  if (typeof value === 'boolean') return at(value ? 'yes' : 'no', lang);
  const options = FIELDS.flatMap((field) => (field.key === key && field.options) || []);
  const chosen = options.find((option) => option.value === String(value));
  return chosen ? labelIn(chosen, lang) : String(value ?? '').trim();
}

const HIDDEN_KEYS = new Set([
  ...['event', 'category_group', 'role', 'source', 'application_id', 'job_card_id', 'card_id', 'conversation_id'],
  ...['engagement_id', 'worker_profile_id', 'user_id', 'neighborhood_id', 'content_hi'],
]);

/** The answers of a scoping form or the terms of a deal, as a person reads them. */
export const answerLines = (answers: Record<string, unknown> | null | undefined, lang: string) =>
  Object.entries(answers ?? {})
    .filter(([key]) => !HIDDEN_KEYS.has(key))
    .map(([key, value]) => ({
      key,
      label: key === 'neighborhood_name' ? at('hdcx_neighborhood', lang) : prettyKey(key, lang),
      value: prettyValue(key, value, lang),
    }))
    .filter(({ value }) => value !== '');

type Receipt = Pick<HireUrgentAlert, 'status' | 'callback_at' | 'seen_at' | 'delivered_at'>;

export function urgentReceiptLabel({ status, callback_at, seen_at, delivered_at }: Receipt, lang: string): string {
  switch (status) {
    case 'accepted':
      return at('hcx_urgent_request_accepted', lang);
    case 'rejected':
      return at('hcx_urgent_request_declined', lang);
    case 'expired':
      return at('hcx_urgent_request_no_response', lang);
    case 'paused': {
      const v = formatDate(callback_at, lang, { day: '2-digit', month: 'short', hour: '2-digit', minute: '2-digit' });
      return v ? atf('hcsx_urgent_request_available', lang, { v }) : at('hcx_urgent_request_paused', lang);
    }
    case 'ringing':
      if (seen_at) return at('hcx_urgent_request_seen_ringing', lang);
      return at(delivered_at ? 'hcx_urgent_request_delivered_ringing' : 'hcx_urgent_request_sent_ringing', lang);
  }
}

/** Why a ring wasn't sent, by the code in the backend's refusal. */
export function ringRefusal(said: string, lang: string): [title: string, message: string] {
  if (said.includes('limit_reached'))
    return [at('hcx_may_not_be_available', lang), at('hcx_you_ve_sent_3_urgent', lang)];
  if (said.includes('daily_cap_reached'))
    return [at('hcx_daily_limit_reached', lang), at('hcx_you_ve_sent_too_many', lang)];
  if (said.includes('cooldown'))
    return ['', atf('hcsx_please_wait_s_before_sending', lang, { secs: /\d+/.exec(said)?.[0] ?? 60 })];
  if (said.includes('card_unavailable')) return ['', at('hcx_takes_no_calls', lang)];
  if (said.includes('call_has_no_reason')) return ['', at('hcx_job_is_over', lang)];
  return [
    '',
    at(said.includes('conversation_closed') ? 'hcx_this_conversation_is_closed' : 'hcx_could_not_send_the_alert', lang),
  ];
}
