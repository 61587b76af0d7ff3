/*
 * Follows a single news post through votes, likes, shares, comments, reports and removal, as seen
 * by different residents. Each test creates its own post with newPost and opens it by link, so
 * counts start from a known state. Helpers write straight to the database what other people did
 * earlier, or do behind the open page's back; what is under test is pressed in the browser.
 * Several tests then open or load the post again, to tell what was stored from what was only
 * drawn.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();

const email = (handle: string) => `${handle}@nuvato.test`;
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' });
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const sql = async (text: string, ...values: unknown[]) => (await app.backend.db.query(text, values)).rows;

const open = async (handle: string, id: string) => app.open(`/news/${id}`, await app.sessionOf(email(handle)));

/**
 * The author's id is looked up from the handle within the insert, so an unknown handle inserts
 * nothing and the result is undefined. The votes, comments and reports in this document come from
 * people other than this author.
 */
async function newPost(title: string): Promise<string> {
  const [post] = await sql(
    `insert into city_news_posts (city_id, author_id, title, description, tag, category_key)
     select 'prayagraj', id, $1, 'काम शुक्रवार तक चलेगा।', 'green_city', 'green_city' from profiles where handle = 'vikram_singh'
     returning id`,
    title,
  );
  return post?.id;
}

/**
 * With a parentId the row becomes a reply to that comment; null makes it a comment of its own. It
 * goes past the page, so an open page isn't told by this helper.
 */
async function comment(postId: string, handle: string, body: string, parentId: string | null = null): Promise<string> {
  const [row] = await sql(
    `insert into city_news_comments (post_id, author_id, body, parent_id)
     select $1, id, $3, $4 from profiles where handle = $2 returning id`,
    ...[postId, handle, body, parentId],
  );
  return row?.id;
}

async function vote(page: Page, verdict: string) {
  // Only the start of the name is matched, as the button can carry a count behind the verdict,
  // such as "मददगार 5". The choice counts only after the confirmation that follows.
  await press(page, new RegExp(`^${verdict}`));
  await press(page, 'पक्का करें');
}

test('verdicts weigh by trust, and a second one from another tab shows the first', async () => {
  const title = 'कंपनी बाग में सौ नए पौधे';
  const id = await newPost(title);
  const voters = [
    ['rajesh_pal', 99, 'मददगार'],
    ['arif_auto', 300, 'मददगार'],
    ['priya_pandey', 100, 'भ्रामक'],
  ] as const;
  // Opened before any vote is cast, so this tab still offers voting after the same person has
  // voted in another one.
  const otherTab = await open('priya_pandey', id);
  await button(otherTab, 'मददगार').waitFor();
  for (const [handle, trust, verdict] of voters) {
    // The trust has to be in place before the vote, as it decides the vote's weight. The values
    // sit on both sides of 100: the votes at 99 and 300 add up to 5, and the one at 100 weighs 2.
    await sql('update profiles set trust_rank = $2 where handle = $1', handle, trust);
    const page = await open(handle, id);
    await vote(page, verdict);
    // Waits for the verdict to show before closing, since closing a page cuts off requests still
    // under way.
    await page.getByText(`आपका वोट: ${verdict}`).waitFor();
    await page.close();
  }

  // The stale tab asks for the opposite verdict, yet must end up showing the first one.
  await vote(otherTab, 'मददगार');
  await otherTab.getByText('आपका वोट: भ्रामक').waitFor();
  // 5 of the 7 weighted votes are helpful, and 5 / 7 = 0.714 gives 71%. Had the second vote
  // replaced the first, no misleading weight would be left.
  await otherTab.getByText('✓ 71%').waitFor();
  await expectAccessible(otherTab);

  const list = await app.open('/gallery/screens', await app.sessionOf(email('resident')));
  await press(list, 'CityNews');
  await list.getByText('हरा शहर', { exact: true }).first().click();
  await button(list, new RegExp(title)).getByText('सत्यापित').click();
  await button(list, 'मददगार 5').waitFor();
  await button(list, 'भ्रामक 2').waitFor();
});

test('a visitor likes and shares, but cannot vote, comment or report', async () => {
  const id = await newPost('नैनी पुल पर नई रोशनी');
  // The post belongs to Prayagraj, so a home in another city makes this reader a visitor. The
  // neighbourhood is cleared with the move, as it was set for the former home.
  await sql(`update profiles set home_city_id = 'lucknow', home_neighborhood_id = null where handle = 'kavita_dubey'`);
  const page = await open('kavita_dubey', id);
  await page.getByText('वोट केवल इसी शहर के लोग').waitFor();
  await page.getByText('कमेंट केवल इसी शहर के लोग').waitFor();
  expect(await button(page, 'शिकायत करें').isDisabled()).toBe(true);
  await expectAccessible(page);

  // A like that doesn't arrive is taken back.
  await page.route(
    '**/rpc/toggle_news_like',
    async (route) => {
      // Holds the request until the like is drawn, which proves that the page shows it before the
      // server answers. Only then does the request fail, and times: 1 lets the next one through.
      await button(page, '1 पसंद').waitFor();
      await route.abort();
    },
    { times: 1 },
  );
  // Listening starts before the press, or the failure could pass unheard.
  const lost = page.waitForEvent('requestfailed', (request) => request.url().includes('toggle_news_like'));
  await press(page, 'पसंद');
  await lost;
  // The exact name without a number is found only once the lost like is off the button, so this
  // press also waits for that. It likes afresh instead of taking a like away.
  await press(page, 'पसंद');
  // Copying the link writes to the clipboard, which the browser context has to permit.
  await page.context().grantPermissions(['clipboard-write']);
  await button(page, 'शेयर करें').first().click();
  await press(page, 'लिंक कॉपी करें');
  await expect
    .poll(() => sql('select like_count, share_count from city_news_posts where id = $1', id))
    .toEqual([{ like_count: 1, share_count: 1 }]);
});

test('the newest of 31 comments shows at once, and a double press on "more" doubles none', async () => {
  const id = await newPost('संगम पर सफ़ाई अभियान');
  // One after the other, so that the numbers follow the order of creation and "राय 1" is the
  // oldest. With the comment written in the page there are 31.
  for (let n = 1; n <= 30; n++) await comment(id, 'rahul_mishra', `राय ${n}`);
  const page = await open('sunita_yadav', id);
  await page.getByRole('textbox').fill('मैं भी आऊँगी');
  await press(page, 'भेजें');
  await button(page, 'लोगों के कमेंट (31)').waitFor();
  await page.getByText('मैं भी आऊँगी').waitFor();
  await expectAccessible(page);

  const scrollDownTo = async (text: string) => {
    // The wheel scrolls whatever lies under the pointer, so the pointer is first put over the
    // page's content.
    await page.mouse.move(180, 350);
    await expect
      .poll(() => page.mouse.wheel(0, 5000).then(() => page.getByText(text, { exact: true }).count()))
      .toBe(1);
  };
  // Newest first, the new comment is followed by 30, 29 and so on, so "राय 2" is the 30th. Only
  // "राय 1" is left for the button to fetch.
  await scrollDownTo('राय 2');
  // Both clicks happen in one call inside the page, with nothing awaited between them. Two clicks
  // through Playwright would leave the page time to react to the first.
  await button(page, 'और कमेंट देखें').evaluate((more: HTMLElement) => {
    more.click();
    more.click();
  });
  await scrollDownTo('राय 1');
  await button(page, 'और कमेंट देखें').waitFor({ state: 'detached' });
});

test('deleting a comment with two replies lowers the count by three, also after a reload', async () => {
  const id = await newPost('अल्फ़्रेड पार्क में नई बेंचें');
  await comment(id, 'rahul_mishra', 'बढ़िया काम');
  // The inner call runs first and gives the id that the reply needs as its parent. That makes
  // three comments, one of them a reply.
  await comment(id, 'rajesh_pal', 'गेट दो के पास', await comment(id, 'sunita_yadav', 'किस तरफ़ लगी हैं?'));
  const page = await open('sunita_yadav', id);
  await press(page, '3 कमेंट');
  await press(page, '1 जवाब देखें');
  // The newest comment comes first with its reply beneath it, so the second answer button belongs
  // to the reply. The placeholder on the next line confirms whom it addresses.
  await button(page, 'जवाब दें').nth(1).click();
  await page.getByPlaceholder('राजेश कुमार पाल को जवाब लिखें').fill('धन्यवाद');
  await press(page, 'भेजें');
  await button(page, 'लोगों के कमेंट (4)').waitFor();

  // The first delete button is that of the upper comment, not of the reply just written. Its
  // removal takes both replies along: 4 - 3 = 1.
  await button(page, 'मिटाएँ').first().click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'मिटाएँ' }).click();
  await button(page, 'लोगों के कमेंट (1)').waitFor();

  const again = await open('sunita_yadav', id);
  await press(again, 'लोगों के कमेंट (1)');
  await again.getByText('बढ़िया काम').waitFor();
  expect(await again.getByText(/किस तरफ़|जवाब देखें/).count()).toBe(0);
});

test('whoever answers a comment that has just been removed is told so, and keeps the words', async () => {
  const id = await newPost('संगम पर नई नावें');
  const answered = await comment(id, 'rahul_mishra', 'बढ़िया काम');
  const page = await open('sunita_yadav', id);
  await press(page, 'लोगों के कमेंट (1)');
  await press(page, 'जवाब दें');
  const box = page.getByPlaceholder('को जवाब लिखें');
  await box.fill('सही कहा');
  // Removed only after the answer is typed, so the page learns of it from the refused send.
  await sql(`update city_news_comments set status = 'removed' where id = $1`, answered);
  await press(page, 'भेजें');
  await page.getByText('वह हटाया जा चुका है').waitFor();
  expect(await box.inputValue()).toBe('सही कहा');
});

test('a failed read offers a retry, a report is kept, and a removed post is gone for strangers', async () => {
  const id = await newPost('मुफ़्त पौधे बँट रहे हैं');
  const page = await open('sunita_yadav', id);
  await press(page, 'शिकायत करें');
  await press(page, 'ठगी या धोखा');
  await page.getByRole('alertdialog').getByText('हम इस खबर की जाँच करेंगे').waitFor();

  const reads = /get_news_post_detail|city_news_posts/;
  await page.route(reads, (route) => route.fulfill({ status: 500, json: { message: 'XX000' } }));
  await page.goto(`${app.url}/news/${id}`);
  await page.getByText('यह खबर लोड नहीं हो सकी').waitFor();
  await page.unroute(reads);
  await press(page, 'फिर कोशिश करें');
  // isDisabled waits for the button to appear, and so for the retried read. The page was loaded
  // anew since the report, so this state came from the server.
  expect(await button(page, 'शिकायत दर्ज').isDisabled()).toBe(true);

  // The post must be on the page before it is removed, or there would be no button left for the
  // vote to press.
  await button(page, 'मददगार').waitFor();
  await sql(`update city_news_posts set status = 'removed', deleted_at = now() where id = $1`, id);
  // The page still shows it: a press finds out, and then the page does.
  await vote(page, 'मददगार');
  await button(page, 'मददगार').waitFor({ state: 'detached' });
  await page.getByText('यह खबर अब उपलब्ध नहीं है').waitFor();
  await expectAccessible(page);
});
