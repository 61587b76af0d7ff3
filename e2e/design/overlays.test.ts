/*
 * Checks what lies over a page, such as dialogs, sheets and alerts, and the Back button that
 * closes them. Some tests use the whole app; others bundle a single module into an almost empty
 * page and report through its title, which the test then reads. Keyboard focus is followed
 * throughout, from the moment an overlay opens until it has closed.
 */
import type { Page } from 'playwright-core';
import { build, type Rollup } from 'vite';
import { describe, expect, it, test } from 'vitest';
import { openApp } from '../support/app';

const app = openApp();

/** An empty page of the site with one module of ours in it, under the name `nuvato`. */
async function pageWith(module: string): Promise<Page> {
  // The bundle stays in memory, and the iife format puts the module's exports on one global, which
  // the page's scripts can then call.
  const [built] = (await build({
    configFile: false,
    publicDir: false,
    logLevel: 'error',
    define: { 'process.env.NODE_ENV': '"production"' },
    build: { write: false, lib: { entry: module, name: 'nuvato', formats: ['iife'] } },
  })) as Rollup.RollupOutput[];
  const page = await (await app.phone()).newPage();
  // Gives the page the site's origin, which history entries with the site's addresses need.
  // setContent then swaps the document and keeps the address.
  await page.goto(`${app.url}/settings.js`);
  await page.setContent('<title></title><button>Ask</button>');
  await page.addScriptTag({ content: built?.output[0].code });
  return page;
}

describe('the browser’s Back button', () => {
  test('goes back in the app, and leaves it from the first screen', async () => {
    const page = await app.open();
    await page.getByRole('dialog').waitFor();
    await page.goBack(); // the greeting
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await page.getByRole('tab', { name: 'जगहें' }).click();
    await page.getByRole('tab', { name: 'जगहें', selected: true }).waitFor();
    await page.goBack();
    await page.getByRole('tab', { name: 'होम', selected: true }).waitFor();
    // History moves asynchronously. The next Back may only be pressed once the current entry
    // carries no mark of the app's, or it would not be the one that leaves.
    await page.waitForFunction(() => !history.state.nuvatoPlace);
    await page.goBack();
    // A new browser page starts at about:blank, so arriving there means that the app has been
    // left.
    expect(page.url()).toBe('about:blank');
  });

  test('goes back one screen a press, also when a busy page hears of several at once', async () => {
    const page = await pageWith('src/platform/back.web.ts');
    const title = (text: string) => page.waitForFunction((expected) => document.title === expected, text);
    await page.evaluate(() => {
      // Stands for the number of screens one can go back from. Each goBack lowers it by one and
      // writes it into the title, so the first gives '3'.
      let depth = 4;
      let moved = () => {};
      // @ts-expect-error the script's own name
      const { followNavigation, onBack } = nuvato;
      const navigation = {
        isReady: () => true,
        canGoBack: () => depth > 0,
        goBack() {
          document.title = `${--depth}`;
          moved();
        },
        addListener(_: string, listener: () => void) {
          moved = listener;
        },
      };
      followNavigation(navigation, () => `/screen/${depth}`);
      onBack(() => false);
      // This handler takes one press, removes itself and returns true, so the depth is still 4
      // afterwards. The one before it returns false and lets presses through to the navigation.
      const stop = onBack(() => {
        document.title = 'used';
        stop();
        return true;
      });
    });
    await page.getByRole('button').click();
    await page.goBack();
    await title('used');
    // Three steps at once have to count as three presses: 4 becomes 1, and the address has to
    // follow.
    await page.evaluate(() => history.go(-3));
    await title('1');
    await page.waitForURL('**/screen/1');
    // Going forward must not bring a screen back: the Back after it takes the depth from 1 to 0.
    await page.goForward();
    await page.goBack();
    await title('0');
    // At depth 0 canGoBack is false, so this press leaves the page.
    await page.goBack();
    await page.waitForURL('about:blank');
  });
});

test('a dialog takes the keyboard’s focus itself, and keeps it inside', async () => {
  const page = await app.open();
  const dialog = page.getByRole('dialog');
  // The focus has to be on the dialog itself and not on a button, so that the first Tab reaches
  // the first button.
  await page.waitForFunction(() => document.activeElement?.role === 'dialog');
  const buttons = await dialog.getByRole('button').all();
  const focused = (button?: (typeof buttons)[number]) => button?.evaluate((node) => node === document.activeElement);
  await page.keyboard.press('Tab');
  expect(await focused(buttons[0])).toBe(true);
  // Backwards from the first button the focus wraps to the last, and the next Tab wraps to the
  // first again.
  await page.keyboard.press('Shift+Tab');
  expect(await focused(buttons.at(-1))).toBe(true);
  await page.keyboard.press('Tab');
  expect(await focused(buttons[0])).toBe(true);
});

test('a sheet that has closed gives the focus back to its button, and leaves the page where it is', async () => {
  const page = await app.open('/gallery/screens', await app.sessionOf('resident@nuvato.test'));
  await page.getByRole('button', { name: 'CreateNews', exact: true }).click();
  const opener = page.getByRole('button', { name: '+ इलाका जोड़ें' });
  // Holds the very node, to be compared with the focused element by identity and measured while
  // the sheet is open.
  const button = await opener.elementHandle();
  await opener.click();
  await page.waitForFunction(() => document.activeElement?.role === 'dialog');
  await page.getByRole('checkbox', { includeHidden: true }).evaluate((last) => last.scrollIntoView());
  // Measured after the scroll, so a page that jumps when the button gets its focus back would show
  // another box.
  const before = await button?.boundingBox();
  await page.keyboard.press('Escape');
  await page.waitForFunction((button) => document.activeElement === button, button);
  expect(await button?.boundingBox()).toEqual(before);
});

test('a field keeps the focus while a sheet still slides away', async () => {
  const page = await app.open();
  await page.getByRole('dialog').waitFor();
  // Plays animations at a twentieth of their speed: a slide of 300 ms would last 6 s, long enough
  // to type in the meantime.
  await (await page.context().newCDPSession(page)).send('Animation.setPlaybackRate', { playbackRate: 0.05 });
  await page.getByRole('button', { name: 'लॉग इन' }).click();
  const email = page.getByRole('textbox', { name: 'ईमेल' });
  await email.click();
  // Typed key by key at whatever has the focus, so letters would be lost if the closing sheet took
  // it away.
  await page.keyboard.type('asha@nuvato.test');
  expect(await email.inputValue()).toBe('asha@nuvato.test');
});

describe('an alert', () => {
  const DELETE: [text: string, style?: string][] = [
    ['Keep', 'cancel'],
    ['Delete', 'destructive'],
  ];

  /** What is answered becomes the page's title. */
  async function ask(buttons: typeof DELETE, cancelable = false): Promise<Page> {
    const page = await pageWith('src/platform/alert.web.ts');
    await page.evaluate(
      ([choices, mayBeDismissed]) => {
        // Answers are appended and not assigned, so an alert that answers twice shows both in the
        // title.
        const answer = (text: string) => () => {
          document.title += text;
        };
        const show = () =>
          // @ts-expect-error the script's own name
          nuvato.showAlert(
            'Delete?',
            'It will be gone.',
            choices.map(([text, style]) => ({ text, style, onPress: answer(text) })),
            { cancelable: mayBeDismissed, onDismiss: answer('dismissed') },
          );
        document.querySelector('button')?.addEventListener('click', show);
      },
      [buttons, cancelable] as const,
    );
    await page.getByRole('button', { name: 'Ask' }).click();
    await page.getByRole('alertdialog', { name: 'Delete?' }).waitFor();
    return page;
  }

  // Makes an action for the table below, which wants functions of the page.
  const press = (key: string) => (page: Page) => page.keyboard.press(key);
  async function besides(page: Page) {
    await page.getByRole('alertdialog').click({ trial: true }); // until it takes a pointer
    // This corner of the page lies beside the alert's box.
    await page.mouse.click(5, 5);
  }

  // Each row gives the buttons, whether the alert may be dismissed, the act and the title expected
  // after it. Enter gives 'Keep' because the focus starts on the cancel button. Escape also gives
  // 'Keep', but where dismissing is allowed it reports 'dismissed' instead of choosing the cancel
  // button.
  it.each<[string, typeof DELETE, boolean, (page: Page) => Promise<unknown>, string]>([
    ['a tap', DELETE, false, (page) => page.getByRole('button', { name: 'Delete' }).click(), 'Delete'],
    ['Enter, harmless at first', DELETE, false, press('Enter'), 'Keep'],
    ['Escape, as its cancel button', DELETE, false, press('Escape'), 'Keep'],
    ['Back, as its cancel button', DELETE, false, (page) => page.goBack(), 'Keep'],
    ['Escape, as its only button', [['Fine']], false, press('Escape'), 'Fine'],
    ['Escape, where it may be dismissed', DELETE, true, press('Escape'), 'dismissed'],
    ['a tap beside it, where it may be dismissed', DELETE, true, besides, 'dismissed'],
  ])('is answered by %s', async (_, buttons, cancelable, act, answer) => {
    const page = await ask(buttons, cancelable);
    await act(page);
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });
    expect(await page.title()).toBe(answer);
    // The focus has to return to the button that opened the alert.
    expect(await page.evaluate(() => document.activeElement?.textContent)).toBe('Ask');
  });

  // Neither button has the cancel style and dismissing is off, so Escape, Back and a tap beside
  // must all do nothing. The title is exactly 'Left' only if none of them has added a word.
  it('waits while no answer is harmless', async () => {
    const page = await ask([['Left'], ['Right']]);
    await page.keyboard.press('Escape');
    await page.goBack();
    await besides(page);
    await page.getByRole('button', { name: 'Left' }).click();
    expect(await page.title()).toBe('Left');
  });

  it('is not answered by what has opened it: a held key, or the second tap of two', async () => {
    const page = await ask(DELETE);
    await page.keyboard.press('Escape');
    await page.getByRole('button', { name: 'Ask' }).focus();
    await page.keyboard.down('Enter');
    // Pressing a key that is already down is sent as a repeat. The first Enter opens the alert
    // through the focused button, and the three repeats must not answer it.
    for (let repeat = 0; repeat < 3; repeat++) await page.keyboard.down('Enter');
    await page.keyboard.up('Enter');
    // This 'Keep' comes from the Escape before. Only a new press after the key was released adds
    // the second one.
    expect(await page.title()).toBe('Keep');
    await page.keyboard.press('Enter');
    expect(await page.title()).toBe('KeepKeep');

    // Opening and measuring happen in one call, with no time in between for the alert to settle.
    // The middle of its destructive button must not yet belong to that button, or a quick second
    // tap would hit it.
    const isUnderFinger = await page.evaluate(() => {
      document.querySelector('button')?.click();
      const answer = document.querySelector('[role=alertdialog] .destructive') as HTMLElement;
      const { x, y, width, height } = answer.getBoundingClientRect();
      return document.elementFromPoint(x + width / 2, y + height / 2) === answer;
    });
    expect(isUnderFinger).toBe(false);
  });
});
