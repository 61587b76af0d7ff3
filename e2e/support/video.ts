/*
 * Records a drawn canvas in the browser, carries the bytes over to Node and serves them as the
 * film, so that no video file is needed.
 */
import type { Page } from 'playwright-core';

/** A real video, recorded by the page's own browser. */
export async function recordClip(page: Page, frames = 20): Promise<Buffer> {
  const clip = await page.evaluate(async (frames) => {
    const canvas = document.createElement('canvas');
    const context = canvas.getContext('2d');
    const recorder = new MediaRecorder(canvas.captureStream(30), { mimeType: 'video/webm' });
    // Started without a time slice and stopped once, the recorder delivers everything in one
    // event, so the first is the whole clip.
    const done = new Promise<Blob>((end) => {
      recorder.ondataavailable = ({ data }) => end(data);
    });
    recorder.start();
    // A new one-pixel column each time: a captured canvas gives a frame only when something is
    // drawn.
    for (let frame = 0; frame < frames; frame++) {
      context?.fillRect(frame, 0, 1, 100);
      await new Promise(requestAnimationFrame);
    }
    recorder.stop();
    // Bytes cross from page to Node as a plain list of numbers.
    return [...new Uint8Array(await (await done).arrayBuffer())];
  }, frames);
  return Buffer.from(clip);
}

/** Answers `/film.webm` with a real video. */
export async function serveFilm(page: Page) {
  // Recorded first, so call this before the page asks for the film.
  const body = await recordClip(page);
  await page.route('**/film.webm', (route) => route.fulfill({ contentType: 'video/webm', body }));
}

/** Whether a video plays, and with its sound. */
export const videoState = (page: Page, nth = 0) =>
  page
    .locator('video')
    .nth(nth)
    .evaluate(
      ({ paused, muted }: HTMLVideoElement) => `${paused ? 'paused' : 'playing'}, ${muted ? 'silent' : 'loud'}`,
    );
