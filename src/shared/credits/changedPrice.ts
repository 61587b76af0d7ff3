/**
 * The new price where a payment was refused because it has risen; else null. The refusal may have been answered or raised,
 * and worded by an area.
 */
export function changedPrice(outcome: unknown): number | null {
  const { error, message, cause } = Object(outcome);
  const [, price] = /price_changed\D*(\d+)/.exec(`${error} ${message}`) ?? [];
  if (price) return Number(price);
  return cause ? changedPrice(cause) : null;
}
