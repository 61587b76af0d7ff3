/*
 * Gives a form's accent and tint, each falling back on its own to a brand colour when unset.
 */
import { useFormAccent } from '@/design/forms/formAccent';
import { COLOR } from '@/design/theme/theme';

export function useFormColors() {
  const { accent, tint } = useFormAccent();
  return { accent: accent ?? COLOR.brandDeep, tint: tint ?? COLOR.brandTint };
}
