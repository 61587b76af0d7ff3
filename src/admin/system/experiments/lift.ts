import type { VariantResult } from '@/lib/api/admin/experiments';

type Rate = Pick<VariantResult, 'is_control' | 'conv_rate_pct'>;

/** By how many percent a variant converts better than the first control. Null where there is nothing to compare. */
export function liftOf(variant: Rate, all: readonly Rate[]): number | null {
  const control = all.find(({ is_control }) => is_control)?.conv_rate_pct;
  return control && !variant.is_control ? ((variant.conv_rate_pct - control) / control) * 100 : null;
}
