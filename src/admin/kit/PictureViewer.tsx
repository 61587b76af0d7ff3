import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Row, Stack } from '@/design/basics/Stack';
import { CachedImage } from '@/design/media/CachedImage';
import { ZoomableImage } from '@/design/media/ZoomableImage';
import { C, R, S, VEIL } from '@/design/theme/admin';
import { openLink } from '@/platform/openLink';
import { AdminText } from './AdminText';
import { Button, IconButton } from './Button';
import { Layer } from './Layer';
import { Press } from './Press';

// Identity documents are among these pictures, so none is cached on the phone's storage.
type Picture = { uri: string | null | undefined; label?: string };

/** A picture over the whole screen, to zoom into. It is open while it has an address. */
export function PictureViewer({ uri, label = 'Picture', onClose }: Picture & { onClose(): void }) {
  const { top } = useSafeAreaInsets();
  return (
    <Layer visible={!!uri} label={label} onClose={onClose}>
      <Stack grow background={C.ink} style={{ paddingTop: top }}>
        <Row gap={S.md} pad={S.lg}>
          <AdminText grow look="screenTitle" color={C.onInk} numberOfLines={1}>
            {label}
          </AdminText>
          <Button size="sm" icon="open-outline" label="Open" onPress={() => uri && openLink(uri)} />
          <IconButton icon="close" tint={C.onInk} bg={VEIL.onInk} accessibilityLabel="Close" onPress={onClose} />
        </Row>
        <Stack grow style={{ overflow: 'hidden' }}>
          {uri ? <ZoomableImage active isPrivate uri={uri} label={label} onHold={() => {}} /> : null}
        </Stack>
      </Stack>
    </Layer>
  );
}

type ThumbnailProps = Picture & {
  side?: number;
  /** Shows all of the picture where it doesn't fill the square, as for a document. */
  whole?: boolean;
};

/** A small picture that opens the viewer. Without an address it is an empty tile. */
export function Thumbnail({ uri, label = 'Picture', side = 96, whole }: ThumbnailProps) {
  const [isOpen, setOpen] = useState(false);
  const tile = { width: side, height: side };
  return (
    <>
      <Press radius={R.md} background={C.fill} label={label} disabled={!uri} onPress={() => setOpen(true)} style={tile}>
        {uri ? (
          <CachedImage source={{ uri }} cachePolicy="memory" contentFit={whole ? 'contain' : 'cover'} style={tile} />
        ) : null}
      </Press>
      <PictureViewer uri={isOpen ? uri : null} label={label} onClose={() => setOpen(false)} />
    </>
  );
}
