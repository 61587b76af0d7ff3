/** A browser says nothing at all about some videos that it can't decode. */
const PATIENCE_MS = 10_000;

export async function videoFrame(uri: string, seconds: number): Promise<string | null> {
  const video = Object.assign(document.createElement('video'), { muted: true, preload: 'auto' });
  await new Promise((done, fail) => {
    const giveUp = () => fail(new Error('This video cannot be shown here'));
    setTimeout(giveUp, PATIENCE_MS);
    video.onerror = giveUp;
    video.onseeked = done;
    video.onloadedmetadata = () => {
      video.currentTime = seconds;
    };
    video.src = uri;
  });
  const canvas = Object.assign(document.createElement('canvas'), {
    width: video.videoWidth,
    height: video.videoHeight,
  });
  canvas.getContext('2d')?.drawImage(video, 0, 0);
  const picture = await new Promise<Blob | null>((done) => canvas.toBlob(done, 'image/jpeg'));
  return picture && URL.createObjectURL(picture);
}
