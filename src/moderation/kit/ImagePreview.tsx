/*
 * Shows one piece of evidence large over a dark backdrop, as a muted, autoplaying video or as a
 * photo. The uri's ending decides: .mp4, .mov or .webm in either letter case goes to the player,
 * the rest to `Photo`. Without a uri nothing is shown, so the parent opens and closes it by that
 * value.
 */
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import EventVideoPlayer from '@/design/media/EventVideoPlayer';
import { C, ON_INK, S, T } from '@/design/theme/moderation';
import { Modal } from '@/platform/Modal';
import { Picture } from '@/platform/Picture';
import { useViewable } from '@/shared/trust/useViewable';
import { IconButton } from './buttons';
import { ModText, useModT } from './ModText';

/**
 * Shared by the video, the photo and the photo's empty box.
 */
const SIZE = { width: '94%', height: '76%' } as const;

/** A photo or a video that is to be judged. */
export function ImagePreview({ uri, onClose }: { uri?: string | null; onClose(): void }) {
  const mt = useModT();
  if (!uri) return null;
  return (
    <Modal
      visible
      transparent
      statusBarTranslucent
      animationType="fade"
      accessibilityLabel={mt('Evidence')}
      onRequestClose={onClose}
    >
      <Tap role="none" grow center gap={S.base} background={C.previewBackdrop} pressedStyle={null} onPress={onClose}>
        {/\.(mp4|mov|webm)$/i.test(uri) ? (
          <EventVideoPlayer autoplay muted showMuteBtn videoUrl={uri} style={SIZE} />
        ) : (
          <Photo stored={uri} />
        )}
        <ModText style={[T.cardSub, { color: ON_INK.sub }]}>Tap anywhere to close</ModText>
      </Tap>
      <Stack style={{ position: 'absolute', top: 44, right: S.lg }}>
        <IconButton icon="close" label="Close preview" onPress={onClose} />
      </Stack>
    </Modal>
  );
}

/**
 * Until `useViewable` gives an address, an empty box of the same size holds the place, so the
 * closing hint doesn't jump. A changed `attempt` remounts the picture and loads it anew.
 */
function Photo({ stored }: { stored: string }) {
  const { uri, attempt, onLoad, onError } = useViewable(stored);
  return uri ? (
    <Picture
      key={attempt}
      source={{ uri }}
      contentFit="contain"
      cachePolicy="memory"
      onLoad={onLoad}
      onError={onError}
      style={SIZE}
    />
  ) : (
    <Stack style={SIZE} />
  );
}
