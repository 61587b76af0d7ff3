/*
 * Shows an offer's picture, or a tinted box with a gift icon as its fallback. Both use the same
 * box style, so the layout doesn't shift; at height 80 the icon is 32.
 */
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { CachedImage } from '@/design/media/CachedImage';
import { MODULE, RADIUS } from '@/design/theme/theme';

export function OfferPicture({ uri, height }: { uri: string | null; height: number }) {
  const box = { height, borderRadius: RADIUS.sm };
  return (
    <CachedImage
      source={{ uri }}
      style={box}
      fallback={
        <Stack center background={MODULE.offers.tint} style={box}>
          <Icon name="gift-outline" size={height * 0.4} color={MODULE.offers.accent} />
        </Stack>
      }
    />
  );
}
