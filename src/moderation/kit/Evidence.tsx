import { ScrollView } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { CachedImage } from '@/design/media/CachedImage';
import { C, R, S, T } from '@/design/theme/moderation';
import type { EvidenceItem } from '../queues/cardModel';
import { Micro } from './labels';
import { ModText } from './ModText';
import { Press } from './Press';

const THUMB = { width: 104, height: 76, borderRadius: R.blockSmall };

export function Evidence({ items, onOpen }: { items: EvidenceItem[]; onOpen?(uri: string): void }) {
  if (items.length === 0) return null;
  const placeholder = (
    <Stack center background={C.imgPlaceholder} border={C.imgPlaceholderBorder} style={THUMB}>
      <Icon name="image-outline" color={C.chevron} />
    </Stack>
  );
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
            {/* Identity documents must not stay on a moderator's phone. */}
            <CachedImage source={{ uri }} cachePolicy="memory" fallback={placeholder} style={THUMB} />
            <ModText numberOfLines={2} style={T.rowMeta}>
              {label || 'Attachment'}
            </ModText>
          </Press>
        ))}
      </ScrollView>
    </Stack>
  );
}
