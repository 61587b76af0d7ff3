import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { CachedImage } from '@/design/media/CachedImage';
import { ZoomableImage } from '@/design/media/ZoomableImage';
import { C, R, S, VEIL } from '@/design/theme/admin';
import { signedFile } from '@/lib/api/verification/identityMedia';
import { openLink } from '@/platform/openLink';
import { useViewable } from '@/shared/trust/useViewable';
import { AdminText } from './AdminText';
import { Button, IconButton } from './Button';
import { Layer } from './Layer';
import { Press } from './Press';

// Identity documents are among these pictures, so none is cached on the phone's storage. All are given by their stored
// address: the one at which such a document opens lives ten minutes, and a console stays open for longer.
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
          <Button
            size="sm"
            icon="open-outline"
            label="Open"
            onPress={async () => uri && openLink(await signedFile(uri))}
          />
          <IconButton icon="close" tint={C.onInk} bg={VEIL.onInk} accessibilityLabel="Close" onPress={onClose} />
        </Row>
        <Stack grow style={{ overflow: 'hidden' }}>
          {uri ? <Whole key={uri} stored={uri} label={label} /> : null}
        </Stack>
      </Stack>
    </Layer>
  );
}

function Whole({ stored, label }: { stored: string; label: string }) {
  const { uri, attempt, onError } = useViewable(stored);
  if (!uri) return null;
  return <ZoomableImage key={attempt} active isPrivate uri={uri} label={label} onHold={() => {}} onError={onError} />;
}

type ThumbnailProps = Picture & {
  side?: number;
  /** Shows all of the picture where it doesn't fill the square, as for a document. */
  whole?: boolean;
  /** Somebody waits for it, so it is loaded also below the screen. */
  onSeen?(): void;
};

/** A small picture that opens the viewer. Without an address it is an empty tile. */
export const Thumbnail = (props: ThumbnailProps) => <Tile key={props.uri} {...props} />;

function Tile({ uri: stored, label = 'Picture', side = 96, whole, onSeen }: ThumbnailProps) {
  const [isOpen, setOpen] = useState(false);
  const { uri, attempt, isLost, ...on } = useViewable(stored, onSeen);
  const tile = { width: side, height: side };
  return (
    <>
      <Press
        radius={R.md}
        background={C.fill}
        label={isLost ? `${label} didn't load. Try again` : label}
        disabled={!stored}
        onPress={() => (isLost ? on.tryAgain() : setOpen(true))}
        style={tile}
      >
        <CachedImage
          key={attempt}
          source={{ uri }}
          cachePolicy="memory"
          priority={onSeen && 'high'}
          fallback={<Stack style={tile} />}
          contentFit={whole ? 'contain' : 'cover'}
          onLoad={on.onLoad}
          onError={on.onError}
          style={tile}
        />
        {isLost && (
          <Stack center gap={S.xs} style={StyleSheet.absoluteFill}>
            <Icon name="refresh" size={18} color={C.muted} />
            {side > 100 && <AdminText look="meta">Didn't load. Try again</AdminText>}
          </Stack>
        )}
      </Press>
      <PictureViewer uri={isOpen ? stored : null} label={label} onClose={() => setOpen(false)} />
    </>
  );
}
