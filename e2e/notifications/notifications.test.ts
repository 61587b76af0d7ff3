/*
 * Covers notifications from the database function notify to the bell, the toast, the inbox, the
 * settings and the screens they lead to. Most tests write rows for one resident by SQL, before or
 * while that resident's page is open, and then compare what the page shows with what the tables
 * hold. Before each test that resident's notifications are deleted and events are switched on
 * again, so counts start from zero. Settings are reached only through the inbox, so openSettings
 * goes through openInbox.
 */
import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { noticeTargets } from '../../backend/local/schemaText';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();
/**
 * Has to be the id of the account that signedIn uses, since rows written for it are looked for in
 * that session.
 */
const ASHA = '00000000-0000-4000-8000-000000000001';

const sql = async (query: string, ...values: unknown[]) => (await app.backend.db.query(query, values)).rows;
/**
 * Names match in part here, and the last of several matches is pressed, where an ambiguous name
 * would otherwise fail.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last().click();
const eventsSwitch = (page: Page) => page.getByRole('switch', { name: /^इवेंट/ });
const signedIn = async () => app.open('/', await app.sessionOf('resident@nuvato.test'));

beforeEach(async () => {
  await sql('delete from notifications where user_id = $1', ASHA);
  await sql('update notification_prefs set events = true where user_id = $1', ASHA);
});

async function openInbox(page: Page) {
  await press(page, /^सूचनाए/);
  await page.getByRole('dialog', { name: 'सूचनाएँ' }).getByRole('button', { name: 'सब देखें' }).click();
  await page.getByRole('button', { name: 'सूचनाओं की सेटिंग' }).waitFor();
}

async function openSettings(page: Page) {
  await openInbox(page);
  await press(page, 'सूचनाओं की सेटिंग');
  // Finds the button only when it can be pressed, so a test doesn't touch the switches before the
  // form is ready.
  await page.getByRole('button', { name: 'सेव करें', disabled: false }).waitFor();
}

/** The nth of them is n minutes old. */
const seed = (count: number, group: string | null = null) =>
  sql(
    `insert into notifications (user_id, category, type, title, body, group_key, created_at)
     select $1, 'system', 'notice', 'Notice ' || n, 'Text', $3, now() - n * interval '1 minute'
     from generate_series(1, $2::integer) as n`,
    ASHA,
    count,
    group,
  );

test('events switched off stay off: their notification is listed and counted, without a toast or a push', async () => {
  const page = await signedIn();
  await openSettings(page);
  await eventsSwitch(page).click();
  await press(page, 'सेव करें');
  await page.getByText('सूचनाओं की सेटिंग बदल गई').waitFor();

  // A fresh page reads the preference from the server, which shows that it was stored and not just
  // kept on the first page.
  const again = await signedIn();
  await openSettings(again);
  expect(await eventsSwitch(again).isChecked()).toBe(false);
  await expectAccessible(again);

  // Takes the title and text twice, in English and in Hindi; this page shows the Hindi one.
  const [told] = await sql(
    `select notify($1, 'events', 'event_new', 'Mela', 'Tonight', 'माघ मेला', 'आज रात') as id`,
    ASHA,
  );
  // The bell's name ends in the unread count, so this proves that the notification has arrived.
  // Only after that does the missing toast below mean anything, as count() doesn't wait.
  await again.getByRole('button', { name: /^सूचनाए.*, 1$/ }).waitFor();
  expect(await again.getByText('माघ मेला').filter({ visible: true }).count()).toBe(0);
  // The job is run by hand, so its verdict is in the queue by the time it is read: skipped because
  // the category is off, not failed.
  await app.backend.runJob('send-push');
  expect(await sql('select status, last_error from push_queue where notification_id = $1', told?.id)).toEqual([
    { status: 'skipped', last_error: 'switched_off' },
  ]);
  await again.goBack();
  await again.getByRole('button', { name: /माघ मेला/ }).waitFor();
});

test('what arrives never takes a tap that was meant for the header', async () => {
  const page = await signedIn();
  const brand = await page
    .getByRole('button', { name: /^Nuvato: / })
    .last()
    .boundingBox();
  // Not awaited here, as the watch must already run inside the page when the notification is sent
  // further down. Its result is collected at the end.
  const covered = page.evaluate(
    async ({ x, y, width, height }) => {
      const taken = new Set<string>();
      const words = () =>
        [...document.querySelectorAll('[aria-live=polite]')].some((it) => it.textContent?.includes('माघ मेला'));
      // Goes on until the toast has been seen and has gone again: before the first sight !seen
      // keeps it running, afterwards words() does. If no toast came, it would never end by itself
      // and the test would time out, so an empty result can't come from a toast that was missed.
      for (let seen = false; !seen || words(); seen ||= words()) {
        await new Promise(requestAnimationFrame);
        // Asks in each frame which element would receive a tap in the middle of the brand button.
        // If it lies within a live region, that region's text is noted.
        const top = document.elementFromPoint(x + width / 2, y + height / 2)?.closest('[aria-live=polite]');
        if (top) taken.add(top.textContent ?? '');
      }
      return [...taken];
    },
    brand as NonNullable<typeof brand>,
  );
  await sql(`select notify($1, 'events', 'event_new', 'Mela', 'Tonight', 'माघ मेला', 'आज रात')`, ASHA);
  expect(await covered).toEqual([]);
});

test('a save that does not get through says so, and keeps the edits', async () => {
  const page = await signedIn();
  await openSettings(page);
  await eventsSwitch(page).click();
  // Aborts each attempt to save, so the switch can be off below only because the page kept the
  // edit.
  await page.route('**/rpc/notification_prefs_update', (route) => route.abort());
  await press(page, 'सेव करें');
  await page.getByText('सेटिंग सेव नहीं हुई').waitFor();
  await page.keyboard.press('Escape');
  expect(await eventsSwitch(page).isChecked()).toBe(false);

  await press(page, 'मेरी सूचनाएँ जाँचें');
  await page
    .getByText(/ब्राउज़र/)
    .first()
    .waitFor();
  await expectAccessible(page);
});

test('120 rows come in three pages, each once, also when one arrives meanwhile', async () => {
  await seed(120);
  const page = await signedIn();
  const offsets: number[] = [];
  // Registered before the inbox opens, so the request for the first page isn't missed. Requests
  // with another limit than 50 are left out, as they don't belong to the paging under test.
  page.on('request', (request) => {
    const asked = request.url().endsWith('/rpc/notifications_list') && request.postDataJSON();
    if (asked?.p_limit === 50) offsets.push(asked.p_offset);
  });
  await openInbox(page);
  await page.getByRole('button', { name: /^Notice 1\b/ }).waitFor();
  // Arrives after the first page, which held Notice 1 to 50, and pushes each older row down by
  // one. Offset 50 therefore begins with Notice 50 again, which the list must not show twice.
  await sql(`select notify($1, 'marketing', 'offer', 'Late', 'Text', 'Late', 'Text')`, ASHA);
  await page.getByRole('button', { name: /^Late/ }).waitFor();

  // The list draws only the rows near its window. At its end the reading starts again, for a row that came too late.
  const seen = new Set<string>();
  const rows = page.getByText(/^Notice \d+$/);
  const doubles: string[] = [];
  // One step of reading: notes the titles now drawn, then scrolls 300 pixels on, or back to the
  // top at the end. The scrolling element is found by climbing from the first title to a parent
  // whose overflow is auto or scroll.
  async function readOn() {
    const shown = await rows.evaluateAll((titles) => {
      let list = titles[0]?.parentElement;
      while (list && !/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement;
      // One pixel of tolerance, since scroll positions can be fractions.
      const isAtEnd = list && list.scrollTop + list.clientHeight >= list.scrollHeight - 1;
      if (list) list.scrollTop = isAtEnd ? 0 : list.scrollTop + 300;
      return titles.map((title) => title.textContent ?? '');
    });
    // A double is a title that appears twice in the same view. Seeing it again in a later step is
    // normal, as the views overlap.
    doubles.push(...shown.filter((title, at) => shown.indexOf(title) !== at));
    for (const title of shown) seen.add(title);
    return seen.size;
  }
  await expect.poll(readOn, { timeout: 60_000, interval: 100 }).toBe(120);
  expect(doubles).toEqual([]);
  // Three requests cover all rows, and scrolling back to the top doesn't ask for any page again.
  expect(offsets).toEqual([0, 50, 100]);
});

test('three neighbours of one group are one entry, and marking all empties the bell', async () => {
  await seed(3, 'same');
  const page = await signedIn();
  await openInbox(page);
  // Three rows of one group fold into the newest, shown with "2 और" for the other two, while the
  // unread count below still says 3.
  await page.getByRole('button', { name: /^Notice 1.*2 और/ }).waitFor();
  await page.getByText('3 बिना पढ़ी').waitFor();
  await expectAccessible(page);

  // Only the first attempt fails, so the second press can show that marking all still works after
  // an error.
  await page.route('**/rpc/notifications_mark_all_read', (route) => route.abort(), { times: 1 });
  await press(page, /पढ़/);
  await page.getByText('यह नहीं हो सका').waitFor();
  await page.keyboard.press('Escape');
  await press(page, /पढ़/);
  await page.getByText('सब पढ़ ली गई हैं').waitFor();
  // The bell's name ends in a digit only while something is unread.
  expect(await page.getByRole('button', { name: /^सूचनाए.*\d$/ }).count()).toBe(0);
});

test('a snooze holds at once until it is ended, and quiet hours are set by the clock', async () => {
  // The column names become part of the statement's text, as a query parameter can stand only for
  // a value.
  const prefs = async (columns: string) =>
    (await sql(`select ${columns} from notification_prefs where user_id = $1`, ASHA))[0];
  const page = await signedIn();
  await openSettings(page);
  // Neither press is followed by a save, so the null read below was stored by the buttons
  // themselves.
  await press(page, '4 घंटे तक');
  await press(page, 'फिर चालू करें');
  await page.getByRole('button', { name: '4 घंटे तक' }).waitFor();
  expect(await prefs('snooze_until')).toEqual({ snooze_until: null });

  await press(page, /^शुरू/);
  await page.getByRole('radio', { name: '23' }).click();
  // 15 is both an hour and a minute; the last match is the minute.
  await page.getByRole('radio', { name: '15' }).last().click();
  await expectAccessible(page);
  await press(page, 'हो गया');
  await page.getByText('आपका चुना समय: 23:15 से 07:00').waitFor();
  await press(page, 'सेव करें');
  await page.getByText('सूचनाओं की सेटिंग बदल गई').waitFor();
  // Only the start was changed. The range runs over midnight, from 23:15 to 07:00, and is kept as
  // two plain times.
  expect(await prefs('quiet_start, quiet_end')).toEqual({ quiet_start: '23:15', quiet_end: '07:00' });
});

test('a tab finds its rows behind all others, and keeps to them', async () => {
  await seed(60);
  // With 60 newer rows before it, this one lies beyond the first page of 50, so the tab has to
  // look further than what is already loaded. It is given its age afterwards, as the call to
  // notify passes no time.
  await sql(`select notify($1, 'wallet', 'wallet_credit', 'Old payment')`, ASHA);
  await sql(`update notifications set created_at = now() - interval '9 days' where title = 'Old payment'`);
  const page = await signedIn();
  await openInbox(page);
  await page.getByRole('button', { name: /^Notice 1\b/ }).waitFor();
  await press(page, 'वॉलेट 1');
  await page.getByRole('button', { name: /^Old payment/ }).waitFor();
  // What arrives goes into its own tab, and is counted there.
  await sql(`select notify($1, 'system', 'notice', 'A new rule')`, ASHA);
  // The 60 seeded rows have the category system as well, so this one is the 61st there.
  await page.getByRole('button', { name: /61$/ }).last().waitFor();
  // Its toast goes, and no row stays.
  await expect.poll(() => page.getByText('A new rule').filter({ visible: true }).count(), { timeout: 20_000 }).toBe(0);
  expect(await page.getByRole('button', { name: /^Old payment/ }).count()).toBe(1);
});

test('whoever opens an event by its link has read what they were told of it', async () => {
  // Picks the next live event in the resident's own city that isn't pulled.
  const [event] = await sql(
    `select id, title from city_events where status = 'live' and not is_pulled and city_id = (select home_city_id from profiles where id = $1)
     and event_date > now() order by event_date limit 1`,
    ASHA,
  );
  await sql(
    `select notify($1, 'events', 'comment_new', 'Word ' || n, p_action => jsonb_build_object('deep_link', '/events/' || $2::text))
     from generate_series(1, 3) as n`,
    ASHA,
    event?.id,
  );
  await sql(`select notify($1, 'jobs', 'x', 'Other', p_action => '{"deep_link": "/jobs/invites"}')`, ASHA);
  const unread = () => sql('select title from notifications where user_id = $1 and not is_read order by 1', ASHA);
  await app.open('/jobs', await app.sessionOf('resident@nuvato.test'));
  // Three about the event and one about jobs. Opening /jobs marks none as read, not even the one
  // that leads to /jobs/invites.
  expect(await unread()).toHaveLength(4);
  const page = await app.open(`/events/${event?.id}`, await app.sessionOf('resident@nuvato.test'));
  await page.getByRole('heading', { name: String(event?.title) }).waitFor();
  // Only the notices whose link leads to the opened event are read; the other stays.
  await expect.poll(unread).toEqual([{ title: 'Other' }]);
});

test('whoever looks into the wallet has read what came there, also the second time', async () => {
  const page = await signedIn();
  // The second round returns to a wallet that was already visited, which has to mark as read again
  // and not just on its first opening.
  for (const title of ['First', 'Second']) {
    await sql(`select notify($1, 'wallet', 'x', $2, p_action => '{"deep_link": "/wallet"}')`, ASHA, title);
    // The bell must show the notice before the wallet is opened, so that it is the visit that
    // marks it as read.
    await page
      .getByRole('button', { name: /^सूचनाए.*, 1$/ })
      .last()
      .waitFor();
    await page.getByRole('tab', { name: 'वॉलेट' }).click();
    // Without columns each unread row comes back as an empty object, so an empty list means that
    // none is left.
    await expect.poll(() => sql('select from notifications where user_id = $1 and not is_read', ASHA)).toEqual([]);
    await page.getByRole('tab', { name: 'होम' }).click();
  }
});

/** What the page offers to these tests. */
type World = {
  nuvatoOpen(route: object): void;
  /**
   * Follows a notification's payload as a tap would, and returns the name of the screen it leads
   * to.
   */
  nuvatoTap(payload: object): string;
  nuvatoNavigation: { getCurrentRoute(): { name: string } | undefined; goBack(): void };
};

test.each(['Home', 'Chats', 'Wallet'])('all that notices lead to opens from the tab %s', async (tab) => {
  const page = await app.open('/', await app.sessionOf('admin@nuvato.test'));
  await page.waitForFunction(() => 'nuvatoTap' in globalThis);
  // The function runs inside the page and can't see this file's variables, so the tab and the
  // targets are passed in as data.
  const lost = await page.evaluate(
    async ({ tab, targets }) => {
      const { nuvatoOpen, nuvatoTap, nuvatoNavigation } = globalThis as unknown as World;
      const shows = async (...names: string[]) => {
        // Looks every 20 ms for up to 3 seconds, as navigation takes effect some time after the
        // call.
        for (const end = Date.now() + 3000; Date.now() < end; await new Promise((wait) => setTimeout(wait, 20)))
          if (names.includes(nuvatoNavigation.getCurrentRoute()?.name ?? '')) return true;
        return false;
      };
      const own: Record<string, string> = { Home: 'HomeScreen', Chats: 'ChatInboxScreen', Wallet: 'WalletScreen' };
      const lost: unknown[] = [];
      for (const target of targets) {
        // Puts the app back on the tab before each target, so that no target starts from the
        // screen the previous one opened.
        nuvatoOpen({ name: 'Main', state: { routes: [{ name: tab }] } });
        // Throws instead of noting a loss, since without the starting tab the result for the
        // target would say nothing about it.
        if (!(await shows(own[tab] ?? ''))) throw new Error(`The tab ${tab} doesn't open`);
        const screen = nuvatoTap(target);
        // A tab is called after its own screen; the feed is on the home screen.
        if (!(await shows(screen, `${screen}Screen`, ...(screen === 'Feed' ? ['HomeScreen'] : [])))) lost.push(target);
      }
      return lost;
    },
    { tab, targets: noticeTargets(crypto.randomUUID()) },
  );
  // Comparing the list itself, and not its length, makes a failure print the payloads that went
  // nowhere.
  expect(lost).toEqual([]);
});
