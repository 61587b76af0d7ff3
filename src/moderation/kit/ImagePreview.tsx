import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { C, ON_INK, S, T } from '@/design/theme/moderation';
import { Modal } from '@/platform/Modal';
import { Picture } from '@/platform/Picture';
import { IconButton } from './buttons';
import { ModText, useModT } from './ModText';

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
        <Picture source={{ uri }} contentFit="contain" cachePolicy="memory" style={{ width: '94%', height: '76%' }} />
        <ModText style={[T.cardSub, { color: ON_INK.sub }]}>Tap anywhere to close</ModText>
      </Tap>
      <Stack style={{ position: 'absolute', top: 44, right: S.lg }}>
        <IconButton icon="close" label="Close preview" onPress={onClose} />
      </Stack>
    </Modal>
  );
}
