/*
 * Turns raw job values into the short texts shown on the admin screens.
 */
import type { AdminJobRow } from '@/lib/api/admin/jobRow';

export const shortId = (id: string | null) => id?.slice(0, 8) ?? '—';

/** A role of "*" is the group itself. */
export const categoryName = ({ category_group, role }: { category_group: string; role: string }) =>
  `${category_group} / ${role === '*' ? 'all roles' : role}`;

export const signed = (amount: number) => (amount > 0 ? `+${amount}` : String(amount));

export function payText({
  payMinPaise,
  payMaxPaise,
  payUnit,
}: Pick<AdminJobRow, 'payMinPaise' | 'payMaxPaise' | 'payUnit'>) {
  const low = Math.round(payMinPaise / 100);
  const high = Math.round(payMaxPaise / 100);
  if (!low && !high) return '—';
  // A range needs two different non-zero amounts: 50000 and 80000 paise give ₹500–800, while 0 and
  // 80000 give ₹800.
  return `₹${low && high && low !== high ? `${low}–${high}` : high || low}${payUnit && `/${payUnit}`}`;
}
