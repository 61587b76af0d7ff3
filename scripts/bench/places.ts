/*
 * Measures three things about the list of places: the code loaded up to the first list, the time
 * from a tap to a place's page, and how the feed slows as places grow from 500 to 50,000. A real
 * browser session comes first, and its own feed request is caught and then sent again from Node
 * for the third figure. The browser's part has to be over before the table is filled. Filling only
 * adds rows, so the smaller total comes first.
 */
import type { CDPSession, Locator, Page, Request } from 'playwright-core';
import { connect } from '../../backend/local/database';
import { launchBrowser } from '../browser';
import { type Backend, count, type Figure, median, SLOWER, seconds } from './figure';
import { watchPaint } from './paint';
import { signIn } from './signIn';

/**
 * Totals of rows in the table, not numbers to add: each filling counts what is there and inserts
 * the rest.
 */
const [FEW, MANY] = [500, 50_000];
const REQUESTS = 300;
/** Somebody looks at the list before they choose. */
const LOOK_MS = 1000;
const TOUCH_MS = 80;
const DETAILS = 5;

/** What looking for places is like for somebody who is signed in. */
export async function places({ url, publicKey, database, site }: Backend): Promise<Figure[]> {
  const db = connect(database);
  const browser = await launchBrowser();
  try {
    const context = await browser.newContext({ viewport: { width: 360, height: 640 }, hasTouch: true });
    const page = await context.newPage();
    await watchPaint(page);
    // The wait starts before the page opens; started later, it could miss the request.
    const asking = page.waitForRequest(/discover_places.*offset=0&limit=15/);
    await openPlaces(page, site, await signIn(url, publicKey));
    const request = await asking;
    const feed: { place_name: string }[] = await (await request.response())?.json();

    // The list has to be on the screen before the scripts are summed, since the figure covers the
    // code up to that moment.
    await page.getByRole('button', { name: feed[0]?.place_name }).first().waitFor();
    const script = await scriptBytes(page);

    const phone = await context.newCDPSession(page);
    // The slowing starts only now, so it touches the taps and not the first load.
    await phone.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
    // Six places are opened, and the first one's time is dropped, so the median is of five.
    const [, ...opened] = await eachInTurn(feed.slice(0, 1 + DETAILS), ({ place_name }) =>
      openDetail(page, phone, place_name),
    );
    await context.close();

    const times = await eachInTurn([FEW, MANY], async (total) => {
      await fill(db, total);
      // The array holds the same request 300 times. They go out one by one, so none waits behind
      // another of these.
      return median(await eachInTurn(Array(REQUESTS).fill(request), answerTime));
    });
    const ratio = (times[1] as number) / (times[0] as number);
    return [
      {
        what: 'JavaScript loaded up to the first list',
        found: count(script / 1000, ' kB'),
        aim: '1,500 kB or less',
        met: script <= 1_500_000,
      },
      {
        what: `From a tap on a place to its page, slowed ${SLOWER} times`,
        found: seconds(median(opened), 2),
        aim: '0.5 s or less',
        met: median(opened) <= 500,
      },
      {
        what: `A page of places among ${MANY.toLocaleString('en')}, against ${FEW}`,
        found: `${ratio.toFixed(2)} times`,
        aim: `1.5 times the ${times[0]?.toFixed(1)} ms or less`,
        met: ratio <= 1.5,
      },
    ];
  } finally {
    await browser.close();
    await db.close();
  }
}

/** All the code that the page has loaded so far, unpacked. */
const scriptBytes = (page: Page) =>
  page.evaluate(() =>
    (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
      .filter(({ name }) => name.endsWith('.js'))
      .reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0),
  );

/**
 * Starts an item's work only when the one before is done, and keeps the results in the items'
 * order. The first failure ends the whole run.
 */
async function eachInTurn<Item, Result>(items: Item[], work: (item: Item) => Promise<Result>): Promise<Result[]> {
  const results: Result[] = [];
  for (const item of items) results.push(await work(item));
  return results;
}

/** As for somebody who wanted to see the places, and came back by a mail's link to sign in. */
async function openPlaces(page: Page, site: string, { access_token = '', refresh_token = '' }: Record<string, string>) {
  // An init script runs before the page's own scripts, so the app finds the intent already stored
  // when it starts. It holds for a minute from then.
  await page.addInitScript(() => {
    const kept = { intent: { screen: 'Discover' }, until: Date.now() + 60_000 };
    localStorage.setItem('@nuvato/auth_intent', JSON.stringify(kept));
  });
  // The tokens travel in the address's fragment, which a browser doesn't send to the server.
  await page.goto(`${site}/#${new URLSearchParams({ access_token, refresh_token })}`);
}

/** Milliseconds from the finger's lift until the browser has painted the page's title. */
async function openDetail(page: Page, phone: CDPSession, name: string): Promise<number> {
  const card = page.getByRole('button', { name }).last();
  await card.scrollIntoViewIfNeeded();
  await page.waitForTimeout(LOOK_MS);
  // Both start together because the page must be listening before the finger lifts. The evaluation
  // is sent first, and the touch lasts 80 ms, which leaves it time to add its listener.
  const [time] = await Promise.all([
    page.evaluate(async (name) => {
      let lifted = 0;
      addEventListener(
        'pointerup',
        ({ timeStamp }) => {
          // An event's timeStamp and performance.now() count from the same origin in a page, so
          // the two can be subtracted.
          lifted = timeStamp;
        },
        { capture: true, once: true },
      );
      // The check runs only when the document changes, so the heading has to appear after this
      // call.
      const shown = await window.seen(() =>
        [...document.querySelectorAll('h1, h2, [role=heading]')].some(({ textContent }) => textContent === name),
      );
      return shown - lifted;
    }, name),
    tap(phone, card),
  ]);
  // Back to the list, where the next place's card is looked for.
  await page.goBack();
  return time;
}

/** As a finger does: the screen has answered its touch before it lifts. */
async function tap(phone: CDPSession, target: Locator) {
  const { x, y, width, height } = (await target.boundingBox()) as {
    x: number;
    y: number;
    width: number;
    height: number;
  };
  await phone.send('Input.dispatchTouchEvent', {
    type: 'touchStart',
    touchPoints: [{ x: x + width / 2, y: y + height / 2 }],
  });
  await new Promise((lift) => setTimeout(lift, TOUCH_MS));
  // A touchEnd carries no points, as no finger is left on the screen.
  await phone.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

/** Copies the seed's live places until there are so many. Nobody has looked at a copy, so the first page stays the same. */
async function fill(db: ReturnType<typeof connect>, total: number) {
  // The search has a figure of its own, with its own rows.
  await db.query('alter table places disable trigger search_follow');
  // The series sets how many copies of each live place are on offer: 500 / 250 = 2 for the small
  // total, 50,000 / 250 = 200 for the large one. The limit then takes only what is lacking: with
  // 500 rows there, 49,500 more.
  await db.query(
    `insert into places (
      city_id, category_id, neighborhood_id, place_name, short_description, photos, tags, category_data, contact_data,
      operating_hours, address, pioneer_id, poster_type, status, created_at
    )
    select
      city_id, category_id, neighborhood_id, place_name || ' ' || copy, short_description, photos, tags, category_data,
      contact_data, operating_hours, address, pioneer_id, poster_type, status,
      created_at - copy * interval '1 hour'
    from places, generate_series(1, $1::int / 250) as copy where status = 'live'
    limit $1::int - (select count(*) from places)`,
    [total],
  );
  await db.query('alter table places enable trigger search_follow');
  await db.query('vacuum analyze');
  // Writes the changed pages to disk now, so that this work doesn't fall into the timings.
  await db.query('checkpoint');
}

/**
 * Times one answer, with its body read and parsed. An empty list throws, as it would make the feed
 * look quick.
 */
async function answerTime(request: Request): Promise<number> {
  const start = performance.now();
  const answer = await fetch(request.url(), { headers: request.headers() });
  const found = await answer.json();
  if (!answer.ok || !found.length) throw new Error(`The feed answers ${answer.status}.`);
  return performance.now() - start;
}
