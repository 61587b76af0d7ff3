/*
 * Maps an application's status string to the words, colour and icon its employer sees, and to the
 * decision that can follow it.
 */
import { employerSide } from '@/design/texts/jobs/employerSide';
import type { Glyph } from '@/design/theme/icons';
import { C } from '@/design/theme/jobs';

type Words = { en: string; hi: string };
type Look = Words & { easy?: Words; color: string; icon: Glyph };

/** An application as its employer sees it. */
const APPLICANT_STATUS = {
  pending: { en: 'New', hi: 'नया', color: C.primary, icon: 'sparkles-outline' },
  viewed: { en: 'Seen', hi: 'देखा', color: C.text2, icon: 'eye-outline' },
  shortlisted: { ...employerSide.eax_shortlisted, color: C.info, icon: 'bookmark-outline' },
  hired: { ...employerSide.eax_hired, color: C.success, icon: 'checkmark-circle-outline' },
  rejected: { en: 'Declined', hi: 'मना किया', color: C.danger, icon: 'close-circle-outline' },
  withdrawn: { en: 'Withdrawn', hi: 'वापस लिया', color: C.text3, icon: 'exit-outline' },
} satisfies Record<string, Look>;

/**
 * A status without an entry takes the look of pending, so callers get a Look for an unknown string
 * too, reading New.
 */
export const applicantStatus = (status: string): Look =>
  APPLICANT_STATUS[status as keyof typeof APPLICANT_STATUS] ?? APPLICANT_STATUS.pending;

/**
 * The part of the statuses that an employer sets; pending, viewed and withdrawn come about in
 * other ways.
 */
export type Decision = 'shortlisted' | 'hired' | 'rejected';

/** A worker is shortlisted before being hired. */
export const nextStepOf = (status: string) =>
  ['shortlisted', 'hired', 'rejected'].includes(status) ? 'hired' : 'shortlisted';
/**
 * Withdrawn gives false here, since just the two closing decisions of the employer count.
 */
export const isFinal = (status: string) => status === 'hired' || status === 'rejected';
