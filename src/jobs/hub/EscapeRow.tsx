/*
 * Wraps the shared list row in a bordered card with a tinted icon.
 */
import { ListRow } from '@/design/basics/ListRow';
import type { Glyph } from '@/design/theme/icons';
import { C, R, S, withTap } from '../kit/jobsKit';

type Props = { icon?: Glyph; color?: string; title: string; body?: string | null; onPress?: () => void };

/** A card of one row that leads somewhere. */
export function EscapeRow({ icon, color = C.primary, title, body, onPress }: Props) {
  // The tint appends an alpha to the colour, so callers must pass six-digit hex. Without onPress
  // none is handed on, rather than a wrapped undefined.
  return (
    <ListRow
      {...{ icon, color, title }}
      background={C.card}
      subtitle={body}
      tint={`${color}18`}
      padX={S.md}
      padY={S.md}
      radius={R.lg}
      border={C.border}
      onPress={onPress && withTap(onPress)}
    />
  );
}
