import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useReturnedPhoto } from '@/design/forms/useFormState';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { CachedImage } from '@/design/media/CachedImage';
import { type TextKey, useText } from '@/design/texts/verification';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { showAlert } from '@/platform/alert';
import { mayUseCamera, type Picked, pick } from '@/platform/picker';

type Props = {
  /** The back camera takes a document, which is then cropped; the front one a selfie. */
  camera: 'back' | 'front';
  photo?: Picked;
  onPhoto(photo: Picked): void;
  icon: Glyph;
  title: string;
  sub: string;
  disabled: boolean;
  retake?: TextKey;
  /** Why the camera is needed, for people who have refused it. */
  refused?: TextKey;
  previewHeight?: number;
};

const DONE = { background: COLOR.successTint, border: COLOR.success };

/** A photo that is taken now. There is no way to a stored one, which could be anybody's. */
export function CaptureRow({ camera, photo, onPhoto, icon, title, sub, disabled, ...look }: Props) {
  const { retake = 'x2_verify_account_retake', refused = 'va_alert_camera_body', previewHeight = 140 } = look;
  const t = useText();
  const { lang } = useLanguage();
  // A photo takes seconds to arrive on a slow phone. Its room is there from the start, or what is tapped meanwhile moves away.
  const [isTaking, setTaking] = useState(false);
  const label = t(photo ? retake : 'x2_verify_account_open_camera');
  const field = `${camera} photo`;
  useReturnedPhoto(field, onPhoto);

  async function take() {
    setTaking(true);
    try {
      if (!(await mayUseCamera())) return showAlert(t('va_alert_camera_title'), t(refused));
      const [taken] = await pick('camera', { camera, quality: 0.85, crop: camera === 'back', field });
      if (taken) onPhoto(taken);
    } catch (error) {
      showAlert(t('error'), friendlyError(error, lang));
    } finally {
      setTaking(false);
    }
  }

  return (
    <Card pad="md" radius={RADIUS.md} border={COLOR.lineStrong} {...(photo && DONE)}>
      <Row gap="md">
        <IconTile
          name={photo ? 'checkmark' : icon}
          color={photo ? COLOR.success : COLOR.brand}
          background={photo ? COLOR.surface : COLOR.brandTint}
        />
        <Stack grow>
          <Text weight={800}>{title}</Text>
          <Text size="meta" leading={1.4} tone="body">
            {sub}
          </Text>
        </Stack>
      </Row>
      {photo ? (
        <CachedImage
          source={{ uri: photo.uri }}
          cachePolicy="none"
          accessibilityLabel={title}
          style={{ width: '100%', height: previewHeight, borderRadius: RADIUS.sm }}
        />
      ) : (
        isTaking && <ActivityIndicator aria-hidden color={COLOR.brand} style={{ height: previewHeight }} />
      )}
      <Button
        look={photo ? 'outlined' : 'filled'}
        icon="camera"
        label={label}
        a11y={`${label}: ${title}`}
        disabled={disabled}
        onPress={take}
      />
    </Card>
  );
}
