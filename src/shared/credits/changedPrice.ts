/** The new price where a payment was refused because it has risen, whether that was answered or raised; else null. */
export function changedPrice({ error = '', fee_nc }: { error?: string; fee_nc?: unknown }): number | null {
  if (!error.startsWith('price_changed')) return null;
  const price = Number(fee_nc ?? /\d+/.exec(error)?.[0]);
  return Number.isFinite(price) ? price : null;
}
