import type { TextValues } from '@/design/language/text';
import type { TextKey } from '@/design/texts/wallet';
import { type EarningsGate, formatINR } from '@/lib/api/earnings';

const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

/** "2025-03" gives "Mar 2025". */
export function prettyMonth(key?: string | null): string {
  if (!key || key.length < 7) return key ?? '';
  const [year, month] = key.split('-');
  return `${MONTHS[Math.min(Math.max(Number(month) - 1 || 0, 0), 11)]} ${year}`;
}

/** The next thing to do before earnings can be withdrawn. */
export function withdrawNote(withdrawable: number, gate: Partial<EarningsGate>): [TextKey, TextValues?] | null {
  if (withdrawable <= 0) return null;
  if (gate.level2 === false) return ['we_note_level2'];
  if (gate.pan_required && gate.pan_status !== 'APPROVED')
    return [gate.pan_status === 'PENDING' ? 'we_note_pan_pending' : 'we_note_pan_add'];
  if (gate.meets_min !== false) return null;
  const least = gate.min_inr || 100;
  return ['we_note_min', { short: formatINR(Math.max(0, least - withdrawable)), min: formatINR(least) }];
}
