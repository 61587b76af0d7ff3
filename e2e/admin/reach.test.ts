/*
 * Follows quiz questions, offers and broadcasts from the admin console to the residents they are
 * meant for, and back to the counts the console shows. Each test first moves residents to a city
 * by SQL or picks its target so that audience numbers are known beforehand. The admin and the
 * residents have separate pages open at once, and steps wait for an alert, a sheet or a polled
 * table before the next one relies on them. The small helpers at the top press, fill and confirm
 * on whichever page they are given.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { atHome } from '../support/home';
import { expectAccessibleConsole, goTo, openConsole, pickCity } from './support';

const app = openApp();
const sql = async (text: string) => (await app.backend.db.query(text)).rows;
/**
 * Where several buttons share a name the last in the document is pressed, so one in a sheet placed
 * after the page content wins over its namesake behind. A string must match in full; for a pattern
 * Playwright ignores the exact option.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click();
const type = (page: Page, name: string, text: string) => page.getByRole('textbox', { name }).fill(text);

/** Presses a button of the alert that says these words, and waits until it is gone. */
async function answer(page: Page, words: string, button = 'OK') {
  // The filter by words tells two alerts that follow one another apart, such as the question
  // before publishing and the message after it.
  const alert = page.getByRole('alertdialog').filter({ hasText: words });
  await alert.getByRole('button', { name: button }).click();
  await alert.waitFor({ state: 'detached' });
}
async function save(page: Page, sheet: string) {
  await press(page, 'Save');
  // A sheet that stays open, for instance because the save was refused, makes this time out, so
  // callers may take the save as done.
  await page.getByRole('dialog', { name: sheet }).waitFor({ state: 'detached' });
}

test('an admin asks a new question, aims an offer at the answer and tells the city', async () => {
  // Two people now live in Varanasi, without a neighbourhood. That makes the broadcast's estimate
  // 2, while the offer, aimed at one quiz answer, reaches 1.
  await sql(
    `update profiles set home_city_id = 'varanasi', home_neighborhood_id = null where handle in ('asha_tripathi', 'imran_s')`,
  );
  const admin = await openConsole(app, 'People', 'Quiz insights');
  await press(admin, 'Add new question');
  await type(admin, 'Question (English)', 'Tea or coffee?');
  await type(admin, 'Sort order', '1');
  await save(admin, 'New question');
  await press(admin, 'Options: Tea or coffee?');
  for (const drink of ['Tea', 'Coffee']) {
    await press(admin, 'Add');
    await type(admin, 'Value', drink.toLowerCase());
    await type(admin, 'Label (English)', drink);
    await save(admin, 'New option');
    // The new option has to be in the list before the next round presses "Add" again.
    await admin.getByRole('button', { name: `Edit ${drink}` }).waitFor();
  }
  await press(admin, 'Done');
  await admin.getByText('single · 2 options · 0 answers').waitFor();

  const resident = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  await resident.getByRole('radio', { name: 'Tea' }).click();
  await press(resident, /सेव|Save/);
  // The alert shows that the answer has been handled. Without this wait the offer form could open
  // before there is an answer to count.
  await resident.getByRole('alertdialog').waitFor();

  await goTo(admin, 'Reach', 'Offers');
  await press(admin, 'New');
  await type(admin, 'Title', 'Free kulhad chai');
  await type(admin, 'Body', 'Show this at the stall on Assi Ghat.');
  await press(admin, 'City: Pick a city');
  await pickCity(admin, 'Varanasi');
  await press(admin, 'Target by quiz answers');
  // The steps go down from category to question to answer. "Tea 1" is the option with its number
  // of answers, so this also checks that the resident's choice was counted.
  for (const name of [/^Uncategorized/, /^Tea or coffee/, 'Tea 1', 'Apply']) await press(admin, name);
  await admin.getByRole('dialog').waitFor({ state: 'detached' });
  // The index makes the body differ each time: stall 0 is saved as a new draft, stalls 1 and 2
  // update it. The third round shows that an update can be followed by another.
  for (const [times, told] of ['Draft saved', 'Draft updated.', 'Draft updated.'].entries()) {
    await type(admin, 'Body', `Show this at stall ${times} on Assi Ghat.`);
    await press(admin, 'Save Draft');
    await answer(admin, told);
  }
  // The title changes after the last draft was saved. The row expected below has the new title, so
  // publishing must take along what is in the form and not merely what was stored.
  await type(admin, 'Title', 'Two kulhads of chai');
  await press(admin, 'Publish');
  await answer(admin, 'Publish offer?', 'Publish');
  await answer(admin, 'Offer is now visible to users.');
  // A single row proves that three saves and a publish worked on one offer. Its audience is 1
  // because, of the two residents moved to Varanasi, one answered "Tea".
  expect(
    await sql(`select title, status, audience_count_at_publish from hyperlocal_offers where city_id = 'varanasi'`),
  ).toEqual([{ title: 'Two kulhads of chai', status: 'published', audience_count_at_publish: 1 }]);

  await goTo(admin, 'Reach', 'Compose');
  await press(admin, 'By city');
  await press(admin, 'City: Pick a city');
  await pickCity(admin, 'Varanasi');
  await admin.getByText('~2 eligible profiles').waitFor();
  await type(admin, 'Title', 'Chai on the ghats');
  await type(admin, 'Message', 'See the offer on Home.');
  await press(admin, 'Send Broadcast');
  await answer(admin, 'to users in Varanasi (~2 eligible)', 'Send Now');
  await answer(admin, 'Broadcast queued for 2 users.');
  await admin.getByText('Chai on the ghats').waitFor();
  await expectAccessibleConsole(admin);
});

test('an offer is on Home for its city until it ends, and its page counts who saw it and who tapped it', async () => {
  // Exactly these two are sent to Ujjain to see the offer, so the share of taps below comes out as
  // a round number.
  await sql(`update profiles set home_city_id = 'ujjain' where handle in ('asha_tripathi', 'rahul_mishra')`);
  const admin = await openConsole(app, 'Reach', 'Offers');
  const staff = await app.backend.as('admin@nuvato.test');
  const { data } = await staff.rpc('admin_offer_create', {
    p_title: 'Poha at half price',
    p_body: 'Until ten in the morning.',
    p_city_id: 'ujjain',
    p_valid_until: new Date(Date.now() + 86_400_000).toISOString(),
  });
  const { offer_id } = data as { offer_id: string };
  await staff.rpc('admin_offer_publish', { p_offer_id: offer_id });

  // The offer's name may match more than one button on a page, and the first will do.
  const offerOn = (page: Page) => page.getByRole('button', { name: /Poha at half price/ }).first();
  const asha = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  await offerOn(asha).click();
  await asha.getByRole('dialog').getByText('Until ten in the morning.').waitFor();
  const rahul = await app.open('/', await app.sessionOf('rahul_mishra@nuvato.test'));
  await offerOn(rahul).waitFor();
  // Sorting by type makes the list independent of the order in which two pages report their
  // events.
  const recorded = async () =>
    (await sql(`select event_type from user_events where payload ->> 'offer_id' = '${offer_id}' order by 1`)).map(
      ({ event_type }) => event_type,
    );
  // Asha sees, taps and opens the offer, and Rahul just sees it: two views, one click and one
  // opening.
  const all = ['offer_clicked', 'offer_opened', 'offer_viewed', 'offer_viewed'];
  // Events may reach the table some time after the taps, so it is polled before the console is
  // asked for its figures.
  await expect.poll(recorded, { timeout: 30_000 }).toEqual(all);

  await press(admin, 'Live');
  await press(admin, /Poha at half price/);
  // One tap by two viewers is 1 / 2, shown as 50.0%.
  await admin.getByText('50.0%').waitFor();
  // Ending the offer by SQL spares the test a wait for its real end, which was set a day ahead.
  await sql(`update hyperlocal_offers set valid_until = now() where city_id = 'ujjain'`);
  // The wait for the response starts together with the reload. If it started afterwards, the reply
  // could already have gone by.
  const [reply] = await Promise.all([rahul.waitForResponse(/user_get_offers_for_me/), rahul.reload()]);
  expect(await reply.json()).toMatchObject({ offers: [] });
});

// Each row gives the words for the test's name, the source that must be recorded, and the buttons
// that lead from Home to the notification.
test.each([
  ['under the bell', 'dropdown_tap', [/^सूचनाए/]],
  ['in the inbox', 'inbox_tap', [/^सूचनाए/, /सभी.*देखें|सब.*देखें/]],
])(
  'a broadcast tapped %s opens its link and is recorded, but not as a tap on its push',
  async (where, source, road) => {
    // The check below expects exactly one row, so taps recorded earlier have to go.
    await sql('truncate notification_open_events');
    const admin = await app.backend.as('admin@nuvato.test');
    const [neighbour] = await sql(`select id from profiles where handle = 'imran_s'`);
    const p_title = `Meet Imran ${where}`;
    await admin.rpc('admin_send_broadcast', {
      p_target_mode: 'all',
      p_category: 'system',
      p_title,
      p_body: 'He runs the stall.',
      p_deep_link: `/profile/${neighbour?.id}`,
    });
    // The job is run by hand before the resident's page opens, so the test needn't wait for a
    // schedule.
    await app.backend.runJob('tell_broadcasts');

    const resident = await app.open('/', await app.sessionOf('resident@nuvato.test'));
    await atHome(resident);
    for (const name of road) await press(resident, name);
    // On the longer road the dialog opened by the first press must be gone, or the title could be
    // pressed there and count as a tap under the bell.
    if (road.length > 1) await resident.getByRole('dialog').waitFor({ state: 'detached' });
    await press(resident, new RegExp(p_title));
    await resident.getByRole('heading', { name: 'Imran Siddiqui' }).first().waitFor();
    // The join with the push queue yields a row only if a push for this notification was queued
    // for the same person. So the zero below can't come from there having been no push.
    const opened = () =>
      sql(`select title, source from notification_open_events join notifications on notifications.id = notif_id
      join push_queue on notification_id = notif_id and push_queue.user_id = notification_open_events.user_id`);
    await expect.poll(opened, { timeout: 30_000 }).toEqual([{ title: p_title, source }]);
    // The opening is recorded, yet the funnel stays at 0, because the tap was on the notification
    // in the app.
    expect((await admin.rpc('admin_notif_funnel')).data).toMatchObject({ opened: 0 });
  },
);
