import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { CachedImage } from '@/design/media/CachedImage';
import { C, R, S, T } from '@/design/theme/moderation';
import type { EvidenceItem } from '../queues/cardModel';
import { Micro } from './labels';
import { ModText } from './ModText';
import { Press } from './Press';
import { useViewable } from './useViewable';

const THUMB = { width: 104, height: 76, borderRadius: R.blockSmall };

type Props = {
  items: EvidenceItem[];
  onOpen?(uri: string): void;
  /** Hears whether every picture can be seen. */
  onSeen?(isAllThere: boolean): void;
};

export function Evidence({ items, onOpen, onSeen }: Props) {
  const [loaded, setLoaded] = useState<string[]>([]);
  const isAllThere = items.every(({ label }) => loaded.includes(label));
  useEffect(() => {
    onSeen?.(isAllThere);
    return () => onSeen?.(false);
  }, [isAllThere, onSeen]);
  if (items.length === 0) return null;
  return (
    <Stack gap={S.s} style={{ marginTop: 10 }}>
      <Micro>Evidence · tap to enlarge</Micro>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={{ gap: S.sm }}>
        {items.map(({ label, uri }) => (
          <Press
            key={`${label}${uri}`}
            gap={S.xs}
            disabled={!uri}
            label={`${label || 'Evidence'}, ${uri ? 'tap to enlarge' : 'no image'}`}
            onPress={() => uri && onOpen?.(uri)}
            style={{ width: THUMB.width }}
          >
            <Thumb stored={uri} onLoad={() => setLoaded((labels) => [...new Set([...labels, label])])} />
            <ModText numberOfLines={2} style={T.rowMeta}>
              {label || 'Attachment'}
            </ModText>
          </Press>
        ))}
      </ScrollView>
    </Stack>
  );
}

function Thumb({ stored, onLoad }: { stored?: string | null; onLoad(): void }) {
  const { uri, attempt, ...viewable } = useViewable(stored);
  const placeholder = (
    <Stack center background={C.imgPlaceholder} border={C.imgPlaceholderBorder} style={THUMB}>
      <Icon name="image-outline" color={C.chevron} />
    </Stack>
  );
  // Identity documents must not stay on a moderator's phone.
  return (
    <CachedImage
      key={attempt}
      source={{ uri }}
      cachePolicy="memory"
      priority="high"
      fallback={placeholder}
      onLoad={() => {
        viewable.onLoad();
        onLoad();
      }}
      onError={viewable.onError}
      style={THUMB}
    />
  );
}
