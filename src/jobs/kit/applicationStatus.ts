import type { Glyph } from '@/design/theme/icons';
import type { Tone } from '@/design/theme/jobs';

const LOOKS = {
  pending: { tone: 'info', icon: 'hourglass-outline' },
  viewed: { tone: 'info', icon: 'eye-outline' },
  shortlisted: { tone: 'purple', icon: 'bookmark-outline' },
  hired: { tone: 'success', icon: 'checkmark-circle-outline' },
  rejected: { tone: 'neutral', icon: 'close-circle-outline' },
  withdrawn: { tone: 'neutral', icon: 'arrow-undo-outline' },
} satisfies Record<string, { tone: Tone; icon: Glyph }>;
type Status = keyof typeof LOOKS;

export const isApplicationStatus = (status?: string | null): status is Status => Object.hasOwn(LOOKS, status ?? '');

/** How an application's state looks in a list. One that the app doesn't know is still waiting. */
export function applicationLook(given?: string | null) {
  const status = isApplicationStatus(given) ? given : 'pending';
  return { status, ...LOOKS[status] };
}
