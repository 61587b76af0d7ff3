import { C } from '@/design/theme/admin';
import type { Figure } from '../../kit/Figures';

/** Which way a volume went. With nothing to compare it is flat. */
export function trendOf(deltaPct: number | null): Required<Pick<Figure, 'icon' | 'color'>> {
  if (!deltaPct) return { icon: 'remove', color: C.muted };
  return deltaPct > 0 ? { icon: 'arrow-up', color: C.success } : { icon: 'arrow-down', color: C.danger };
}

export function backlogColor(backlog: number) {
  if (backlog > 20) return C.danger;
  return backlog > 0 ? C.warning : C.muted;
}
