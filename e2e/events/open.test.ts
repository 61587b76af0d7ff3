/*
 * Follows a single event page from the locked panel to unlocking, correcting, reporting,
 * rescheduling, commenting and video. Each test creates its own event with `postEvent`, as a
 * moderator so that it is live at once, and opens it with `openAs`, either as that poster or as
 * another resident. Buttons go through `press` and dialogs through `answer`. Rows that the app's
 * own steps would not give, such as past dates or a long thread, are written straight to the
 * database, before the page is loaded or reloaded.
 */
import { expect, test, vi } from 'vitest';
import { indiaDay, indiaTime } from '@/lib/values/dates';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { chooseFiles } from '../support/files';
import { serveFilm, videoState } from '../support/video';
import { answer, chargesFor, openAs, press, tapDay } from './support';

const app = openApp();
const SAMPLES = 'backend/supabase/seed/files/discover-photos/samples';
/**
 * The values that must not leave the server before an unlock. They are constants because the same
 * strings are posted, searched for in the replies and awaited on the page.
 */
const [PHONE, UPI_ID, BEYOND_PREVIEW] = ['5550100456', 'mela@bank', 'गुप्त'];

/**
 * A day counted from now on India's calendar, at a full hour there, as UTC text. India has no
 * clock changes, so steps of 24 hours do not skip or repeat a day. `inDays(2, 18)` is the day
 * after tomorrow at 18:00 in India, which is 12:30 UTC.
 */
const inDays = (days: number, hour: number) => indiaTime(indiaDay(Date.now() + days * 86_400_000), hour).toISOString();

/** An event that has everything that an unlock opens. A moderator's is live at once. */
async function postEvent(title: string, categoryId = 'festival'): Promise<string> {
  const moderator = await app.backend.as('moderator@nuvato.test');
  // The photo's path contains the poster's own user id, so the id has to be known before the event
  // is created.
  const userId = (await moderator.auth.getUser()).data.user?.id;
  const { data, error } = await moderator.rpc('event_create_owner', {
    p_city_id: 'prayagraj',
    p_neighborhood_id: 'civil_lines',
    p_category_id: categoryId,
    p_title: title,
    p_description: 'मेला '.repeat(44) + BEYOND_PREVIEW,
    p_photos: [`${app.backend.url}/files/event-photos/${userId}/poster.jpg`],
    p_occurrences: [
      { starts_at: inDays(2, 18), ends_at: inDays(2, 21) },
      { starts_at: inDays(3, 10), ends_at: inDays(3, 12) },
    ],
    p_venue_name: 'परेड मैदान',
    p_address: 'किला रोड',
    p_contact_phones: [PHONE],
    p_upi_id: UPI_ID,
    p_ticket_url: 'javascript:alert(1)',
    p_social_instagram: '@mela',
    p_parking_info: 'गेट 2 पर',
  });
  // Error and data are compared together, so a refused call shows its error here and not later as
  // a page that lacks its event. The status matters as well, since the tests open the event
  // without any votes.
  expect([error, data]).toMatchObject([null, { status: 'live' }]);
  return (data as { event_id: string }).event_id;
}

test('before paying the panel counts seven things and lists six, and none of them has reached the phone', async () => {
  const page = await openAs(app, 'resident', '/');
  const replies: Promise<string>[] = [];
  // Listening starts before the event is opened, so that its replies are kept too. Reading a body
  // can fail, for instance when the page has moved on, and such a reply counts as empty text
  // instead of failing the test.
  page.on('response', (reply) => reply.url().includes('/rest/') && replies.push(reply.text().catch(() => '')));
  const eventId = await postEvent('खिचड़ी मेला');
  const poster = await app.backend.as('moderator@nuvato.test');
  // Three comments exist, yet the panel must not list the comments as an entry of their own. That
  // is the difference between the seven it counts and the six it lists.
  for (const p_body of ['पहला', 'दूसरा', 'तीसरा'])
    await poster.rpc('event_add_comment', { p_event_id: eventId, p_body });
  await page.goto(`${app.url}/events/${eventId}`);
  await page.getByText('लॉक की हुई जानकारी: 7').waitFor();
  expect(await page.getByText('पार्किंग, पहनावा और दूसरी बातें').count()).toBe(1);
  expect(await page.getByText('सारे कमेंट', { exact: true }).count()).toBe(0);
  // The title has to be found in the collected text first. Without that check, an empty collection
  // would pass the search for the secrets as well.
  const received = (await Promise.all(replies)).join();
  expect(received).toContain('खिचड़ी मेला');
  for (const secret of [PHONE, UPI_ID, BEYOND_PREVIEW]) expect(received).not.toContain(secret);
  await expectAccessible(page);

  await press(page, '1 NC में अनलॉक करें');
  await answer(page, '1 NC दें');
  await page.getByRole('link', { name: PHONE }).waitFor();
  // The description opens with 44 repeats of a word of four characters and a space, 220 characters
  // in all, and the secret word comes after them. So it shows only once the text is opened in
  // full, even though the event is already unlocked.
  await press(page, 'पूरा पढ़ें');
  await page.getByText(BEYOND_PREVIEW).waitFor();
  // What was typed for the tickets is no web page.
  expect(await page.getByRole('button', { name: 'टिकट खरीदें' }).count()).toBe(0);
  await expectAccessible(page);
});

test('a fee of 0 is unlocked by a press and costs nothing; then the event is corrected and reported', async () => {
  // The fee belongs to the category, so only an event posted under `health` is free. The other
  // tests post under the default `festival` and are not affected.
  await app.backend.db.query(`update event_categories set unlock_fee_nc = 0 where id = 'health'`);
  const page = await openAs(app, 'sunita_yadav', `/events/${await postEvent('आँखों की जाँच', 'health')}`);
  await press(page, 'मुफ़्त में अनलॉक करें');
  await answer(page, 'मुफ़्त में अनलॉक करें');
  await page.getByText('किला रोड').waitFor();
  // The list has to be empty: a free unlock leaves no transaction at all, not even one of 0.
  expect(await chargesFor(app, 'आँखों की जाँच', 'contact_unlock')).toEqual([]);

  await press(page, 'सुधार बताएँ');
  await page.getByLabel('जगह का सही नाम').fill('बेली अस्पताल');
  // Three kinds with two pictures each make six files, one more than the form takes. The first
  // five are expected to stay, as the `5/5` further down shows, so going over the limit does not
  // discard the whole choice.
  const photos = ['bank', 'cafe', 'clinic'].flatMap((kind) => [1, 3].map((n) => `${SAMPLES}/${kind}-${n}.jpg`));
  await chooseFiles(page.getByRole('button', { name: 'गैलरी' }), photos);
  await page.getByRole('alertdialog').getByText('5 फ़ोटो ही जोड़ सकते हैं।').waitFor();
  await answer(page, 'ठीक है');
  await page.getByText('फ़ोटो (5/5)').waitFor();
  await press(page, 'सुधार भेजें');
  // Two dialogs follow each other here: the first is a question that is turned down, the second is
  // closed with its OK button. `answer` looks for its button in the open alert dialog, so the
  // order of the two lines matters.
  await answer(page, 'नहीं');
  await answer(page, 'ठीक है');
  await page.getByText('जगह: बेली अस्पताल').waitFor();

  await press(page, 'शिकायत करें');
  await press(page, 'ठगी या धोखा');
  await answer(page, 'ठीक है');
  expect(await page.getByRole('button', { name: 'शिकायत करें' }).count()).toBe(0);
  await expectAccessible(page);
});

test("the poster moves one date's start: its end moves along, and the other date keeps its own times", async () => {
  const eventId = await postEvent('पुस्तक मेला');
  const page = await openAs(app, 'moderator', `/events/${eventId}`);
  await press(page, 'तारीखें बदलें');
  // The pattern ends at the hour and so picks the start of the second date, 10 to 12. The first
  // date starts at 18 and cannot match.
  await press(page, /, सुबह 10$/);
  await page.getByRole('radiogroup', { name: 'घंटा' }).getByRole('radio', { name: '9', exact: true }).click();
  await press(page, 'हो गया');
  await page.getByRole('dialog').getByRole('button', { name: 'सेव करें' }).click();
  await answer(page, 'ठीक है');
  // Only the start was moved, from 10 to 9. The end has gone from 12 to 11, so the date keeps its
  // length of two hours.
  await page.getByText('सुबह 9 – 11').waitFor();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // A locator is looked up anew at each use, so the same constant serves before the reload, after
  // it and once the full list is open.
  const first = page.getByText('शाम 6 – रात 9', { exact: true });
  await first.waitFor();

  // Once it is over, the dates begin with the next.
  await app.backend.db.query(
    `update event_occurrences set starts_at = starts_at - interval '3 days', ends_at = ends_at - interval '3 days'
    where event_id = $1 and starts_at = (select min(starts_at) from event_occurrences where event_id = $1)`,
    [eventId],
  );
  // The first date was two days ahead, and three days back makes it yesterday's. The page then has
  // to lead with the second date and keep the past one behind the button for both dates.
  await page.reload();
  await page.getByText('सुबह 9 – 11').waitFor();
  expect(await first.count()).toBe(0);
  await press(page, 'सभी 2 तारीखें देखें');
  await first.waitFor();
  await expectAccessible(page);

  // What was called off has no time that a new date could take over.
  await press(page, 'तारीखें बदलें');
  await press(page, 'इवेंट रद्द करें');
  await answer(page, 'इवेंट रद्द करें');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await press(page, 'तारीखें बदलें');
  // The days are checkboxes, so tapping a chosen one would clear it. Five days ahead is neither of
  // the event's dates, which lie one day back and three days ahead.
  await tapDay(page, 5);
  await page.getByRole('dialog').getByRole('button', { name: 'सेव करें' }).click();
  await page.getByRole('alertdialog').getByText('आगे की तारीख और समय चुनें').waitFor();
});

test('the poster sends only what was changed: a new name, and no venue any more', async () => {
  const eventId = await postEvent('कठपुतली का खेल');
  const page = await openAs(app, 'moderator', `/events/${eventId}`);
  await press(page, 'जानकारी बदलें');
  // Two characters are too few for a name. The venue stays empty from here on and the form can
  // still be sent once the name is longer, so it is the name that holds the button back.
  await page.getByLabel('इवेंट का नाम').fill('कठ');
  await page.getByLabel('जगह का नाम').fill('');
  expect(await page.getByRole('button', { name: 'सुधार भेजें' }).isDisabled()).toBe(true);
  await page.getByLabel('इवेंट का नाम').fill('कठपुतली का मेला');
  await expectAccessible(page);
  await press(page, 'सुधार भेजें');
  await answer(page, 'ठीक है');
  await page.getByText('दूसरी बातें').waitFor();
  const { rows } = await app.backend.db.query('select contacts from event_corrections where event_id = $1', [eventId]);
  // A removed field is stored as null, while untouched ones such as the address and the phone
  // numbers are missing altogether. That keeps "delete this" apart from "not mentioned".
  expect(rows).toEqual([{ contacts: { title: 'कठपुतली का मेला', venue_name: null } }]);
});

test('a long thread opens bit by bit, and shows an own comment at once', async () => {
  const eventId = await postEvent('कवि सम्मेलन');
  // Writes 52 questions and seven replies to the first of them. Within one statement `now()`
  // stands still, so the questions would share one time and have no order. Adding `n` seconds puts
  // question 50 before question 51, which the paging below relies on.
  await app.backend.db.query(
    `with thread as (
      insert into event_comments (event_id, body, created_at)
      select $1, 'सवाल ' || n, now() - interval '1 hour' + n * interval '1 second' from generate_series(1, 52) as n
      returning id, body
    )
    insert into event_comments (event_id, parent_id, body)
    select $1, id, 'जवाब ' || n from thread, generate_series(1, 7) as n where body = 'सवाल 1'`,
    [eventId],
  );
  const page = await openAs(app, 'moderator', `/events/${eventId}`);
  await page.getByText('सवाल 50', { exact: true }).waitFor();
  expect(await page.getByText('सवाल 51', { exact: true }).count()).toBe(0);
  await press(page, 'और कमेंट देखें');
  await page.getByText('सवाल 52', { exact: true }).waitFor();
  // A long set of replies is folded: the sixth of seven is missing until they are asked for.
  expect(await page.getByText('जवाब 6', { exact: true }).count()).toBe(0);
  await press(page, 'सभी 7 जवाब देखें');
  await page.getByText('जवाब 7', { exact: true }).waitFor();

  // Loading the page again returns the thread to its first 50 questions. The new comment comes
  // after 52 others and would lie beyond that part, so seeing it shows that an own comment does
  // not wait for paging.
  await page.goto(`${app.url}/events/${eventId}`);
  await page.getByLabel('कमेंट लिखें').fill('हम भी आएँगे');
  await press(page, 'भेजें');
  const own = page.getByText('हम भी आएँगे', { exact: true });
  await own.waitFor();
  await expectAccessible(page);

  // 52 questions and the new comment make 53. The seven replies are not part of this number.
  await page.getByText('कमेंट (53)').waitFor();
  // A click fails if its locator matches two elements, so this also proves that just one comment
  // on the page can be deleted.
  await page.getByRole('button', { name: 'मिटाएँ' }).click();
  await page.getByText('इस पर आए जवाब भी हट जाएँगे').waitFor();
  await answer(page, 'मिटाएँ');
  await own.waitFor({ state: 'detached' });
  await page.getByText('कमेंट (52)').waitFor();
});

test('a video plays by itself without its sound, until it is shown full screen or the page is left', async () => {
  const page = await openAs(app, 'moderator', '/');
  await serveFilm(page);
  const eventId = await postEvent('जादू का खेल');
  await app.backend.db.query(`update city_events set video_url = $2, community_note = $3 where id = $1`, [
    eventId,
    `${app.url}/film.webm`,
    'उत्तरी गेट से आएँ',
  ]);
  // Asks again until the video is in the expected state, as playing and pausing take a moment.
  // `nth` picks one of several videos on the page.
  const is = (state: string, nth?: number) => vi.waitFor(async () => expect(await videoState(page, nth)).toBe(state));
  await page.goto(`${app.url}/events/${eventId}`);
  await is('playing, silent');
  await page.getByText('उत्तरी गेट से आएँ').waitFor();
  await expectAccessible(page);

  await press(page, 'पूरा देखें');
  // Full screen is a second video with its own sound. The one in the page has to pause meanwhile,
  // and after the dialog is closed it waits for a press before it plays on, silent again.
  await is('playing, loud', 1);
  await is('paused, silent');
  await page.getByRole('dialog').getByRole('button', { name: 'बंद करें', exact: true }).click();
  await press(page, 'चलाएँ');
  await is('playing, silent');
  await press(page, /प्रोफ़ाइल/);
  await is('paused, silent');

  // So does one in a list, such as that of saved events.
  await app.backend.db.query(
    `insert into item_saves (module, item_id, user_id) select 'events', $1, id from profiles where is_moderator`,
    [eventId],
  );
  await page.goto(app.url);
  // `nuvatoOpen` is set by the app while it starts. Calling it earlier would throw inside the
  // page.
  await page.waitForFunction(() => 'nuvatoOpen' in globalThis);
  const saved = { name: 'SavedRentals', params: { tab: 'events' } };
  // The function runs in the browser and cannot see this file's variables, so the target is handed
  // over as an argument.
  await page.evaluate((to) => (globalThis as unknown as { nuvatoOpen(to: object): void }).nuvatoOpen(to), saved);
  await is('playing, silent');
  // `force` skips Playwright's checks that the element is ready for a click, such as whether
  // something else covers it.
  await page.locator('video').first().click({ force: true });
  await is('playing, silent', 1);
  await is('paused, silent', 0);
});

test('comments that fail to load offer a retry, and stay when a later read fails', async () => {
  const eventId = await postEvent('दीपदान मेला');
  const poster = await app.backend.as('moderator@nuvato.test');
  await poster.rpc('event_add_comment', { p_event_id: eventId, p_body: 'दीये वहीं मिलेंगे' });
  // Starts on another page, so that the failing route is in place before the event asks for its
  // comments.
  const page = await openAs(app, 'moderator', '/');
  const comments = '**/rest/v1/event_comments?*';
  const failReads = () => page.route(comments, (route) => route.fulfill({ status: 500, json: {} }));
  await failReads();
  await page.goto(`${app.url}/events/${eventId}`);
  await page.getByText('कमेंट लोड नहीं हो पाए').waitFor();
  await page.unroute(comments);
  await press(page, /कोशिश/);
  await page.getByText('दीये वहीं मिलेंगे').waitFor();

  await failReads();
  await page.getByLabel('कमेंट लिखें').fill('कितने बजे?');
  // The wait is set up together with the press. If it started afterwards, a quick reply could be
  // missed and the test would hang until its timeout.
  await Promise.all([page.waitForResponse(comments), press(page, 'भेजें')]);
  await expectAccessible(page);
  // By now the later read has failed. The comment that was loaded before must still be there, and
  // must not have given way to the error.
  expect(await page.getByText('दीये वहीं मिलेंगे').count()).toBe(1);
});
