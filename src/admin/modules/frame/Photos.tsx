/*
 * Draws pictures in two ways: a strip that scrolls sideways through a list of photos, and a single
 * square that falls back to an icon. Both accept null or undefined, so a caller can pass on a
 * missing value as it is.
 */
import { ScrollView } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { CachedImage } from '@/design/media/CachedImage';
import { C, R, S } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import { Thumbnail } from '../../kit/PictureViewer';

type StripProps = { photos: readonly string[] | null | undefined; side?: number; whole?: boolean };

/** Photos side by side, each of which opens the viewer. Nothing without any. */
export function PhotoStrip({ photos, side = 110, whole }: StripProps) {
  if (!photos?.length) return null;
  // The place in the list is the key, so a uri that occurs twice still gets two thumbnails.
  return (
    <ScrollView horizontal style={{ flexGrow: 0, flexShrink: 0 }} contentContainerStyle={{ gap: S.sm }}>
      {[...photos.entries()].map(([place, uri]) => (
        <Thumbnail key={place} uri={uri} side={side} whole={whole} label={`Photo ${place + 1}`} />
      ))}
    </ScrollView>
  );
}

type Props = { uri: string | null | undefined; icon: Glyph; side?: number; radius?: number };

/** A picture that takes no presses, for use inside a row that does. */
export function PictureOrIcon({ uri, icon, side = 52, radius = R.md }: Props) {
  // Frame and picture share this size. At the default side of 52 the icon is drawn at 52 × 0.42,
  // about 22.
  const tile = { width: side, height: side };
  return (
    <Stack center radius={radius} background={C.fill} style={[tile, { overflow: 'hidden' }]}>
      {uri ? <CachedImage source={{ uri }} style={tile} /> : <Icon name={icon} size={side * 0.42} color={C.faint} />}
    </Stack>
  );
}
