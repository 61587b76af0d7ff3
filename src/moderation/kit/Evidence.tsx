/*
 * Shows the evidence of a case as a row of thumbnails that open on a tap, and tracks whether the
 * moderator could see them. Each thumbnail reports its stored uri once it can be viewed, and
 * `useAllSeen` turns those reports into the one answer that `onSeen` hears. A picture that fails
 * can be tried again from its own thumbnail.
 */
import { ScrollView } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { CachedImage } from '@/design/media/CachedImage';
import { C, R, S, T } from '@/design/theme/moderation';
import { useAllSeen } from '@/shared/trust/useAllSeen';
import { useViewable } from '@/shared/trust/useViewable';
import type { EvidenceItem } from '../queues/cardModel';
import { Micro } from './labels';
import { ModText } from './ModText';
import { Press } from './Press';

/**
 * Shared by the picture and its placeholder, so the row keeps its shape while pictures load or
 * fail.
 */
const THUMB = { width: 104, height: 76, borderRadius: R.blockSmall };

type Props = {
  items: EvidenceItem[];
  onOpen?(uri: string): void;
  /** Hears whether every picture can be seen. */
  onSeen?(isAllThere: boolean): void;
};

export function Evidence({ items, onOpen, onSeen }: Props) {
  // Must stay above the early return, since hooks have to run in the same order on each render.
  const markSeen = useAllSeen(
    items.map(({ uri }) => uri),
    onSeen,
  );
  if (items.length === 0) return null;
  return (
    <Stack gap={S.s} style={{ marginTop: 10 }}>
      <Micro>Evidence · tap to enlarge</Micro>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={{ gap: S.sm }}>
        {items.map((item) => (
          <Thumb key={`${item.label}${item.uri}`} item={item} onOpen={onOpen} onSeen={markSeen} />
        ))}
      </ScrollView>
    </Stack>
  );
}

type ThumbProps = { item: EvidenceItem; onOpen?(uri: string): void; onSeen(uri: string): void };

function Thumb({ item: { label, uri: stored }, onOpen, onSeen }: ThumbProps) {
  // `stored` is the address the item carries, `uri` the one to draw. Reports use `stored`, because
  // that is what `useAllSeen` was given. `attempt` is the image's key, so a new attempt mounts a
  // fresh image.
  const { uri, attempt, isLost, ...on } = useViewable(stored, () => stored && onSeen(stored));
  const placeholder = (
    <Stack center background={C.imgPlaceholder} border={C.imgPlaceholderBorder} style={THUMB}>
      <Icon name={isLost ? 'refresh' : 'image-outline'} color={C.chevron} />
    </Stack>
  );
  // One press has two meanings: a lost picture is tried again, any other opens by its stored uri.
  // Without a stored uri it is disabled.
  return (
    <Press
      gap={S.xs}
      disabled={!stored}
      label={`${label || 'Evidence'}, ${isLost ? 'tap to try again' : stored ? 'tap to enlarge' : 'no image'}`}
      onPress={() => (isLost ? on.tryAgain() : stored && onOpen?.(stored))}
      style={{ width: THUMB.width }}
    >
      {/* Identity documents must not stay on a moderator's phone. */}
      <CachedImage
        key={attempt}
        source={{ uri }}
        cachePolicy="memory"
        priority="high"
        fallback={placeholder}
        onLoad={on.onLoad}
        onError={on.onError}
        style={THUMB}
      />
      <ModText numberOfLines={2} style={T.rowMeta}>
        {label || 'Attachment'}
      </ModText>
      {isLost && (
        <ModText numberOfLines={3} style={[T.rowMeta, { color: C.dangerInk }]}>
          Didn't load. Try again
        </ModText>
      )}
    </Press>
  );
}
