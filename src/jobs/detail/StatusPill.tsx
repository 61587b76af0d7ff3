import { Pill } from '@/design/basics/Pill';
import { type TextKey, useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE } from '@/design/theme/theme';

type StatusTone = { text: TextKey; color: string; background: string; icon?: Glyph };

const JOBS = { color: MODULE.jobs.dark, background: MODULE.jobs.tint };
const GOOD = { color: COLOR.successDark, background: COLOR.successTint };
const OVER = { color: COLOR.body, background: COLOR.fill };

const PENDING: StatusTone = { text: 'jcd_app_pending', color: COLOR.warn, background: COLOR.warnTint, icon: 'time' };
const APPLICATION_TONES: Record<string, StatusTone | undefined> = {
  viewed: { text: 'jcd_app_viewed', color: MODULE.news.dark, background: MODULE.news.tint, icon: 'eye' },
  shortlisted: { text: 'jcd_app_shortlisted', ...JOBS, icon: 'star' },
  hired: { text: 'jcd_app_hired', ...GOOD, icon: 'checkmark-circle' },
  rejected: { text: 'jcd_app_rejected', ...OVER, icon: 'close-circle' },
  withdrawn: { text: 'jcd_app_withdrawn', ...OVER, icon: 'arrow-undo' },
};
export const appTone = (status: string) => APPLICATION_TONES[status] ?? PENDING;

const ACTIVE: StatusTone = { text: 'jcd_eng_active', ...JOBS };
const ENGAGEMENT_TONES: Record<string, StatusTone | undefined> = {
  completed: { text: 'jcd_eng_completed', ...GOOD },
  disputed: { text: 'jcd_eng_disputed', color: COLOR.escalated, background: COLOR.escalatedTint },
  cancelled: { text: 'jcd_eng_cancelled', ...OVER },
};
export const engTone = (status: string) => ENGAGEMENT_TONES[status] ?? ACTIVE;

export function StatusPill({ tone: { text, ...look } }: { tone: StatusTone }) {
  const t = useText();
  return <Pill label={t(text)} {...look} style={{ alignSelf: 'center' }} />;
}
