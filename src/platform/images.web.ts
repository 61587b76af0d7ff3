/*
 * Decodes a picture into a bitmap and leaves the drawing to a worker, started for each `draw` and
 * ended whether it succeeds or fails. The worker answers with a blob, or with a text that becomes
 * the error.
 */
import type { OpenImage } from './images';

export async function openImage(uri: string): Promise<OpenImage> {
  const image = await createImageBitmap(await (await fetch(uri)).blob());
  return {
    width: image.width,
    height: image.height,
    draw(drawing) {
      const worker = new Worker(new URL('./images.worker.ts', import.meta.url));
      return new Promise<string>((done, fail) => {
        worker.onerror = ({ message }) => fail(new Error(message || 'Images cannot be drawn here'));
        worker.onmessage = ({ data }) =>
          data instanceof Blob ? done(URL.createObjectURL(data)) : fail(new Error(data));
        // The bitmap is handed over, not copied: this side can't draw it again, though the width
        // and height read above remain.
        worker.postMessage({ image, drawing }, [image]);
      }).finally(() => worker.terminate());
    },
    close: () => image.close(),
  };
}
