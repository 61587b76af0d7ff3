import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useFormAccent } from '@/design/forms/formAccent';
import { useReturnedPhoto } from '@/design/forms/useFormState';
import { friendlyError } from '@/design/language/friendlyError';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { CachedImage } from '@/design/media/CachedImage';
import { useText } from '@/design/texts/jobs';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { compressImage } from '@/lib/imageUtils';
import { showAlert } from '@/platform/alert';
import { mayUseCamera, pick, type Source } from '@/platform/picker';
import { InlineLoader } from '../kit/jobsKit';
import { DOC_TYPES, kindOf, uploadDocImage } from './documents';

export type StoredDocument = { url: string; key: string; docType: string };

type Props = {
  value?: StoredDocument | null;
  onChange(document: StoredDocument | null): void;
  docType?: string;
  label?: string;
  userId?: string | null;
  disabled?: boolean;
};

/** Photographs a licence or a certificate and stores it privately. */
export function DocCapture({ value, onChange, docType = 'other', label, userId, disabled }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const accent = useFormAccent().accent ?? COLOR.brandDeep;
  const [isUploading, setUploading] = useState(false);
  const [failure, setFailure] = useState('');
  // The stored file is private, so the phone's own copy is shown.
  const [preview, setPreview] = useState<string>();
  const kind = DOC_TYPES[kindOf(docType)];
  const title = label || kind[lang];
  const field = `${docType} ${label}`;
  useReturnedPhoto(field, (photo) => upload(photo.uri));

  async function take(source: Source) {
    if (!userId)
      return showAlert(t('x_doc_capture_sign_in_first'), t('x_doc_capture_sign_in_before_uploading_documents'));
    setFailure('');
    if (source === 'camera' && !(await mayUseCamera().catch(() => true)))
      return showAlert(t('x_doc_capture_camera_permission_needed'), t('x_doc_capture_enable_camera_in_your_device'));
    try {
      const [photo] = await pick(source, { crop: kind.shape, quality: 0.85, field });
      if (photo) await upload(photo.uri);
    } catch (error) {
      setFailure(friendlyError(error, lang, t('x_doc_capture_pick_failed')));
    }
  }

  async function upload(picked: string) {
    setUploading(true);
    try {
      // Whatever format the gallery has, a JPEG is sent.
      const { uri } = await compressImage(picked);
      const { url, key } = await uploadDocImage({ fileUri: uri, docType, userId });
      setPreview(uri);
      onChange({ url, key, docType });
    } catch (error) {
      setFailure(friendlyError(error, lang, t('x_doc_capture_upload_failed')));
    } finally {
      setUploading(false);
    }
  }

  const button = { color: accent, disabled: disabled || isUploading };
  if (value?.url)
    return (
      <Card>
        {preview && (
          <CachedImage
            source={{ uri: preview }}
            accessibilityLabel={title}
            style={{ height: 180, borderRadius: RADIUS.sm }}
          />
        )}
        <Row gap="sm">
          <Icon name="checkmark-circle" tone="success" />
          <Text grow weight={700}>
            {t('x_doc_capture_uploaded', { displayLabel: title })}
          </Text>
          <Tap
            center
            label={`${a11yLabel('a11y_remove')}: ${title}`}
            disabled={disabled}
            onPress={() => onChange(null)}
          >
            <Icon name="close" />
          </Tap>
        </Row>
      </Card>
    );
  return (
    <Card>
      <Text weight={800}>{title}</Text>
      <GhostOverlay docType={docType} color={accent} />
      <Row gap="sm" align="stretch">
        <Button
          {...button}
          grow
          padX="sm"
          icon="camera"
          label={t('x_doc_capture_take_photo')}
          onPress={() => take('camera')}
        />
        <Button
          {...button}
          grow
          padX="sm"
          look="outlined"
          icon="image-outline"
          label={t('x_doc_capture_from_gallery')}
          onPress={() => take('gallery')}
        />
      </Row>
      {isUploading && <InlineLoader label={t('x_doc_capture_uploading')} />}
      {failure ? (
        <Text accessibilityRole="alert" size="meta" tone="danger">
          {failure}
        </Text>
      ) : null}
    </Card>
  );
}

const GUIDE_WIDTH = 220;
const CORNERS = [
  { top: -2, left: -2, borderTopWidth: 3, borderLeftWidth: 3 },
  { top: -2, right: -2, borderTopWidth: 3, borderRightWidth: 3 },
  { bottom: -2, left: -2, borderBottomWidth: 3, borderLeftWidth: 3 },
  { bottom: -2, right: -2, borderBottomWidth: 3, borderRightWidth: 3 },
];

/** Shows the shape in which the paper should be photographed. */
function GhostOverlay({ docType, color }: { docType: string; color: string }) {
  const t = useText();
  const [width, height] = DOC_TYPES[kindOf(docType)].shape;
  return (
    <Stack
      center
      pad="md"
      border={color}
      style={{
        alignSelf: 'center',
        borderStyle: 'dashed',
        width: GUIDE_WIDTH,
        height: Math.round((GUIDE_WIDTH * height) / width),
      }}
    >
      {CORNERS.map((corner) => (
        <Stack
          key={Object.keys(corner).join()}
          style={[corner, { position: 'absolute', width: 18, height: 18, borderColor: color }]}
        />
      ))}
      <Text size="meta" tone="muted" align="center">
        {t(docType === 'cert' ? 'x2_doc_capture_hold_portrait' : 'x2_doc_capture_hold_flat_fill_the_frame')}
      </Text>
    </Stack>
  );
}
