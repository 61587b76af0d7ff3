import { mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page, Request } from 'playwright-core';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { MODULES } from '@/constants/modules';
import type { Words } from '../../scripts/phone/visit';
import { RESIDENT, targetOf, visits } from '../../scripts/phone/visits';
import { expectAccessible } from '../support/accessibility';
import { LAPTOP, openApp } from '../support/app';
import { isNameInSight, outOfReach, sidewaysRoom, textsOn } from './layout';
import { escaped, isForeign, isKey, isOurs, waysToSay } from './words';

type Form = {
  lang: 'hi' | 'en';
  uiMode?: 'full' | 'easy';
  fontScale?: number;
  isConsole?: boolean;
  isLaptop?: boolean;
};

/** A folder for a picture of every screen: PICTURES=/tmp/pictures npx vitest run --project browser e2e/routes */
const PICTURES = process.env.PICTURES;
const QUIET_MS = 100;
const FEWEST_LETTERS = 5;

const coloursIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file))
    .flatMap((file) => readFileSync(join(folder, file), 'utf8').match(/#[0-9a-f]{6}\b/gi) ?? []);
/** The console's amber on its page. */
const AMBER_TINT = '#f5eddf';
const brandColours = [...['src/design/theme', 'src/constants'].flatMap(coloursIn), AMBER_TINT];

/** The routes that show one item, with its name as their heading. */
const itemRoutes = Object.values(MODULES).map(({ item }): string => item('').name);

/** What the page tells of itself and offers to these tests. */
type World = { changedAt: number; nuvatoOpen(...routes: object[]): void };

/**
 * Opens every route as the visits of scripts/phone/routes do, in one of the app's forms, and looks at what shows: the
 * console's, which is in English only, or all others.
 */
export function walkRoutes({ lang, uiMode = 'full', fontScale = 1, isConsole = false, isLaptop = false }: Form) {
  const app = openApp();
  const name = [lang, uiMode, fontScale, isConsole && 'console', isLaptop && 'laptop'].filter(Boolean).join('-');
  const mine = visits.filter(({ route }) => route !== 'Gallery' && (route === 'Admin2') === isConsole);
  const handles = new Set<string>();
  /** What friends write to each other may be a text of the app's, word for word. */
  const messages = new Set<string>();
  const readersOfEnglish = new Set<string>();
  beforeAll(async () => {
    const written = await app.backend.db.query('select content from friend_messages');
    for (const { content } of written.rows) messages.add(content);
    const people = `select handle, preferred_language, email from profiles join auth.users using (id)`;
    for (const { handle, preferred_language, email } of (await app.backend.db.query(people)).rows) {
      handles.add(handle);
      if (preferred_language === 'en') readersOfEnglish.add(email);
    }
  });

  for (const person of new Set(mine.map(({ visit }) => visit.as ?? RESIDENT)))
    describe(person, () => {
      let page: Page;
      const inFlight = new Set<Request>();
      const complaints: string[] = [];
      /** Several visits begin on the same screen. */
      const seen = new Set<string>();
      // A start takes seconds, so one phone stays for all that this person opens.
      beforeAll(async () => {
        const kept = {
          ...(person === 'guest' ? {} : await app.sessionOf(person)),
          '@nuvato_app_language': lang,
          '@nuvato_a11y_v1': JSON.stringify({ uiMode, fontScale, easyOffered: true }),
        };
        page = await app.open('/', kept, isLaptop ? LAPTOP : {});
        // Pictures and videos may go on coming.
        page.on('request', (request) => /fetch|xhr|script/.test(request.resourceType()) && inFlight.add(request));
        page.on('requestfinished', (request) => inFlight.delete(request));
        page.on('requestfailed', (request) => inFlight.delete(request));
        page.on('console', (message) => {
          // Status 501 says that the operator hasn't set up a service.
          if (message.type() === 'error' && !/status of 501/.test(message.text())) complaints.push(message.text());
        });
        await page.waitForFunction(() => 'nuvatoOpen' in globalThis);
        if (person === 'guest') {
          // The sheet that invites guests to sign in comes once, above whatever is open.
          const invitation = page.getByRole('dialog');
          await invitation.waitFor();
          await page.keyboard.press('Escape');
          await invitation.waitFor({ state: 'detached' });
        }
        await page.evaluate(() => {
          const world = globalThis as unknown as World;
          const mark = () => {
            world.changedAt = performance.now();
          };
          mark();
          new MutationObserver(mark).observe(document, { subtree: true, childList: true, characterData: true });
        });
      });
      afterAll(() => page?.context().close());

      const isAtRest = async () => {
        const [quietFor, isLoading] = await page.evaluate(() => {
          const bars = [...document.querySelectorAll('[role=progressbar]:not([aria-valuenow])')];
          const quietFor = performance.now() - (globalThis as unknown as World).changedAt;
          // A long list keeps one at its end, for what it loads when somebody comes near.
          const isNear = (bar: Element) => bar.checkVisibility() && bar.getBoundingClientRect().top < innerHeight;
          return [quietFor, bars.some(isNear)] as const;
        });
        return inFlight.size === 0 && !isLoading && quietFor > QUIET_MS;
      };
      const faults = async () => {
        const found = [...complaints];
        for (const { text, fault, letters } of await textsOn(page)) {
          // The console shows records with their codes, and questions in Hindi.
          if (!isConsole && isKey(text) && !handles.has(text)) found.push(`a key: ${text}`);
          if (!isConsole && !messages.has(text) && isForeign(text, lang)) found.push(`in the other language: ${text}`);
          // What people have written may be shortened, but not to a riddle.
          if (fault && (fault !== 'shortened' || isOurs(text, lang) || letters < FEWEST_LETTERS))
            found.push(`${fault}: ${text}`);
        }
        for (const name of await outOfReach(page)) found.push(`out of reach: ${name}`);
        if ((await sidewaysRoom(page)) > 0) found.push('the page moves sideways');
        return found.join('\n');
      };
      async function look(title: string, words?: Words, isKnown = false) {
        try {
          if (words) await anyOf(page, waysToSay(words, lang)).waitFor();
          await expect.poll(isAtRest, { message: 'the screen comes to rest', timeout: 40_000 }).toBe(true);
        } finally {
          const file = title.replace(/[^\p{L}\p{M}\p{N}]+/gu, '-').slice(0, 90);
          if (PICTURES) await page.screenshot({ path: join(PICTURES, name, `${file}.png`) });
        }
        if (isKnown) return;
        await expect.poll(faults, { timeout: 10_000 }).toBe('');
        await expectAccessible(page, { brandColours });
      }

      for (const { title, route, visit } of mine.filter(({ visit }) => (visit.as ?? RESIDENT) === person))
        test(title, async () => {
          await closeSheets(page);
          complaints.length = 0;
          const target = await targetOf(app.backend, route, visit);
          await page.evaluate((target) => (globalThis as unknown as World).nuvatoOpen(target), target as object);
          // On the phones of those visits everybody reads the language of their profile.
          const isSaidSo = readersOfEnglish.has(person) === (lang === 'en');
          const opened = JSON.stringify(target);
          await look(title, isSaidSo ? visit.shows : undefined, seen.has(opened));
          seen.add(opened);
          if (isLaptop)
            expect(await page.evaluate(() => document.body.clientWidth)).toBe(isConsole ? LAPTOP.viewport.width : 480);
          if (itemRoutes.includes(route) || uiMode === 'easy')
            // A sheet may still be sliding in.
            await expect.poll(() => isNameInSight(page), { message: await page.title() }).toBe(true);
          if (isSaidSo)
            for (const [step, { on, shows, isFarDown }] of (visit.taps ?? []).entries()) {
              if (isFarDown) break;
              await tap(page, waysToSay(on, lang));
              await look(`${title} ${step + 1}`, shows);
            }
        });
    });
  if (PICTURES) beforeAll(() => void mkdirSync(join(PICTURES, name), { recursive: true }));
}

/**
 * What was tapped before may have opened one that lies above every route, as the bell does, or two. One that wants an
 * answer stays, and goes with its screen.
 */
async function closeSheets(page: Page) {
  const sheets = page.getByRole('dialog').filter({ visible: true });
  for (let presses = 3; presses > 0 && (await sheets.count()) > 0; presses--) {
    await page.keyboard.press('Escape');
    await sheets
      .first()
      .waitFor({ state: 'hidden', timeout: 1000 })
      .catch(() => {});
  }
}

function anyOf(page: Page, ways: Words[]) {
  const [first, ...others] = ways.map((words) =>
    page.getByText(words).or(page.getByPlaceholder(words)).or(page.getByLabel(words)),
  );
  if (!first) throw new Error('No words to wait for.');
  return others
    .reduce((any, other) => any.or(other), first)
    .filter({ visible: true })
    .first();
}

/** Presses the last one that is called so: it lies on top. */
async function tap(page: Page, ways: Words[]) {
  const patterns = ways.map((words) => (typeof words === 'string' ? escaped(words) : words.source));
  const control = await page.waitForFunction((patterns) => {
    const all = [...document.querySelectorAll<HTMLElement>('[tabindex="0"], button, a, input')];
    const isCalled = (pattern: string) => (one: HTMLElement) => {
      const name = one.ariaLabel ?? one.textContent.replace(/\p{Private_Use}/gu, '').trim();
      return one.offsetWidth > 0 && one.checkVisibility() && new RegExp(pattern, 'u').test(name);
    };
    for (const pattern of [...patterns.map((words) => `^${words}$`), ...patterns]) {
      const found = all.findLast(isCalled(pattern));
      if (found) return found;
    }
  }, patterns);
  await control.asElement()?.click();
}
