/*
 * Tries the full-screen viewer for photos and videos with real touch input. open() loads a small
 * module into the page, answers its photo requests with drawn pictures and returns the gestures
 * and waits that the tests share. Nothing is on the screen until show() is called, which leaves
 * room to add routes before it. Sizes and positions reckon with a screen 360 pixels wide.
 */
import { expect, test, vi } from 'vitest';
import { openApp } from '../support/app';
import { pageWith } from '../support/module';
import { serveFilm, videoState } from '../support/video';
import type * as Lightbox from './lightbox';

const app = openApp();
/**
 * Only a type for the compiler: the object lives in the page, so it can be used only inside
 * page.evaluate.
 */
declare const nuvato: typeof Lightbox;

type Point = [x: number, y: number];

/** The lightbox over the given media; `photo:3` is a photo that shows a 3. */
async function open(media: (string | object)[], index = 0) {
  const page = await pageWith(app, 'e2e/design/lightbox.tsx');
  const fetched: string[] = [];
  await page.route(/photo:\d+$/, (route) => {
    // The part after the last colon, so /photo:3 gives "3". Each request is noted, and a second
    // fetch of the same photo would show up in the list.
    const number = route.request().url().split(':').at(-1) ?? '';
    fetched.push(number);
    const body = `<svg xmlns="http://www.w3.org/2000/svg" width="900" height="1600"><text y="900">${number}</text></svg>`;
    return route.fulfill({ contentType: 'image/svg+xml', body });
  });
  const show = () => page.evaluate(([media, index]) => nuvato.show(media, index), [media, index] as const);

  // Raw touch events are needed because Playwright's touchscreen only taps; these allow drags, two
  // fingers and a time of one's own choosing.
  const cdp = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: Point[], timestamp?: number) =>
    cdp.send('Input.dispatchTouchEvent', { type, timestamp, touchPoints: points.map(([x, y], id) => ({ x, y, id })) });
  /** Moves one finger or two, each from here to there. */
  async function drag(...fingers: [from: Point, to: Point][]) {
    // The place of each finger on its way: from 300 to 60, part 0.5 is 180.
    const at = (part: number) =>
      fingers.map(([from, to]): Point => [from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part]);
    // The fingers land one after another, and each event lists all that are down by then. The
    // empty list at the end lifts them together.
    for (let n = 1; n <= fingers.length; n++) await touch('touchStart', at(0).slice(0, n));
    for (let step = 1; step <= 10; step++) await touch('touchMove', at(step / 10));
    await touch('touchEnd', []);
  }
  return {
    page,
    fetched,
    show,
    drag,
    toNext: () =>
      drag([
        [300, 300],
        [60, 310],
      ]),
    toLast: () =>
      drag([
        [60, 300],
        [300, 310],
      ]),
    tap: () => page.touchscreen.tap(180, 300),
    /** Two taps, so many seconds apart by the finger's clock. The page hears of the second one later than that. */
    async tapTwice(apart: number) {
      // The times are in seconds and travel with the events. The real pause of 400 ms is longer
      // than either gap tested, so 0.1 passes as quick only if the viewer goes by the time of the
      // events.
      const first = Date.now() / 1000;
      for (const time of [first, first + apart]) {
        await touch('touchStart', [[180, 300]], time);
        await touch('touchEnd', [], time);
        await page.waitForTimeout(400);
      }
    },
    counter: (text: string) => page.getByText(text, { exact: true }).waitFor(),
    /** Waits until a photo is drawn so many times as large as the screen. */
    enlarged: (number: number, times: number) =>
      vi.waitFor(async () => {
        // Hidden elements are included, so the photo is found even while it is hidden from
        // assistive technology.
        const box = await page
          .getByRole('button', { name: `${number} / `, includeHidden: true })
          .getByRole('img', { includeHidden: true })
          .boundingBox();
        // At 2.5 times the image is 900 pixels wide on a screen of 360. One decimal allows a
        // difference of less than 0.05.
        expect((box?.width ?? 0) / 360).toBeCloseTo(times, 1);
      }),
  };
}
const photos = (count: number) => Array.from({ length: count }, (_, n) => `/photo:${n + 1}`);

test('of twelve photos only the shown one and its neighbours are fetched, until somebody turns to the next', async () => {
  const { page, fetched, show, toNext, toLast, counter } = await open(photos(12), 5);
  await show();
  await counter('6 / 12');
  // Index 5 is the sixth photo, so 5, 6 and 7 are due. Turning on adds just 8; fetching 6 or 7
  // again would break the next comparison.
  await vi.waitFor(() => expect(fetched.sort()).toEqual(['5', '6', '7']));
  await toNext();
  await counter('7 / 12');
  await vi.waitFor(() => expect(fetched.sort()).toEqual(['5', '6', '7', '8']));
  await toLast();
  await counter('6 / 12');
  await page.keyboard.press('ArrowLeft');
  await counter('5 / 12');
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
});

test('a photo is enlarged by two quick taps or by two fingers, and whole again when it comes back', async () => {
  const { show, drag, tapTwice, toNext, toLast, counter, enlarged } = await open(photos(2));
  await show();
  await enlarged(1, 1);
  await tapTwice(0.3);
  await enlarged(1, 1);
  await tapTwice(0.1);
  await enlarged(1, 2.5);

  // The finger first moves the photo to its edge; what is left over turns the page.
  await toNext();
  await enlarged(1, 2.5);
  await counter('1 / 2');
  await toNext();
  await toNext();
  await counter('2 / 2');
  await toLast();
  await counter('1 / 2');
  await enlarged(1, 1);

  // The fingers go from 20 to 80 pixels apart, which is 4 times.
  await drag(
    [
      [170, 300],
      [140, 300],
    ],
    [
      [190, 300],
      [220, 300],
    ],
  );
  await enlarged(1, 4);
  // From 320 to 60 pixels apart would shrink 4 times to 0.75, but a photo never ends up smaller
  // than the screen's width.
  await drag(
    [
      [20, 300],
      [150, 300],
    ],
    [
      [340, 300],
      [210, 300],
    ],
  );
  await enlarged(1, 1);
});

test('a single photo has no counter and stays where it is; nothing to show opens nothing', async () => {
  // The video without a url and the empty string are left out, so one photo remains.
  const alone = await open(['/photo:1', { type: 'video' }, '']);
  await alone.show();
  await alone.toNext();
  await alone.enlarged(1, 1);
  expect(await alone.page.getByText('1 / 1').count()).toBe(0);
  const nothing = await open([{ type: 'video' }]);
  await nothing.show();
  expect(await nothing.page.getByRole('dialog').count()).toBe(0);
});

test('a photo that the network kept back comes at the second try', async () => {
  const { page, show, enlarged } = await open(photos(1));
  // Playwright asks the route added last first. This one fails a single request, and the second
  // try reaches the route from open().
  await page.route(/photo:/, (route) => route.abort(), { times: 1 });
  await show();
  await page.getByRole('button', { name: 'Try again' }).click();
  await enlarged(1, 1);
});

test('a video plays with its sound while it is shown, and obeys taps', async () => {
  const { page, show, tap, toNext, toLast } = await open([{ type: 'video', url: '/film.webm' }, '/photo:1']);
  await serveFilm(page);
  await page.getByRole('button', { name: 'Ask' }).click(); // a browser wants one tap before it makes a sound
  await show();
  const video = page.locator('video');
  const is = (state: string) => vi.waitFor(async () => expect(await videoState(page)).toBe(state));
  await is('playing, loud');
  await tap();
  await is('paused, loud');
  await page.getByRole('button', { name: 'आवाज़ बंद करें' }).click();
  await is('paused, silent');
  await tap();
  await is('playing, silent');
  await toNext();
  await video.waitFor({ state: 'detached' });
  await toLast();
  // Turning away removed the video, and on return it starts anew with sound, though it was silent
  // before.
  await is('playing, loud');
});
