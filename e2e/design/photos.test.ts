/*
 * Checks how photos are shrunk, turned, stripped of their place, picked and uploaded, using the
 * browser's own image code. Test photos are drawn on a canvas and given hand-made Exif notes, so
 * that size, direction and place are known beforehand. Most results are decoded again in the
 * browser and compared by their real pixels, not just by the numbers the functions return. One
 * page with the image module is shared; picking and uploading open pages of their own.
 */
import type { Page } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import type * as Uploads from '@/lib/api/uploads';
import type * as ImageUtils from '@/lib/imageUtils';
import type * as R2Storage from '@/lib/r2Storage';
import type * as Picker from '@/platform/picker';
import { openApp } from '../support/app';
import { pageWith } from '../support/module';

const app = openApp();
/**
 * Declared for its types only. The value exists in the browser page, so it may be used only inside
 * functions handed to evaluate.
 */
declare const nuvato: typeof ImageUtils & typeof Picker & typeof R2Storage & typeof Uploads;

/**
 * Made once before the tests, as photo and processed both run in it.
 */
let page: Page;
beforeAll(async () => {
  page = await pageWith(app, 'src/lib/imageUtils.ts');
});

/** A camera's file: white, with one red corner as the sensor saw it. */
async function photo(width: number, height: number, corner: 'top' | 'bottom' = 'top'): Promise<Buffer> {
  // The bytes leave the page as a plain list of numbers, from which Buffer.from builds the file
  // again.
  const bytes = await page.evaluate(
    async ([width, height, top]) => {
      const canvas = new OffscreenCanvas(width, height);
      const context = canvas.getContext('2d') as OffscreenCanvasRenderingContext2D;
      context.fillStyle = 'white';
      context.fillRect(0, 0, width, height);
      context.fillStyle = 'red';
      // Red fills a quarter of the picture. For 4000 by 3000 and 'bottom' that is x from 0 to 2000
      // and y from 1500 to 3000.
      context.fillRect(0, top ? 0 : height / 2, width / 2, height / 2);
      return [...new Uint8Array(await (await canvas.convertToBlob({ type: 'image/jpeg' })).arrayBuffer())];
    },
    [width, height, corner === 'top'] as const,
  );
  return Buffer.from(bytes);
}

/** What a phone that is held upright writes into its photos: that they are to be turned, and where they were taken. */
function notes(little: boolean): Buffer {
  // The 92 bytes are a header of 8, a list of two entries from 8 to 38, a list of one from 38 to
  // 56, a gap, and the latitude's 24 bytes from 68. The buffer starts as zeros, so the link to a
  // next list after each list reads as none.
  const tiff = new DataView(new ArrayBuffer(92));
  // Both bytes of the order mark are equal, so it can be written before any order applies.
  tiff.setUint16(0, little ? 0x4949 : 0x4d4d);
  tiff.setUint16(2, 42, little);
  tiff.setUint32(4, 8, little);
  // A list is its number of entries and then 12 bytes for each: tag, type, count and value. The
  // second entry of the list at 8 thus starts at 8 + 2 + 12 = 22.
  const list = (start: number, ...entries: [tag: number, type: number, count: number, value: number][]) => {
    tiff.setUint16(start, entries.length, little);
    for (const [n, [tag, type, count, value]] of entries.entries()) {
      const at = start + 2 + n * 12;
      tiff.setUint16(at, tag, little);
      tiff.setUint16(at + 2, type, little);
      tiff.setUint32(at + 4, count, little);
      // A short value fills the first two of the four value bytes. Written as 32 bits in
      // big-endian order it would end up in the last two.
      if (type === 3) tiff.setUint16(at + 8, value, little);
      else tiff.setUint32(at + 8, value, little);
    }
  };
  // Orientation 6 asks for a quarter turn clockwise, and the second entry points to the list of
  // the place at 38.
  list(8, [0x0112, 3, 1, 6], [0x8825, 4, 1, 38]);
  list(38, [2, 5, 3, 68]);
  // Three fractions of two numbers each: 25/1 degrees, 26/1 minutes and 4815/100, or 48.15,
  // seconds.
  for (const [n, number] of [25, 1, 26, 1, 4815, 100].entries()) tiff.setUint32(68 + n * 4, number, little);
  return Buffer.from(tiff.buffer);
}
/**
 * The three fractions take 8 bytes each and end the block, so these 24 bytes are what a file must
 * not contain once its place is gone.
 */
const latitude = (little: boolean) => notes(little).subarray(-24);

function noted(jpeg: Buffer, little: boolean): Buffer {
  const exif = Buffer.concat([Buffer.from('Exif\0\0'), notes(little)]);
  // The notes go in right after the two bytes that open a JPEG. The length counts its own two
  // bytes: 6 + 92 + 2 = 100, which fits in the low byte, so the high one is 0.
  return Buffer.concat([jpeg.subarray(0, 2), Buffer.from([0xff, 0xe1, 0, exif.length + 2]), exif, jpeg.subarray(2)]);
}

type Work = 'compressImage' | 'createThumbnail';
/** What comes out, and where its red corner is: 0 to 3 from the top left in reading order. */
async function processed(file: Buffer, work: Work = 'compressImage', options: object = {}) {
  const { bytes, ...result } = await page.evaluate(
    async ([file, work, options]) => {
      const source = URL.createObjectURL(new Blob([new Uint8Array(file)]));
      const { uri, width, height } = await nuvato[work](source, options);
      const blob = await (await fetch(uri)).blob();
      const image = await createImageBitmap(blob);
      const canvas = new OffscreenCanvas(2, 2);
      const context = canvas.getContext('2d') as OffscreenCanvasRenderingContext2D;
      // Drawn onto two by two pixels, each quarter of the picture becomes one pixel.
      context.drawImage(image, 0, 0, 2, 2);
      const colours = context.getImageData(0, 0, 2, 2).data;
      // Sizes holds what the function reports and then what the decoded file measures, so a test
      // sees when they differ. A corner counts as red when its green is under 128: white has about
      // 255 there, red about 0.
      return {
        sizes: [width, height, image.width, image.height],
        type: blob.type,
        red: [0, 1, 2, 3].filter((corner) => (colours[corner * 4 + 1] ?? 0) < 128),
        bytes: [...new Uint8Array(await blob.arrayBuffer())],
      };
    },
    [[...file], work, options] as const,
  );
  return { ...result, content: Buffer.from(bytes) };
}

// The longer side is brought down to 1080: 4000 by 3000 shrinks by 0.27 to 1080 by 810, while 1000
// by 700 is not enlarged. For 9000 by 3 the factor 0.12 leaves a height of 0.36, which must still
// become 1.
test.each<[from: [number, number], to: [number, number], options?: object, type?: string]>([
  [
    [4000, 3000],
    [1080, 810],
  ],
  [
    [3000, 4000],
    [810, 1080],
  ],
  [
    [2000, 2000],
    [1080, 1080],
  ],
  [
    [1000, 700],
    [1000, 700],
  ],
  [[2000, 1000], [1000, 500], { maxHeight: 500, format: 'PNG' }, 'image/png'],
  [[9000, 3], [1080, 1], { format: 'webp' }],
])('a photo of %j becomes one of %j', async (from, to, options, type = 'image/jpeg') => {
  // Without a type in its row a photo has to come out as JPEG, also when 'webp' was asked for.
  const result = await processed(await photo(...from), 'compressImage', options);
  expect(result).toMatchObject({ sizes: [...to, ...to], type });
});

// Runs once for each byte order that Exif allows.
test.each([true, false])(
  'an upright photo of twelve megapixels stays upright and forgets where it was taken',
  async (little) => {
    const file = noted(await photo(4000, 3000, 'bottom'), little);
    // Finding nothing later would prove little if the place weren't in the file now.
    expect(file.includes(latitude(little))).toBe(true);
    const { content, ...result } = await processed(file);
    // The quarter turn clockwise moves the red from the bottom left to the top left, corner 0, and
    // swaps the sides to 810 by 1080.
    expect(result).toEqual({ sizes: [810, 1080, 810, 1080], type: 'image/jpeg', red: [0] });
    expect(content.includes('Exif')).toBe(false);
  },
);

test('a thumbnail shows the middle, enlarged where it has to be', async () => {
  const square = [300, 300, 300, 300];
  // The middle square runs from x 50 to 350 and red ends at 200, halfway, so only corner 0 is red.
  expect(await processed(await photo(400, 300), 'createThumbnail')).toMatchObject({ sizes: square, red: [0] });
  // Here the square runs from 50 to 150 and is enlarged threefold. Cut from the left edge instead,
  // it would be red across its whole top.
  expect(await processed(await photo(200, 100), 'createThumbnail')).toMatchObject({ sizes: square, red: [0] });
});

test('a file and its text are the same bytes; what is no file of this phone is missing', async () => {
  const result = await page.evaluate(async () => {
    // Turns a rejection into its message and a success into text, so a call that wrongly succeeds
    // shows up in the comparison.
    const failure = (promise: Promise<unknown>) => promise.then(String, ({ message }) => message);
    // The values wrap at 256, so byte 37 is 259 - 256 = 3, and every possible byte value occurs.
    const bytes = Uint8Array.from({ length: 100_000 }, (_, n) => n * 7);
    const uri = URL.createObjectURL(new Blob([bytes]));
    const back = nuvato.base64ToUint8Array(await nuvato.uriToBase64(uri));
    // base64ToUint8Array throws at once instead of returning a promise, so its failing call is
    // wrapped in an async function that makes a rejection of it.
    return [
      back.length === bytes.length && back.every((byte, n) => byte === bytes[n]),
      await nuvato.getFileSizeBytes(uri),
      await nuvato.getFileSizeBytes(URL.createObjectURL(new Blob([]))),
      await nuvato.getFileSizeBytes(location.href),
      await nuvato.getImageSize(uri),
      await failure(nuvato.compressImage(location.href)),
      await failure(nuvato.createThumbnail('')),
      await failure(nuvato.uriToBase64('')),
      await failure((async () => nuvato.base64ToUint8Array(''))()),
    ];
  });
  expect(result).toEqual([
    true,
    100_000,
    null,
    null,
    null,
    'Unable to determine image dimensions',
    'Image URI is required',
    'File URI is required',
    'base64 parameter must be a non-empty string',
  ]);
});

test.each([true, false])('a picked photo keeps all but the place where it was taken', async (little) => {
  const file = noted(await photo(40, 30), little);
  const picker = await pageWith(app, 'src/platform/picker.ts');
  // Neither this wait nor the pick may be awaited before the file is set: the pick ends only after
  // the chooser has been answered, and the chooser opens only through the pick.
  const choosing = picker.waitForEvent('filechooser');
  const picked = picker.evaluate(() => nuvato.pick('gallery', { base64: true }));
  await (await choosing).setFiles({ name: 'sangam.jpg', mimeType: 'image/jpeg', buffer: file });
  const [result] = await picked;
  expect(result).toMatchObject({ type: 'image', fileName: 'sangam.jpg', mimeType: 'image/jpeg' });
  const content = Buffer.from(result?.base64 ?? '', 'base64');
  expect(content.includes(latitude(little))).toBe(false);
  // An equal length shows that the place was overwritten where it stood and not cut out.
  expect(content.length).toBe(file.length);
  const shown = await picker.evaluate(async (uri) => {
    const { width, height } = await createImageBitmap(await (await fetch(uri)).blob());
    return [width, height];
  }, result?.uri ?? '');
  // The 40 by 30 photo shows as 30 by 40, so the note about turning has survived.
  expect(shown).toEqual([30, 40]);
});

test('a file that this browser can’t draw is no photo', async () => {
  const picker = await pageWith(app, 'src/platform/picker.ts');
  const choosing = picker.waitForEvent('filechooser');
  const refused = picker.evaluate(() => nuvato.pick('gallery').catch((error: Error) => error.message));
  // Four letters are no picture, whatever the name and type say, so decoding has to fail.
  await (await choosing).setFiles({ name: 'iphone.heic', mimeType: 'image/heic', buffer: Buffer.from('heic') });
  expect(await refused).toBe('This type of file is not allowed here.');
});

test('a photo of twelve megapixels is uploaded small, upright and without its place, and a square of it beside it', async () => {
  const file = noted(await photo(4000, 3000), true);
  const uploader = await pageWith(app, 'src/lib/r2Storage.ts');
  const asha = await app.backend.as('resident@nuvato.test');
  const { session } = (await asha.auth.getSession()).data;
  // The file goes under the user's own id. Its name ends in .png though the photo is a JPEG, and
  // the small copy's name is derived from it: 1.png gives 1-thumb.jpg.
  const path = `${session?.user.id}/1.png`;
  const result = await uploader.evaluate(
    ([session, file, path]) => {
      // The session has to be stored before the upload begins, which runs as this resident.
      localStorage.setItem('@nuvato/session', session);
      const uri = URL.createObjectURL(new Blob([new Uint8Array(file)]));
      return nuvato.uploadImageToR2({ bucket: 'discover-photos', path, uri, thumbnail: true });
    },
    [JSON.stringify(session), [...file], path] as const,
  );
  const url = `${app.backend.url}/files/discover-photos/${path}`;
  expect(result).toEqual({ ok: true, url, thumbnailUrl: url.replace('.png', '-thumb.jpg') });
  const sizes = await uploader.evaluate(
    async (urls) => {
      const images = await Promise.all(urls.map(async (url) => createImageBitmap(await (await fetch(url)).blob())));
      return images.map(({ width, height }) => [width, height]);
    },
    [result.url, result.thumbnailUrl ?? ''],
  );
  expect(sizes).toEqual([
    [810, 1080],
    [300, 300],
  ]);
  // Looks through the stored bytes themselves, in the byte order the photo was noted with.
  expect(Buffer.from(await (await fetch(url)).arrayBuffer()).includes(latitude(true))).toBe(false);
});

test('a cover that the upload worker doesn’t take is as small in the other store, with its small copy beside it', async () => {
  const file = await photo(4000, 3000);
  const uploader = await pageWith(app, 'src/lib/api/uploads.ts');
  // Every request to an address that ends in /files fails, which leaves the upload only the other
  // store.
  await uploader.route(/\/files$/, (route) => route.abort());
  const { session } = (await (await app.backend.as('resident@nuvato.test')).auth.getSession()).data;
  const url = await uploader.evaluate(
    ([session, file]) => {
      localStorage.setItem('@nuvato/session', session);
      const uri = URL.createObjectURL(new Blob([new Uint8Array(file)]));
      return nuvato.uploadPhoto({ bucket: 'marketplace-photos', uri, thumbnail: true });
    },
    [JSON.stringify(session), [...file]] as const,
  );
  expect(url).toContain('/storage/v1/object/public/marketplace-photos/');
  const sizes = await uploader.evaluate(async (url) => {
    const images = [url, url.replace('.jpg', '-thumb.jpg')].map(async (one) =>
      createImageBitmap(await (await fetch(one)).blob()),
    );
    return (await Promise.all(images)).map(({ width, height }) => [width, height]);
  }, url);
  // This photo has no note about turning, so it stays lying: 1080 by 810.
  expect(sizes).toEqual([
    [1080, 810],
    [300, 300],
  ]);
});
