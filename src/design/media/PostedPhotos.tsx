import { ask } from '../overlays/ask';
import { useText } from '../texts/common';
import { PhotoPicker } from './PhotoPicker';

type Props = { photos: string[]; label: string; color: string; onRemove(photo: string): unknown };

/** What a post's page shows, for whoever has posted it to take from. It asks first, as it goes at once. */
export function PostedPhotos({ photos, label, color, onRemove }: Props) {
  const t = useText();
  async function keep(kept: string[]) {
    const photo = photos.find((uri) => !kept.includes(uri));
    if (photo && (await ask({ title: t('pd_remove_photo_q'), yes: t('pd_remove'), isDestructive: true })))
      await onRemove(photo);
  }
  return <PhotoPicker photos={photos} most={photos.length} label={label} color={color} onChange={keep} />;
}
