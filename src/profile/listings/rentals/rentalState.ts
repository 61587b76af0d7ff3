import { indiaDay } from '@/lib/values/dates';

type Rental = { is_active: boolean; active_until: string | null };

/** `active_until` is a day in India, and the listing is live through it. */
export function rentalState({ is_active, active_until }: Rental, now: Date) {
  if (active_until && active_until < indiaDay(now)) return 'EXPIRED';
  return is_active ? 'ACTIVE' : 'INACTIVE';
}

/** In its last three days a listing can be renewed, and loses none of them by that. */
export const endsSoon = ({ active_until }: Rental, now: Date) =>
  Boolean(active_until && active_until <= indiaDay(now.getTime() + 2 * 86_400_000));
