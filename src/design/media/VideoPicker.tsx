import { showAlert } from '@/platform/alert';
import { pick } from '@/platform/picker';
import { Button } from '../basics/Button';
import { Icon } from '../basics/Icon';
import { Row } from '../basics/Stack';
import { Tap } from '../basics/Tap';
import { Text } from '../basics/Text';
import { a11yLabel } from '../language/labels';
import { useText } from '../texts/common';
import { COLOR, RADIUS, SPACE } from '../theme/theme';

/** `duration` is in whole seconds. */
export type PickedVideo = { uri: string; fileName: string; mimeType: string; sizeMB: number; duration: number };

type Props = {
  video: PickedVideo | null;
  onChange: (video: PickedVideo | null) => void;
  mostSeconds: number;
  mostMB: number;
  color: string;
};

const MEGABYTE = 1_048_576;
// Phones cut a video off a moment too late.
const GRACE_SECONDS = 5;

/** The one video of a form. */
export function VideoPicker({ video, onChange, mostSeconds, mostMB, color }: Props) {
  const t = useText();

  async function choose() {
    try {
      const [picked] = await pick('gallery', { kinds: ['videos'], quality: 0.7, mostSeconds });
      if (!picked) return;
      const sizeMB = (picked.fileSize ?? 0) / MEGABYTE;
      const duration = Math.round((picked.duration ?? 0) / 1000);
      if (sizeMB > mostMB) return showAlert(t('pd_too_large'), t('pd_too_large_msg', { mb: mostMB }));
      if (duration > mostSeconds + GRACE_SECONDS)
        return showAlert(t('pd_too_long'), t('pd_too_long_msg', { seconds: mostSeconds }));
      onChange({
        uri: picked.uri,
        fileName: picked.fileName || `video_${Date.now()}.mp4`,
        mimeType: picked.mimeType || 'video/mp4',
        sizeMB,
        duration,
      });
    } catch (error) {
      console.warn('[VideoPicker]', (error as Error).message);
      showAlert(t('error'), t('pd_video_pick_failed'));
    }
  }

  if (!video)
    return (
      <Button
        look="text"
        size="large"
        icon="videocam"
        iconSize={24}
        label={t('pd_pick_video')}
        text={{ size: 'body' }}
        color={color}
        border={COLOR.faint}
        radius={RADIUS.sm}
        onPress={choose}
        style={{ borderStyle: 'dashed' }}
      />
    );
  return (
    <Row
      gap="md"
      radius={RADIUS.sm}
      background={COLOR.bg}
      border={COLOR.line}
      style={{ minHeight: 56, paddingLeft: SPACE.lg }}
    >
      <Icon name="videocam" size={24} color={color} />
      <Text grow weight={800}>{`${video.duration}s · ${video.sizeMB.toFixed(1)}MB`}</Text>
      <Tap center label={a11yLabel('a11y_delete')} onPress={() => onChange(null)}>
        <Icon name="trash-outline" tone="dangerDark" />
      </Tap>
    </Row>
  );
}
