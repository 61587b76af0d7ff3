import type { Drawing } from './images';

// In the page itself, drawing a large photo would hold everything up for a second on a cheap phone.
self.onmessage = ({ data: { image, drawing } }: MessageEvent<{ image: ImageBitmap; drawing: Drawing }>) =>
  draw(image, drawing).then(
    (blob) => self.postMessage(blob),
    (error) => self.postMessage(`${error}`),
  );

async function draw(image: ImageBitmap, { width, height, crop, format, quality }: Drawing): Promise<Blob> {
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d') as OffscreenCanvasRenderingContext2D;
  if (format === 'jpeg') {
    // What is transparent would turn black.
    context.fillStyle = 'white';
    context.fillRect(0, 0, width, height);
  }
  context.imageSmoothingQuality = 'high';
  const { x, y } = crop ?? { x: 0, y: 0 };
  context.drawImage(image, x, y, crop?.side ?? image.width, crop?.side ?? image.height, 0, 0, width, height);
  return canvas.convertToBlob({ type: `image/${format}`, quality });
}
