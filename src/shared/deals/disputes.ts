import { refusalCode } from '@/design/language/friendlyError';
import { at, atf } from '@/design/texts/deals';
import type { Glyph } from '@/design/theme/icons';

/** What is read of a dispute about a rental or a sale to tell whose turn it is. */
export type DealDispute = {
  filed_against: string | null;
  response_text?: string | null;
  status: string;
  /** The end of the time to reply. */
  auto_close_at?: string | null;
};

type Dispute = DealDispute | null | undefined;

/** For the `catch` of a filing: "earlier" where a first try got through, whose words stand. */
export function filedEarlier(error: unknown): 'earlier' {
  if (refusalCode(error) !== 'filed_already') throw error;
  return 'earlier';
}

export const isLiveDispute = ({ status }: Pick<DealDispute, 'status'>) =>
  ['open', 'responded', 'under_review'].includes(status);

type Decided = { filed_by: string | null; status: string; resolution: string | null };

/** For whom a dispute was decided, as one side reads it; null while it is open. */
export function decisionWord({ filed_by, status, resolution }: Decided, uid: string, lang: string): string | null {
  if (isLiveDispute({ status })) return null;
  if (resolution === 'timed_out') return at('dsp_undecided', lang);
  if (resolution === 'split') return at('dsp_both_right', lang);
  const isForFiler = status !== 'dismissed' && resolution !== 'favour_accused';
  return at(isForFiler === (filed_by === uid) ? 'dsp_for_you' : 'dsp_for_other', lang);
}

const isUnanswered = (dispute: DealDispute) => !dispute.response_text?.trim();

/** A late reply is still taken, so the clock plays no part. */
export function disputeAwaitsMyReply(dispute: Dispute, uid: string | null | undefined): boolean {
  if (!dispute || !uid || dispute.filed_against !== uid) return false;
  return isUnanswered(dispute) && (dispute.status === 'open' || dispute.status === 'under_review');
}

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

function timeLeft(span: number, lang: string): string {
  const d = Math.floor(span / DAY);
  const h = Math.floor((span % DAY) / HOUR);
  const m = Math.max(1, Math.floor((span % HOUR) / MINUTE));
  return atf(d > 0 ? 'dsp_left_dh' : h > 0 ? 'dsp_left_hm' : 'dsp_left_m', lang, { d, h, m });
}

export type Countdown = { tone: 'neutral' | 'warning' | 'urgent' | 'closed'; icon: Glyph; text: string };

/** How the time to reply stands; null where no reply is awaited. */
export function disputeCountdown(
  dispute: Dispute,
  uid: string | null | undefined,
  lang: string,
  now: number,
): Countdown | null {
  if (!dispute || !isUnanswered(dispute)) return null;
  const isMine = Boolean(uid) && uid === dispute.filed_against;
  if (dispute.status === 'under_review')
    return {
      tone: 'closed',
      icon: 'shield-half-outline',
      text: at(isMine ? 'dsp_no_reply_you' : 'dsp_no_reply', lang),
    };

  const left = Date.parse(dispute.auto_close_at ?? '') - now;
  if (dispute.status !== 'open' || Number.isNaN(left)) return null;
  if (left <= 0) return { tone: 'closed', icon: 'hourglass-outline', text: at('dsp_window_closed', lang) };

  const text = atf(isMine ? 'dsp_reply_due' : 'dsp_waiting', lang, { left: timeLeft(left, lang) });
  if (left < 12 * HOUR) return { tone: 'urgent', icon: 'warning-outline', text };
  if (left < 48 * HOUR) return { tone: 'warning', icon: 'alert-circle-outline', text };
  return { tone: 'neutral', icon: 'time-outline', text };
}
