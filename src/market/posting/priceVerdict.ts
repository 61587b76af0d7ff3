/** How a price compares with the middle half of the prices of similar things. */
export function priceVerdict(price: number, p25?: number | null, p75?: number | null) {
  if (!(price > 0 && p25 && p75)) return null;
  if (price > p75) return price > 2 * p75 ? 'spcx_very_high_double_check' : 'spcx_above_typical_may_get_fewer';
  if (price < p25) return price < p25 / 2 ? 'spcx_very_low_may_look_like' : 'spcx_below_typical_fine_if_intentional';
  return 'spcx_looks_competitive';
}
