import { tl } from '@/design/texts/common';
import { compressImage } from '@/lib/imageUtils';
import { showAlert } from '@/platform/alert';
import { pickDocument } from '@/platform/documentPicker';
import { mayUseCamera, pick, type Source } from '@/platform/picker';

export type Attachment = { uri: string; type: 'photo' | 'document'; fileName: string; mimeType?: string };
export type AttachmentSource = Source | 'document';

/** Not every phone knows what a download is. */
const isPhoto = (name: string, type?: string) =>
  type?.startsWith('image/') || /\.(jpe?g|png|webp|hei[cf])$/i.test(name);

/** A photographed page stays readable. */
const PAGE = { maxWidth: 2000, maxHeight: 2000 };

/** Null where the person chooses nothing, or has refused the camera. */
export async function pickAttachment(source: AttachmentSource): Promise<Attachment | null> {
  if (source === 'document') {
    const file = await pickDocument();
    if (!file) return null;
    const { uri, name, mimeType } = file;
    const photo = isPhoto(name, mimeType) && (await compressImage(uri, PAGE).catch(() => null));
    if (photo) return { uri: photo.uri, type: 'photo', fileName: `photo_${Date.now()}.jpg` };
    return { uri, type: 'document', fileName: name || `doc_${Date.now()}`, mimeType };
  }
  if (source === 'camera' && !(await mayUseCamera())) {
    showAlert(tl('pd_permission'), tl('pd_camera_required'));
    return null;
  }
  const [photo] = await pick(source, { quality: 0.7 });
  if (!photo) return null;
  const fileName = source === 'camera' ? `camera_${Date.now()}.jpg` : photo.fileName || `photo_${Date.now()}.jpg`;
  return { uri: photo.uri, type: 'photo', fileName };
}
