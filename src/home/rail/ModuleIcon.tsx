/*
 * Draws a module's glyph in its accent color and shape, on the module's tint unless the caller
 * gives another background, as the rail's tiles do.
 */
import type { ItemModule } from '@/constants/modules';
import { IconTile } from '@/design/basics/IconTile';
import { glyph } from '@/design/theme/icons';
import { MODULE } from '@/design/theme/theme';

type Props = { module: ItemModule; size?: number; iconSize?: number; background?: string };

export function ModuleIcon({ module, size = 40, iconSize = 22, background = MODULE[module].tint }: Props) {
  const { accent, shape } = MODULE[module];
  return <IconTile name={glyph(module, true)} radius={shape} color={accent} {...{ size, iconSize, background }} />;
}
