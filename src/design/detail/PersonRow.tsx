/*
 * Shows a person's photo, or an icon in its place, beside the name and a wrapping row of whatever
 * children are passed in.
 */
import type { ReactNode } from 'react';
import { IconTile } from '../basics/IconTile';
import { Row, Stack } from '../basics/Stack';
import { Text } from '../basics/Text';
import { CachedImage } from '../media/CachedImage';
import { COLOR } from '../theme/theme';

/**
 * The radius is half the side, which makes a circle. The fallback icon takes its size from here as
 * well, so the name stays put without a photo.
 */
const FACE = { width: 52, height: 52, borderRadius: 26 };

/** Who stands behind a listing. The children are the chips that say how far to trust them. */
export function PersonRow({ name, photo, children }: { name: string; photo?: string | null; children: ReactNode }) {
  return (
    <Row gap="md" align="flex-start">
      <CachedImage
        small
        source={{ uri: photo }}
        style={FACE}
        fallback={<IconTile name="person" size={FACE.width} color={COLOR.muted} />}
      />
      <Stack grow gap="sm">
        <Text size="title" weight={800}>
          {name}
        </Text>
        <Row wrap gap="xs">
          {children}
        </Row>
      </Stack>
    </Row>
  );
}
