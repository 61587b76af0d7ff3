/*
 * Plays a newcomer's time in a city through the pages of several people, from signing up to
 * deleting her account, and checks the outcome on screen and in the database. Three pages last
 * throughout: hers, a neighbour's and the admin console's; a moderator and an electrician get
 * theirs when they are needed. Tests hand results on through module variables: spent grows by
 * prices read off the screen, payout keeps the promised sum, and before holds the console's
 * figures from the start. The test of the console's figures brings all three together, so the
 * tests can't be reordered or run singly.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { goTo, openConsole, pickCity, setCityScope } from '../admin/support';
import { answer, press } from '../profile/support';
import { agree } from '../rentals/dealSupport';
import { expectAccessible } from '../support/accessibility';
import { openApp, tellWhatShows } from '../support/app';
import { chooseFiles } from '../support/files';
import { atHome } from '../support/home';
import {
  goHome,
  openChat,
  openNotice,
  PAPERS,
  priceOn,
  reachLevel1,
  search,
  signUp,
  startPost,
  takeStep,
  typeSearch,
  write,
} from './people';
import { postEvent, postForSale, postJob, postPlace, postRental } from './posts';

// One day of one city, told in order: each test goes on where the one before it has stopped.
const app = openApp();
/**
 * Seven minutes for a test, as one goes through many screens and often waits for another person's
 * page.
 */
const LONG = { timeout: 420_000 };
const EMAIL = 'kamla.devi@example.com';
const PASSWORD = 'Sangam#2024';
/**
 * Later tests find the posts by these titles, in searches, in the review queue and after the
 * account is gone, so each must stay distinct.
 */
const [HARMONIUM, SITAR, WIRING] = ['तीन सप्तक का हारमोनियम', 'सितार, दो साल पुराना', 'बिजली के दो बोर्ड लगाने हैं'];
const [CAFE, CONCERT, NEWS] = ['त्रिवेणी चाय घर', 'त्रिवेणी की शाम', 'कटरा में कल पानी देर से आएगा'];

/** A newcomer with an empty phone, her neighbour, and the console of the city's admin. */
let kamla: Page;
let asha: Page;
let console: Page;

/** What the app has asked of people, in credits. */
let spent = 0;
/**
 * Taken before the sign-up, and compared with the figures near the end.
 */
let before: Figures;
/**
 * The sum as the wallet words it, with the rupee sign and any comma. Set when she asks for the
 * withdrawal, then used to find it in the console.
 */
let payout = '';

const sql = async (text: string, ...values: unknown[]) => (await app.backend.db.query(text, values)).rows;
/**
 * Opens a further page with a session already in place, so nobody but the newcomer goes through
 * the sign-up.
 */
const openAs = async (handle: string) => {
  const page = await app.open('/', await app.sessionOf(`${handle}@nuvato.test`));
  await atHome(page);
  return page;
};

/**
 * Set by the first failure. The tests after it are skipped, since they would fail for want of what
 * it should have left behind.
 */
let hasStopped = false;
beforeAll(async () => {
  // Opened without a session, which makes her a guest.
  kamla = await app.open();
  asha = await openAs('resident');
  console = await openConsole(app, 'Money'); // Today would show the figures of all cities until those of the one come
  await setCityScope(console, 'Prayagraj');
  // The city must be chosen before this, and nobody may have signed up yet: these are the numbers
  // that the day's changes are later taken from.
  before = await figuresOfToday();
});
beforeEach(({ skip }) => skip(hasStopped, 'the day stopped earlier'));
afterEach(async ({ task }) => {
  if (task.result?.state !== 'fail') return;
  hasStopped = true;
  // The three lasting pages are reported together, as the cause of a failure on one may show on
  // another.
  for (const page of [kamla, asha, console]) await tellWhatShows(page.context());
});

/**
 * The day goes with the numbers so that a run across midnight can be told from one within a day.
 */
type Figures = { [figure in 'signups' | 'minted' | 'spent']: number } & { day: string };

/** As the console's first page shows them. */
async function figuresOfToday(): Promise<Figures> {
  // Takes the number out of the tile's label: 'NC spent. 40. …' gives 40. The pattern asks for a
  // digit after the name, so a tile without its number yet isn't matched, and reading the label
  // waits for it.
  const figure = async (name: string) => {
    const tile = console.getByRole('button', { name: new RegExp(`^${name}\\. \\d`) });
    return Number(/\. (\d+)\./.exec((await tile.getAttribute('aria-label')) ?? '')?.[1]);
  };
  await goTo(console, 'Today');
  return {
    signups: await figure('Signups today'),
    minted: await figure('NC minted'),
    spent: await figure('NC spent'),
    day: (await sql('select india_day()::text as day'))[0]?.day,
  };
}

/**
 * Gives the first group of the pattern as a number, without thousands commas: '1,250 CP' read with
 * ([\d,]+) CP gives 1250. Where nothing matches it gives NaN, which then fails a comparison
 * instead of passing for zero.
 */
const numberIn = (text: string, place: RegExp) => Number(place.exec(text)?.[1]?.replaceAll(',', ''));

/**
 * Waits until the dialog is out of the page, or the next search for a dialog could still find this
 * one. A dialog may hold more than one button of that name, hence the first.
 */
async function closeDialog(page: Page) {
  await page.getByRole('dialog').getByRole('button', { name: 'बंद करें' }).first().click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

/**
 * Serves both the identity check and the PAN: the argument picks the picture, so 'pan' sends
 * pan.png, while the selfie is the same. Ends with the consent box and the submit button, so the
 * form's other fields must be filled before.
 */
async function takePhotos(document: string) {
  const camera = (of: RegExp) => kamla.getByRole('button', { name: of });
  await chooseFiles(camera(/^कैमरा खोलें: .*फ़ोटो/), `${PAPERS}/${document}.png`);
  await chooseFiles(camera(/^कैमरा खोलें: लाइव सेल्फ़ी/), `${PAPERS}/selfie.png`);
  await kamla.getByRole('checkbox').click();
  await press(kamla, 'वेरिफ़िकेशन के लिए जमा करें');
}

test('a guest signs up on an empty phone, and a moderator brings her to level 2', LONG, async () => {
  const who = { name: 'कमला देवी', handle: 'kamla_devi', email: EMAIL, password: PASSWORD };
  // Half the city's name is typed, and the pattern then picks the city from what is offered.
  await signUp(app, kamla, who, { typed: 'प्रयाग', city: /^प्रयागराज/, area: 'कटरा' });
  await reachLevel1(kamla, who.name, '5550009001', '211002');
  await kamla.getByLabel('आधार नंबर').fill('0000 1111 9876');
  await takePhotos('document');
  await answer(kamla, 'जमा हो गया');

  const moderator = await openAs('moderator');
  await press(moderator, /की प्रोफ़ाइल$/);
  await moderator.getByRole('tab', { name: 'मॉडरेटर' }).click();
  await press(moderator, /^स्तर 2 सत्यापन/);
  // Narrowed to her card, since others may be waiting in the same list with the same buttons.
  const request = moderator.getByTestId('item-card').filter({ hasText: 'कमला देवी' });
  // A locator is looked up anew at each click, so this one serves for opening the card and for the
  // decision in it.
  const approve = request.getByRole('button', { name: 'मंज़ूर करें', exact: true });
  await approve.click(); // opens the card
  await approve.click(); // waits for its pictures
  await press(moderator, 'हाँ, मंज़ूर करें');

  // The page that the notification opens is the one in front, with the answer from before.
  await openNotice(kamla, /आप लेवल 2 पर हैं/);
  // Shows that her open page has taken up the new level by itself, with no reload.
  await kamla.getByText('ID वेरिफ़ाइड — सब कुछ खुल गया').waitFor();
});

test('she posts in each module', LONG, async () => {
  const katra = { area: 'कटरा' };
  await postPlace(kamla, CAFE, katra);
  await postEvent(kamla, CONCERT, katra);

  await startPost(kamla, /^शहर की खबर दें/);
  await kamla.getByRole('radio', { name: 'बिजली-पानी' }).click();
  await kamla.getByLabel('हेडलाइन').fill(NEWS);
  await kamla.getByLabel('विवरण').fill('टंकी की सफ़ाई है। पानी सुबह दस बजे के बाद आएगा, बाल्टी भर लें।');
  await kamla.getByRole('checkbox').click();
  await press(kamla, 'खबर पोस्ट करें');
  await press(kamla, 'हो गया');

  // The helpers for a rental, an item for sale and a job return the price they saw, which goes
  // into the running sum. The place, the event and the news above add nothing to it.
  spent += await postRental(kamla, HARMONIUM, katra);
  await press(kamla, 'बढ़िया, धन्यवाद!');
  spent += await postForSale(kamla, SITAR, katra);
  await press(kamla, 'बढ़िया, धन्यवाद!');
  spent += await postJob(kamla, WIRING);
});

test('a neighbour finds her harmonium, pays for the contact, and rents it', LONG, async () => {
  await search(asha, 'हारमोनियम', HARMONIUM);
  await press(asha, /^अनुरोध के लिए अनलॉक करें/);
  // Read while the question is still open, as the answer on the next line closes it.
  spent += await priceOn(asha.getByRole('alertdialog'));
  await answer(asha, 'NC', 'NC देकर अनलॉक करें');
  await answer(asha, 'अब अनुरोध भेज सकते हैं');
  await press(asha, /^किराये का अनुरोध करें/);
  await asha.getByRole('checkbox', { name: /शर्तें मंज़ूर/ }).click();
  await press(asha, 'अनुरोध भेजें');
  await answer(asha, 'अनुरोध भेज दिया', 'ठीक है');
  await press(asha, /^मालिक के जवाब का इंतज़ार/);

  // From here both pages take turns: a button on one appears after the other person's step, so the
  // order of these lines is the order of the deal.
  await openNotice(kamla, /किराये का नया अनुरोध/);
  // The home feed below has such a button too.
  await kamla.getByRole('dialog').getByRole('button', { name: 'मंज़ूर करें', exact: true }).click();
  await answer(kamla, 'यह अनुरोध मंज़ूर करें?', 'मंज़ूर करें');
  await answer(kamla, 'अनुरोध मंज़ूर हुआ');
  await press(asha, 'मैं सहमत हूँ — आगे बढ़ें');
  await takeStep(asha, 'डिपॉज़िट सीधे देने के लिए तैयार हूँ');
  await answer(asha, 'दर्ज हुआ');
  await takeStep(kamla, 'पैसे मिल गए');
  await answer(kamla, 'डिपॉज़िट');

  await takeStep(kamla, 'पिकअप कोड जाँचें');
  await press(asha, 'पिकअप कोड दिखाएँ');
  // Shown to the one who rents, and typed in by the owner. The pattern wants two groups of three
  // digits.
  const code = await asha.getByText(/^\d{3} \d{3}$/).innerText();
  // '123 456' becomes six digits once the space is gone. entries() counts from 0 and the fields'
  // labels from 1, so the first digit goes to field 1.
  for (const [place, digit] of [...code.replace(' ', '')].entries())
    await kamla.getByLabel(`6 में से अंक ${place + 1}`).fill(digit);
  await press(kamla, 'कोड जाँचें');
  await press(asha, 'हो गया');

  await press(asha, 'वापसी शुरू करें');
  await answer(asha, 'वापसी शुरू करें?', 'लौटाएँ');
  // The last argument holds the question that the step raises and the button that answers it.
  await takeStep(kamla, 'पूरा हुआ', ['चीज़ आपको वापस मिल गई?', 'हाँ, मिल गई']);
  await answer(kamla, 'पक्का हो गया');
  await press(asha, 'हाँ, पैसे वापस मिल गए');
  // Sought by its name because the booking's own dialog is still open as well; that one is closed
  // at the end of the test.
  const summary = asha.getByRole('dialog', { name: 'बुकिंग पूरी हुई' });
  await summary.getByRole('button', { name: 'बंद करें' }).first().click();
  await summary.waitFor({ state: 'detached' });
  await press(kamla, 'रेटिंग दें');
  await kamla.getByRole('radio', { name: '5 में से 5 स्टार' }).click();
  await press(kamla, 'रेटिंग भेजें');
  await answer(kamla, 'धन्यवाद');
  await closeDialog(kamla);
  await closeDialog(asha);
});

test('the neighbour buys her sitar after a chat', LONG, async () => {
  await search(asha, 'सितार', SITAR);
  // The price stands on the button itself, so it is read before the press.
  spent += await priceOn(asha.getByRole('button', { name: /^चैट \(/ }));
  await press(asha, /^चैट \(/);
  await agree(asha);
  await press(asha, 'ऑफ़र दें');
  await press(asha, 'ऑफ़र भेजें');
  await agree(asha);
  await answer(asha, '');
  await closeDialog(asha);

  await openChat(kamla, /^Asha Tripathi.*सितार/);
  await press(kamla, 'मंज़ूर करें');
  await answer(kamla, 'ऑफ़र मंज़ूर हुआ');
  // She already has a chat with the same person about the harmonium, so the pattern names the item
  // too.
  await openChat(asha, /^कमला देवी.*सितार/);
  await press(asha, 'मिलना तय करें');
  await asha.getByRole('textbox', { name: 'जगह' }).fill('कटरा चौराहा');
  // The button that opened the dialog has the same name, so the search is kept to the dialog.
  await asha.getByRole('dialog').getByRole('button', { name: 'मिलना तय करें' }).click();
  await agree(asha);
  await asha.getByRole('dialog').waitFor({ state: 'detached' });
  await write(asha, kamla, 'पाँच बजे पहुँचती हूँ');
  await write(kamla, asha, 'ठीक है, मैं वहीं मिलूँगी');

  // The buyer confirms first and is told that the other side is awaited; the seller's confirmation
  // completes the deal. Swapped, the messages wouldn't fit. The const assertion keeps each row a
  // page and two texts, not an array of mixed values.
  for (const [page, button, told] of [
    [asha, 'सौदा पूरा हुआ', 'सामने वाले के पक्का करने पर सौदा पूरा होगा'],
    [kamla, 'नकद मिल गया', 'सौदा पूरा हुआ।'],
  ] as const) {
    await takeStep(page, button, ['', 'पक्का करें']);
    await answer(page, told);
  }
});

test('she hires an electrician', LONG, async () => {
  const rajesh = await openAs('rajesh_pal');
  await search(rajesh, 'बिजली के दो बोर्ड', WIRING);
  // Read before the press, like the other prices: once the job is open, the button that names it
  // has done its work.
  spent += await priceOn(rajesh.getByRole('button', { name: /NC में खोलें$/ }));
  await press(rajesh, /NC में खोलें$/);
  await rajesh.getByRole('dialog').waitFor({ state: 'detached' });
  await press(rajesh, 'इस काम के लिए आवेदन करें');
  await press(rajesh, 'आवेदन भेजें');
  await answer(rajesh, '');

  await openNotice(kamla, /ने आवेदन किया/);
  await press(kamla, 'शॉर्टलिस्ट करें');
  await press(kamla, 'पक्का करें और भेजें');
  await kamla.getByRole('dialog').waitFor({ state: 'detached' });
  await press(kamla, 'चैट खोलें');
  await press(kamla, 'सौदा');
  // The same sum is looked for in the electrician's chat after her account is deleted.
  await kamla.getByLabel('रकम (₹)').fill('700');
  await press(kamla, 'प्रस्ताव भेजें');

  await press(rajesh, 'काम देने वाले को संदेश भेजें');
  await press(rajesh, 'मंज़ूर');
  // The job is over when both have said so, and each is asked the same question.
  for (const [page, button] of [
    [kamla, 'काम पूरा हो गया'],
    [rajesh, 'हाँ, हो गया'],
  ] as const) {
    await press(page, button);
    await answer(page, 'काम पूरा हुआ?', 'हाँ, हो गया');
  }
  await press(kamla, 'बाद में रेट करें');
});

test('her posts earn points and a share of the pool, which is paid out', LONG, async () => {
  for (const [kind, title] of [
    ['Discover', CAFE],
    ['Events', CONCERT],
  ]) {
    await goTo(console, 'Review');
    // The tab's label ends in the number waiting, which isn't known here.
    await press(console, new RegExp(`^${kind} \\d+$`));
    // The newest is last, and drawn only once it comes near.
    const row = console.getByRole('checkbox', { name: `Select ${title}` });
    // Puts the mouse over the list, so that the wheel below scrolls it and not some other part of
    // the page.
    await console.getByRole('checkbox').first().hover();
    // While the row isn't drawn its count is 0, so the right side scrolls 500 pixels on and yields
    // undefined. That isn't 1, so the poll tries again after 300 ms, for at most 30 seconds.
    await expect
      .poll(async () => (await row.count()) || console.mouse.wheel(0, 500), { timeout: 30_000, interval: 300 })
      .toBe(1);
    await row.click();
    await press(console, 'Approve');
    const reason = console.getByRole('textbox', { name: 'Reason (recorded in the audit log)' });
    await reason.fill('It is real');
    // The button counts what is selected, so this also makes sure that nothing else is approved
    // along with it.
    await press(console, 'Approve 1');
    // The next round opens the same form, and must not type into this one as it goes.
    await reason.waitFor({ state: 'detached' });
  }
  await goHome(kamla);
  await kamla.getByRole('tab', { name: 'वॉलेट' }).click();
  const earnings = kamla.getByRole('button', { name: /^मेरी कमाई.*\d CP/ });
  // Her points have to be read before the pool is distributed, as her share is worked out from
  // them.
  const points = numberIn(await earnings.innerText(), /(\d+) CP/);

  await goTo(console, 'Money', 'Earnings pool');
  await console.getByText('All Cities', { exact: true }).last().click();
  await pickCity(console, 'Prayagraj');
  await console.getByText('Total eligible CP').waitFor();
  const facts = await console.locator('body').innerText();
  // In whole paise. Rounding is needed because 19.99 * 100 comes to 1998.9999999999998 in floating
  // point.
  const pool = Math.round(numberIn(facts, /This month's pool\s+₹([\d,.]+)/) * 100);
  // Her part of the pool, cut down to a whole paisa and turned back into rupees. With a pool of
  // 100000 paise and 50 of 300 points, 16666.67 becomes 16666, so ₹166.66.
  const share = Math.floor((pool * points) / numberIn(facts, /Total eligible CP\s+([\d,]+)/)) / 100;
  await press(console, /^Distribute .* pool$/);
  await answer(console, 'This is irreversible.', 'Distribute');
  await answer(console, 'Paid');
  // toFixed keeps both decimals, so 166.5 is sought as 166.50. The notice must name the very sum
  // worked out above from the console's numbers.
  await openNotice(kamla, new RegExp(`आपने ₹${share.toFixed(2)} कमाए`));

  await press(kamla, 'पैसे निकालें');
  await press(kamla, 'PAN जोड़ें');
  await kamla.getByLabel('आपका PAN').fill('ZZZZZ7011Z');
  await takePhotos('pan');
  await answer(kamla, 'PAN जमा हो गया');
  await goTo(console, 'Review', 'Identity', 'PAN');
  await press(console, /^@kamla_devi/);
  await console.getByRole('dialog').getByRole('button', { name: 'Approve', exact: true }).click();
  await answer(console, 'Approve this PAN?', 'Approve');
  await console.getByRole('dialog').waitFor({ state: 'detached' }); // it closes once that is done
  // Her screen reads again when the notice arrives.
  await press(kamla, 'निकासी पर आगे बढ़ें');
  await press(kamla, '₹500');
  await kamla.getByRole('checkbox').click();
  await press(kamla, /^आगे बढ़ें · ₹500/);
  await kamla.getByRole('radio', { name: 'UPI' }).click();
  await kamla.getByRole('textbox', { name: 'UPI ID' }).fill('kamla@okbank');
  await press(kamla, /^रिक्वेस्ट जमा करें/);
  // What she will receive is taken from the page's own promise and not worked out from the 500
  // asked for.
  const promise = await kamla
    .getByText(/UPI से ₹.* मिलेंगे/)
    .last()
    .innerText();
  payout = /UPI से (₹[\d,]+)/.exec(promise)?.[1] ?? '';
  await press(kamla, 'हो गया');

  // A month later.
  await sql(`update inr_withdraw_requests set earliest_payout_at = now() where upi_vpa = 'kamla@okbank'`);
  await goTo(console, 'Money', 'Withdrawals');
  // All the divs around the request hold both the heading and a button. In document order the
  // innermost comes last, so last() gives the request's own box.
  const request = console
    .locator('div')
    .filter({ has: console.getByRole('heading', { name: `कमला देवी · ${payout}` }) })
    .filter({ has: console.getByRole('button') })
    .last();
  // Approval comes first, then the payment. The second button writes the sum without its comma:
  // '₹1,200' in the heading is '₹1200' there.
  for (const [step, done] of [
    ['Approve', 'approved'],
    [`Mark ${payout.replace(',', '')} sent to kamla@okbank`, 'paid'],
  ] as const) {
    await request.getByRole('button', { name: step, exact: true }).click();
    await answer(console, done);
  }
  await openNotice(kamla, /निकासी का भुगतान हुआ/);
  await kamla.getByText('आपकी निकासी').waitFor();
  await press(kamla, 'पीछे जाएँ'); // or the wallet's tab would still show them
});

test("the console's figures are those of the day", LONG, async () => {
  await goHome(kamla);
  await kamla.getByRole('tab', { name: 'वॉलेट' }).click();
  // Goes two elements up from the label to the box that holds all the sums; the filter waits until
  // numbers are in it.
  const sums = await kamla.getByText('जमा', { exact: true }).locator('../..').filter({ hasText: /\d NC/ }).innerText();
  // Each number follows its label: 'जमा 150 NC' gives 150. The three are what came in, what was
  // used and what is left.
  const [added, used, left] = ['जमा', 'खर्च', 'कुल'].map((name) => numberIn(sums, new RegExp(`${name}\\s+(\\d+) NC`)));

  const { signups, minted, ...rest } = await figuresOfToday();
  // At India's midnight they begin anew.
  if (rest.day === before.day)
    expect({ signups: signups - 1, minted: minted - Number(added), ...rest, spent: rest.spent - spent }).toEqual(
      before,
    );
  await goTo(console, 'Money', 'Ledger');
  await console.getByRole('button', { name: `@kamla_devi Prayagraj +${added} NC` }).waitFor();
  // The sign is a true minus, not a hyphen, and has to match the ledger's.
  await console.getByRole('button', { name: `@kamla_devi Prayagraj −${used} NC` }).waitFor();
  await goTo(console, 'Money', 'Withdrawal log');
  await console.getByRole('button', { name: new RegExp(`^कमला देवी · ${payout} Paid requested ₹500`) }).waitFor();
  await goTo(console, 'People');
  await console.getByPlaceholder('Search name, handle').fill('kamla_devi');
  // The same balance as in her wallet, now as the console gives it.
  await console.getByRole('button', { name: `${left} NC L2` }).waitFor();
  expect(await booksOf()).toEqual([]);
});

test('she deletes her account; what was hers is gone, and what others had with her still opens', LONG, async () => {
  // Fetched while the profile can still be found by its handle; the statements and checks below
  // need the id.
  const id = (await sql(`select id from profiles where handle = 'kamla_devi'`))[0]?.id;
  await press(kamla, /^कमला देवी की प्रोफ़ाइल/);
  await kamla.getByRole('tab', { name: 'खाता' }).click();
  await press(kamla, 'खाता हटाएं');
  await kamla.getByPlaceholder('DELETE').fill('DELETE');
  await press(kamla, 'मेरा खाता हटाएं');
  await press(kamla, 'OK');
  // A month later, when her payout can't come back and she has had time for the rest.
  await sql(`do $$ begin
    set local session_replication_role = replica;
    update account_deletion_requests set scheduled_deletion_at = now() where user_id = '${id}';
    update inr_withdraw_requests set paid_at = paid_at - interval '31 days' where user_id = '${id}';
    update wallet_transactions set created_at = created_at - interval '31 days' where to_wallet_id = user_wallet('${id}', 'MONEY');
    update verification_level2_requests set decided_at = decided_at - interval '31 days' where user_id = '${id}';
    update pan_verification_requests set decided_at = decided_at - interval '31 days' where user_id = '${id}';
  end $$`);
  // Run by hand, and in this order: the accounts that are due go first, then the files left
  // behind, which the check of the storage below relies on.
  await app.backend.runJob('delete_due_accounts');
  await app.backend.runJob('delete-left-files');

  // A payout's books say who was paid, and what people have been told stays theirs.
  expect(await tablesThatSay('कमला देवी|kamla.devi|5550009001|गंगा विहार|ZZZZZ7011Z')).toEqual([
    'inr_withdraw_requests',
    'notifications',
  ]);
  // Looks for her id anywhere in a file's name, whatever folder it is in.
  expect(await sql('select name from storage.objects where strpos(name, $1) > 0', id)).toEqual([]);
  expect(await booksOf()).toEqual([]);
  // The password that worked at the sign-up must no longer open anything.
  await expect(app.backend.as(EMAIL, PASSWORD)).rejects.toThrow('Invalid login credentials');
  await kamla.reload();
  await kamla.getByRole('dialog').getByRole('button', { name: 'लॉग इन' }).waitFor();

  // Her name is gone from the chats' titles. They now begin with what she was to the other person:
  // seller, owner or simply member.
  await openChat(asha, /^विक्रेता.*सितार/);
  await asha.getByText('सौदा पूरा हुआ। यह चैट बंद है।').waitFor();
  await openChat(asha, /^मालिक.*हारमोनियम/);
  await asha.getByText('बुकिंग पूरी हुई').first().waitFor();
  await closeDialog(asha);
  const rajesh = await openAs('rajesh_pal');
  await openChat(rajesh, /^सदस्य.*इलेक्ट्रीशियन/);
  await rajesh.getByText('₹700').first().waitFor();
  await typeSearch(asha, 'हारमोनियम');
  // Somebody else's harmonium has to show first. Counting before the results are in would give 0
  // even if hers were still listed.
  await asha.getByRole('button', { name: /रियाज़ के लिए हारमोनियम/ }).waitFor();
  expect(await asha.getByRole('button', { name: new RegExp(HARMONIUM) }).count()).toBe(0);
  // Unlike the harmonium, the news, the event and the place outlive the account.
  for (const post of [NEWS, CONCERT, CAFE]) {
    await search(asha, post);
    await asha.getByRole('heading', { name: post }).waitFor();
  }
  await expectAccessible(asha);
});

/** The currencies that don't add up to nothing. */
const booksOf = () => sql('select currency from wallets group by currency having sum(balance_paise) <> 0');

/**
 * Searches the public tables for a pattern, whose alternatives are parted by |, and names those
 * with a match. The names come sorted, so the caller can compare them with a fixed list.
 */
async function tablesThatSay(words: string): Promise<string[]> {
  const tables = await sql(`select table_name as name from information_schema.tables
    where table_schema = 'public' and table_type = 'BASE TABLE' order by table_name`);
  const saying = [];
  // A table's name can't be a query parameter, so it is quoted into the text. Casting a whole row
  // to text searches all its columns at once, and one row is enough to count the table.
  for (const { name } of tables)
    if ((await sql(`select from "${name}" as entry where entry::text ~ $1 limit 1`, words)).length) saying.push(name);
  return saying;
}
