/*
 * Picks, uploads, shows and removes an offer's thumbnail. Two writes are chained: choosing an
 * image from the gallery starts the upload, and the finished upload passes its address to the
 * parent. The form holds just that address, and an empty one means no image.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import { uploadPhoto } from '@/lib/api/uploads';
import { Picture } from '@/platform/Picture';
import { pick } from '@/platform/picker';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Press } from '../../kit/Press';
import { useWrite } from '../../kit/useWrite';

export function ThumbnailField({ url, onChange }: { url: string; onChange(url: string): void }) {
  // Separate from choosing, so that a failed upload and a failed pick each have their own alert.
  const upload = useWrite(
    async (uri: string) => {
      // The time plus six random base-36 characters keeps names apart. The slice skips the leading
      // "0.", and the padding fills short fractions: 0.5 becomes "0.i", then "i", then "i00000".
      const name = `offer-${Date.now()}-${Math.random().toString(36).slice(2, 8).padEnd(6, '0')}`;
      // The parent hears of the picture only once it is uploaded, so a failure leaves the former
      // thumbnail in place.
      onChange(await uploadPhoto({ bucket: 'offer-media', name, uri }));
    },
    { title: 'Upload failed', failed: 'Try again, or check the R2 worker is reachable.' },
  );
  const choose = useWrite(
    async () => {
      const [picture] = await pick('gallery', { crop: [16, 9], quality: 0.85 });
      // An empty selection ends here without an upload or a message.
      if (picture) await upload.run(picture.uri);
    },
    { title: "Couldn't pick image", failed: 'Try again.' },
  );
  // The box is disabled during an upload, which keeps a second one from starting through it.
  return (
    <>
      <AdminText size={12} weight={600}>
        Thumbnail image (optional)
      </AdminText>
      <Press
        center
        gap={S.xs}
        radius={R.lg}
        background={C.fill}
        disabled={upload.busy}
        style={styles.box}
        onPress={() => choose.run()}
      >
        {upload.busy ? (
          <>
            <ActivityIndicator accessibilityLabel="Uploading…" color={C.accent} />
            <AdminText>Uploading…</AdminText>
          </>
        ) : url ? (
          <>
            <Picture source={{ uri: url }} contentFit="cover" style={StyleSheet.absoluteFill} />
            <Row justify="center" gap={S.sm} pad={S.sm} background={C.ink} style={styles.strip}>
              <Icon name="camera-outline" size={16} color={C.onInk} />
              <AdminText look="bodyStrong" color={C.onInk}>
                Replace
              </AdminText>
            </Row>
          </>
        ) : (
          <>
            <Icon name="image-outline" size={28} color={C.muted} />
            <AdminText look="bodyStrong">Tap to pick image</AdminText>
            <AdminText look="small">16:9 recommended · auto-compressed</AdminText>
          </>
        )}
      </Press>
      {url ? <Button kind="ghost" size="sm" label="Remove image" onPress={() => onChange('')} /> : null}
    </>
  );
}

/**
 * The box keeps the 16:9 shape of the crop and clips the picture and the strip laid over it.
 */
const styles = StyleSheet.create({
  box: { aspectRatio: 16 / 9, overflow: 'hidden' },
  strip: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
