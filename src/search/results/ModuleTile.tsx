/*
 * Draws a module's icon tile in its own theme colours, with corners that grow with the size.
 */
import { IconTile } from '@/design/basics/IconTile';
import { glyphOf, themeOf } from './catalogueNames';

export function ModuleTile({ module, size }: { module: string; size: number }) {
  const { accent, tint } = themeOf(module);
  return <IconTile name={glyphOf(module, true)} size={size} radius={size * 0.3} color={accent} background={tint} />;
}
