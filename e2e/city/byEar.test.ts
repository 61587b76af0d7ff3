/*
 * Walks the app by keyboard and by the names that focus and announcements give, through the helper
 * that byEar makes for a page. One test follows focus into a seeded list, along it both ways, and
 * back from an opened entry. The other takes a user through a purchase, a listing, a chat and a
 * vote, once in Hindi and once in English. Both share one app and its database, so each first sets
 * the rows it relies on. Steps depend on where focus was left: Tab looks ahead of that place,
 * Shift+Tab behind it.
 */
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { byEar } from '../support/ear';
import { chooseFiles } from '../support/files';

const app = openApp();
/**
 * A piece of SQL, not an id: it is pasted into the update below and looked up when that runs.
 */
const RESIDENT = `(select id from auth.users where email = 'resident@nuvato.test')`;

test('who comes into a screen is at its heading, passes every entry of a list in order, and returns to the one that was opened', async () => {
  // Clearing the city first makes the count exactly 12. All rows share one created_at, so time
  // alone can't order them, yet the list must keep one order.
  await app.backend.db.query(`
    delete from places where city_id = 'lucknow';
    insert into places (city_id, category_id, place_name, pioneer_id, poster_type, status, created_at)
    select 'lucknow', 'clinic', 'डॉक्टर ' || n, (select id from profiles order by id limit 1), 'general', 'live', '2026-01-01'
    from generate_series(1, 12) as n;
    update profiles set home_city_id = 'lucknow', current_city_id = 'lucknow' where id = ${RESIDENT}`);
  const page = await app.open('/', { '@nuvato_app_language': 'en', ...(await app.sessionOf('resident@nuvato.test')) });
  const ear = byEar(page);
  await ear.press(/^button Places/);
  await ear.press(/^button See all/);
  await ear.arrive('heading Places');
  expect(await page.title()).toBe('Places · Nuvato');
  await ear.hear('Results: 12');

  // goTo yields the names passed on the way to a mark beyond the list's end. Names without a
  // numbered doctor become empty arrays, which flatMap drops.
  const doctors = async (key: 'Tab' | 'Shift+Tab') =>
    (await ear.goTo(key === 'Tab' ? /^tab Home/ : /^heading|^button Popular/, key)).flatMap(
      (name) => /डॉक्टर \d+/.exec(name) ?? [],
    );
  const there = await doctors('Tab');
  expect(new Set(there).size).toBe(12);
  // Starts where the walk forward ended, so it meets the entries last to first and is turned round
  // to compare.
  expect((await doctors('Shift+Tab')).reverse()).toEqual(there);
  // The interface is English here, so a Hindi name has to carry its own language to be read out
  // properly.
  expect(
    await page
      .getByText(/^डॉक्टर \d+$/)
      .first()
      .getAttribute('lang'),
  ).toBe('hi');

  // One from the middle: a return to the first or last entry would not pass.
  await ear.press(/डॉक्टर 7/);
  await ear.arrive(/^heading/);
  await page.goBack();
  await ear.arrive(/^button डॉक्टर 7/);
  await ear.press(/^button Change language/, 'Shift+Tab');
  await expect.poll(() => page.title()).toBe('जगहें · Nuvato');
  expect(await page.getAttribute('html', 'lang')).toBe('hi');
});

const SAMPLES = 'backend/supabase/seed/files/discover-photos/samples';

// Both cases are the same user on one database, so each has a doctor of its own to pay for.
test.each([
  { lang: 'hi', doctor: 'Agarwal Physiotherapy' },
  { lang: 'en', doctor: 'Smile Dental Studio' },
])(
  'by the keyboard alone, a doctor is found and paid for, chairs are listed, a friend is answered and a vote is given: $lang',
  {
    timeout: 400_000,
  },
  async ({ lang, doctor }) => {
    // Agreements kept from the Hindi run would otherwise carry over into the English one.
    await app.backend.db.query(`
    delete from disclaimer_acks;
    update profiles set preferred_language = '${lang}', verification_level = 2 where handle = 'farheen_k'`);
    const page = await app.open('/', {
      '@nuvato_app_language': lang,
      ...(await app.sessionOf('farheen_k@nuvato.test')),
    });
    const ear = byEar(page);

    await ear.press(/^button (Places|जगहें)/);
    await ear.press(/^button (See all|.*सब देखें)/);
    await ear.arrive(/^heading/);
    await ear.type(/^input/, doctor);
    // Both languages end the count alike; waiting for 1 means that the list has been narrowed
    // before the button is sought.
    await ear.hear(/: 1$/);
    await ear.press(new RegExp(`^button ${doctor}`));
    await ear.arrive(`heading ${doctor}`);
    await ear.press(/^button (Unlock for \d+ NC|.*NC में अनलॉक करें)/);
    await ear.press(/^button (Pay \d+ NC|\d+ NC दें)/);
    await ear.press(/^button (OK|ठीक है)/);
    await ear.goTo(/^link .*\+91/);

    await ear.press(/^tab (Home|होम)/);
    await ear.press(/^button (Market|बाज़ार)/);
    await ear.press(/^button (See all|.*सब देखें)/);
    // Backwards: the whole list lies before it.
    await ear.press(/^button (Post in|.*में पोस्ट करें)/, 'Shift+Tab');
    await ear.arrive(/^heading (New listing|नई लिस्टिंग)/);
    for (const photo of ['restaurant-1.jpg', 'restaurant-2.jpg', 'restaurant-3.jpg']) {
      await ear.goTo(/^button (Gallery|गैलरी)/);
      // The picker is opened with Enter on whatever has focus, which goTo has just put on the
      // gallery button.
      await chooseFiles(page.locator(':focus'), `${SAMPLES}/${photo}`, 'Enter');
    }
    await ear.press(/^button (Remove photo 3|फ़ोटो 3 हटाएँ)/, 'Shift+Tab');
    await ear.type(/^input (Title|नाम)/, 'Folding chairs');
    await ear.press(/^button (Choose a category|श्रेणी चुनें)/);
    await ear.press(/(Furniture|फ़र्नीचर)/);
    // The next Tab has to start from the form, so the dialog must have left the page.
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await ear.press(/^radio (Office|ऑफ़िस)/);
    await ear.type(/^input (Price|कीमत)/, '900');
    await ear.press(/^button (Select Area|मोहल्ला चुनें)/);
    await ear.press(/(Civil Lines|सिविल लाइन्स)/);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await ear.press(/^button (Post|पोस्ट करें) \(\d+ NC\)/);
    await ear.press(/^checkbox .*(I have read|यह पढ़ लिया है)/);
    await ear.press(/^checkbox .*(full responsibility|पूरी ज़िम्मेदारी)/);
    await ear.press(/^button (I agree|सहमत हूँ)/);
    await ear.arrive(/^dialog .*(live|लाइव)/);
    await ear.press(/^button (Great, thanks|बढ़िया)/);
    await ear.arrive('heading Folding chairs');

    await ear.press(/^button Nuvato/, 'Shift+Tab');
    await ear.press(/^tab (Chat|चैट)/, 'Shift+Tab');
    await ear.press(/^button .*Zoya Ansari/);
    await ear.type(/^(input|textarea) (Type a message|संदेश लिखें)/, `On my way: ${lang}`);
    await ear.press(/^button (Send|भेजें)/);
    await page.getByRole('log').getByText(`On my way: ${lang}`).waitFor();
    // The friend acts through the backend, without a page. single() needs her to have exactly one
    // conversation.
    const zoya = await app.backend.as('zoya_ansari@nuvato.test');
    const chat = (await zoya.from('friend_conversations').select('id').single()).data?.id ?? '';
    await zoya.rpc('friend_send_message', { p_conversation_id: chat, p_content: 'Bring chairs' });
    await ear.hear(/(New message|नया संदेश): Bring chairs/);
    await page.goBack();
    await ear.arrive(/^button .*Zoya Ansari/);

    await ear.press(/^tab (Review|समीक्षा)/);
    const approve = page.getByRole('button', { name: /^(Approve|मंज़ूर)$/ });
    // A trial click waits until Playwright finds the button visible and enabled, but doesn't press
    // it.
    await approve.click({ trial: true }); // after a moment for reading
    await ear.press(/^button (Approve|मंज़ूर)$/);
    await ear.hear(/^(Approved|मंज़ूर किया गया)/);
    await ear.arrive(/^heading/);
  },
);
