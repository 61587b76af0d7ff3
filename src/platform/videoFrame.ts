import { requireOptionalNativeModule } from 'expo';
import { ImageManipulator } from 'expo-image-manipulator';

/** One frame of a video on this phone, as a new JPEG file; null where the app was built without a video player. */
export async function videoFrame(uri: string, seconds: number): Promise<string | null> {
  if (!requireOptionalNativeModule('ExpoVideo')) return null;
  const player = (require('expo-video') as typeof import('expo-video')).createVideoPlayer(null);
  try {
    await player.replaceAsync(uri);
    const [frame] = await player.generateThumbnailsAsync([seconds]);
    if (!frame) return null;
    const picture = await ImageManipulator.manipulate(frame).renderAsync();
    return (await picture.saveAsync()).uri;
  } finally {
    player.release();
  }
}
