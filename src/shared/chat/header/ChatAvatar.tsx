import { IconTile } from '@/design/basics/IconTile';
import { Stack } from '@/design/basics/Stack';
import { CachedImage } from '@/design/media/CachedImage';
import type { Glyph } from '@/design/theme/icons';
import { COLOR } from '@/design/theme/theme';

export type ChatAvatarProps = { avatarUrl?: string | null; icon?: Glyph; iconColor?: string; isOnline?: boolean };

const ROUND = { width: 40, height: 40, borderRadius: 20 };
const DOT = { position: 'absolute', right: 0, bottom: 0, width: 12, height: 12, borderWidth: 2 } as const;

export function ChatAvatar({ avatarUrl, icon = 'person', iconColor = COLOR.brand, isOnline }: ChatAvatarProps) {
  const tile = <IconTile name={icon} color={iconColor} background={`${iconColor}20`} />;
  return (
    <Stack>
      {avatarUrl ? <CachedImage small source={{ uri: avatarUrl }} style={ROUND} fallback={tile} /> : tile}
      {isOnline && <Stack radius={6} background={COLOR.success} border={COLOR.surface} style={DOT} />}
    </Stack>
  );
}
