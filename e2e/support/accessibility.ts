import axe from 'axe-core';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import * as theme from '@/design/theme/theme';

/** The theme's colours are the brand's and stay, although some are faint. A colour from elsewhere must be readable. */
const BRAND_COLOURS = new Set(
  JSON.stringify({ ...theme })
    .toLowerCase()
    .match(/#[0-9a-f]{6}\b/g),
).add('#ffffff');

const RULES: axe.RunOptions = {
  runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
  // Who steers by voice says the words that they see.
  rules: { 'label-content-name-mismatch': { enabled: true } },
  resultTypes: ['violations'],
};

/**
 * Checks what the page shows now with axe-core: roles, names, labels that contain their visible words, contrast.
 * `brandColours` are those that a module's own design fixes beyond the theme's, as `#rrggbb`.
 */
export async function expectAccessible(page: Page, { brandColours = [] as string[] } = {}) {
  const fixed = new Set([...BRAND_COLOURS, ...brandColours.map((colour) => colour.toLowerCase())]);
  const isExcused = ({ any }: axe.NodeResult) =>
    any.some(({ id, data }) => id === 'color-contrast' && fixed.has(data.fgColor) && fixed.has(data.bgColor));

  async function faults() {
    const { violations } = await page.evaluate(
      (rules) => (window as unknown as { axe: typeof axe }).axe.run(rules),
      RULES,
    );
    const found: string[] = [];
    for (const { id, nodes } of violations)
      for (const node of nodes) {
        // Of two open sheets, the toolkit takes the role from the lower one and leaves this.
        if (id === 'aria-allowed-attr' && /aria-modal="true"/.test(node.html) && !/ role=/.test(node.html)) continue;
        if (isExcused(node) || (id === 'label-content-name-mismatch' && (await labelHasEveryLine(page, node))))
          continue;
        found.push(`${id}: ${node.failureSummary}\n${shorten(node.html)}`);
      }
    return found;
  }
  // Once for each page: sending it takes longer than the check.
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  // A sheet that still fades in is too faint for a moment.
  await expect.poll(faults, { timeout: 15_000, interval: 500 }).toEqual([]);
}

/** axe joins a control's lines without a space, and then misses the word that this makes up. */
const labelHasEveryLine = (page: Page, { target }: axe.NodeResult) =>
  page.evaluate((selector) => {
    const control = document.querySelector<HTMLElement>(selector);
    // biome-ignore lint/performance/useDomNodeTextContent: only innerText keeps the line breaks
    const linesOf = (element: HTMLElement) => element.innerText.split('\n').map(wordsOf);
    const wordsOf = (text: string) =>
      text
        .toLowerCase()
        .replace(/[^\p{L}\p{M}\p{N}]+/gu, ' ')
        .trim();
    if (!control) return false;
    const label = wordsOf(control.ariaLabel ?? '');
    // An age is written "40m", and said in words.
    const unsaid = [...control.querySelectorAll<HTMLElement>('[aria-hidden=true], [role=img]')].flatMap(linesOf);
    return linesOf(control).every((line) => label.includes(line) || unsaid.includes(line));
  }, String(target[0]));

const shorten = (html: string) => html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 300);
