/*
 * Mounts the lightbox in a new element at the end of the page. Its visibility lives only in the
 * argument of the last draw, so closing renders the same tree again with false.
 */
import { createRoot } from 'react-dom/client';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import MediaLightbox from '@/design/media/MediaLightbox';

/** For tests: the lightbox alone on a page. */
export async function show(media: unknown[], index = 0) {
  const root = createRoot(document.body.appendChild(document.createElement('div')));
  const draw = (visible: boolean) =>
    root.render(
      <SafeAreaProvider>
        <MediaLightbox visible={visible} media={media} index={index} onClose={() => draw(false)} />
      </SafeAreaProvider>,
    );
  draw(true);
}
