import type { Page } from 'playwright-core';
import { expect } from 'vitest';

/** The app as somebody uses it who hears it: with the keyboard alone, by what has the focus and what is announced. */
export function byEar(page: Page) {
  /** Role and name of what has the focus; `nowhere` where it was lost. */
  const here = () =>
    page.evaluate(() => {
      const active = document.activeElement as HTMLElement | null;
      if (!active || active === document.body) return 'nowhere';
      // biome-ignore lint/performance/useDomNodeTextContent: only innerText leaves out what is hidden
      const words = active.ariaLabel ?? (active.innerText || (active as HTMLInputElement).placeholder || '');
      const name = words
        .replace(/\p{Private_Use}/gu, '')
        .replace(/\s+/g, ' ')
        .trim();
      return `${active.role ?? active.localName} ${name}`.trim();
    });
  const arrive = (name: string | RegExp) => expect.poll(here, { timeout: 30_000 }).toMatch(name);

  /**
   * Goes on, or back, until something with this name has the focus, and answers all that was passed. The last step may not
   * have left people nowhere.
   */
  async function goTo(name: RegExp, key: 'Tab' | 'Shift+Tab' = 'Tab') {
    const passed: string[] = [];
    await expect.poll(here, { timeout: 30_000, message: `before ${name}` }).not.toBe('nowhere');
    for (let now = await here(); !name.test(now); now = await here()) {
      passed.push(now);
      if (passed.length > 150) throw new Error(`${name} is out of the ${key} key's reach:\n${passed.join('\n')}`);
      await page.keyboard.press(key);
    }
    return passed;
  }
  async function press(name: RegExp, key?: 'Tab' | 'Shift+Tab') {
    await goTo(name, key);
    await page.keyboard.press('Enter');
  }
  return {
    here,
    arrive,
    goTo,
    press,
    async type(field: RegExp, text: string) {
      await goTo(field);
      await page.keyboard.type(text);
    },
    /** Waits until a live region says this. */
    hear: (words: string | RegExp) =>
      page
        .locator('[aria-live=polite], [aria-live=assertive], [role=alert], [role=status]')
        .filter({ hasText: words })
        .first()
        .waitFor({ state: 'attached' }),
  };
}
