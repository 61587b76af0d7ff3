/*
 * Takes a square photo from the gallery, uploads it and hands the new address to the caller.
 * `uploading` covers the upload alone, not the time spent choosing.
 */
import { useState } from 'react';
import { uploadAvatar } from '@/lib/api/profile';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { pick } from '@/platform/picker';
import { useAuth } from '@/state/AuthProvider';
import { profileStore } from '@/state/profileStore';

type Alert = [title: string, message: string];
type Options = { unreadable: Alert; failed: Alert; onChanged(url: string): void };

/**
 * 'photo.webp' gives 'webp', and a name with neither ending counts as 'jpg'.
 */
const extensionOf = (uri: string) => ['png', 'webp'].find((ending) => uri.includes(`.${ending}`)) ?? 'jpg';

/** Lets the person choose a profile photo, and saves it at once. */
export function useAvatarPicker({ unreadable, failed: [title, failed], onChanged }: Options) {
  const { user } = useAuth();
  const [uploading, setUploading] = useState(false);
  const { run } = useAction(
    async () => {
      const [photo] = await pick('gallery', { crop: [1, 1], quality: 0.7, base64: true });
      // Leaving the gallery without a photo ends quietly and isn't treated as a failure.
      if (!photo) return;
      const { uri, base64 } = photo;
      if (!base64) return showAlert(...unreadable);
      setUploading(true);
      // The flag is cleared after a failure too, and the error still travels on to `useAction`.
      const saved = await uploadAvatar({ uri, base64, ext: extensionOf(uri) }).finally(() => setUploading(false));
      onChanged(saved.avatar_url);
      // The app's header shows the photo too.
      if (user) profileStore.refresh(user.id).catch(() => {});
    },
    { title, failed },
  );
  return { uploading, choose: () => run() };
}
