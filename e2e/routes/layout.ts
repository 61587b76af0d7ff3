import type { Page } from 'playwright-core';

type Fault = 'beside the screen' | 'broken' | 'cut off' | 'shortened';

/**
 * Every text that shows on the page, and whether all of it can be read. What can be scrolled to can be. Of a shortened one
 * `letters` are left.
 */
export const textsOn = (page: Page) =>
  page.evaluate(() => {
    const column = document.body.getBoundingClientRect();
    const seen: { text: string; fault?: Fault; letters: number }[] = [];
    const scrolls = (overflow: string) => /auto|scroll/.test(overflow);
    function boxOf(node: Node, start: number, length: number) {
      const part = document.createRange();
      part.setStart(node, start);
      part.setEnd(node, start + length);
      return part.getBoundingClientRect();
    }
    const words = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    for (let node = words.nextNode(); node; node = words.nextNode()) {
      const text = (node.nodeValue ?? '').replace(/\p{Private_Use}/gu, '').trim(); // icons are letters of their font
      const element = node.parentElement;
      if (!text || !element?.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue;
      const range = document.createRange();
      range.selectNodeContents(node);
      let { left, right, top, bottom } = range.getBoundingClientRect();
      if (right - left < 2) continue; // for screen readers only
      const start = node.nodeValue?.indexOf(text) ?? 0;
      const letter = Number.parseFloat(getComputedStyle(element).fontSize);
      // The blank at which a line was broken hangs over its edge.
      const slack = Math.max(3, letter * 0.4);

      let fault: Fault | undefined;
      let letters = text.length;
      let isInSight = true;
      for (let box: HTMLElement | null = element; box && isInSight; box = box.parentElement) {
        const { overflowX, overflowY, textOverflow, webkitLineClamp } = getComputedStyle(box);
        if (overflowX === 'visible') continue;
        const edge = box.getBoundingClientRect();
        if (textOverflow === 'ellipsis' || webkitLineClamp !== 'none') {
          if (box.scrollWidth > box.clientWidth + 1 || box.scrollHeight > box.clientHeight + slack) {
            fault = 'shortened';
            const inBox = ({ right, bottom }: DOMRect) => right <= edge.right - letter && bottom <= edge.bottom + slack;
            letters = [...text.matchAll(/\S/g)].filter(({ index }) => inBox(boxOf(node, start + index, 1))).length;
          }
        } else if (right <= edge.left || left >= edge.right || bottom <= edge.top || top >= edge.bottom) {
          isInSight = false; // scrolled away, or on another page of a pager
        } else {
          const sticksOut = left < edge.left - slack || right > edge.right + slack;
          const isTooHigh = top < edge.top - slack || bottom > edge.bottom + slack;
          if ((sticksOut && !scrolls(overflowX)) || (isTooHigh && !scrolls(overflowY))) fault ??= 'cut off';
        }
        left = Math.max(left, edge.left);
        right = Math.min(right, edge.right);
        top = Math.max(top, edge.top);
        bottom = Math.min(bottom, edge.bottom);
      }
      const isOnTwoLines = (word: RegExpExecArray) =>
        boxOf(node, start + word.index, word[0].length).height > 2 * letter;
      if (
        isInSight &&
        range.getClientRects().length > 1 &&
        [...text.matchAll(/(?<!\S)(?:[\p{L}\p{M}]+|₹[\d.,]+)(?!\S)/gu)].some(isOnTwoLines)
      )
        fault ??= 'broken';
      if (isInSight && (left < column.left - slack || right > column.right + slack)) fault = 'beside the screen';
      seen.push({ text, fault, letters });
    }
    return seen;
  });

/** What can be pressed but lies outside of the window or of what holds it, where no scrolling leads. */
export const outOfReach = (page: Page) =>
  page.evaluate(() => {
    const RIM = 10; // of a round button, where nothing is drawn
    const scrolls = (overflow: string) => /auto|scroll/.test(overflow);
    const controls = document.querySelectorAll<HTMLElement>('[role=button], button, a, input, textarea');
    const isLost = (control: HTMLElement) => {
      let { left, right, top, bottom } = control.getBoundingClientRect();
      const sticksOut = (edge: DOMRect) =>
        left < edge.left - RIM || right > edge.right + RIM || top < edge.top - RIM || bottom > edge.bottom + RIM;
      for (let box = control.parentElement; box; box = box.parentElement) {
        const { overflowX, overflowY } = getComputedStyle(box);
        if (overflowX === 'visible') continue;
        const edge = box.getBoundingClientRect();
        if (scrolls(overflowX)) ({ left, right } = edge);
        if (scrolls(overflowY)) ({ top, bottom } = edge);
        if (sticksOut(edge)) return true;
      }
      return sticksOut(new DOMRect(0, 0, innerWidth, innerHeight));
    };
    return [...controls]
      .filter((control) => control.checkVisibility({ opacityProperty: true, visibilityProperty: true }))
      .filter((control) => control.offsetWidth > 1 && control.offsetHeight > 1 && isLost(control))
      .map((control) => control.ariaLabel ?? control.textContent);
  });

/** How far the page can be pushed sideways. */
export const sidewaysRoom = (page: Page) =>
  page.evaluate(() =>
    Math.max(...[document.documentElement, document.body].map((box) => box.scrollWidth - box.clientWidth)),
  );

/**
 * Whether the name of what the page shows begins in the window, on the page or on a sheet that has opened over it. A chat
 * that has opened over a list has a name of its own.
 */
export const isNameInSight = (page: Page) =>
  page.evaluate(() => {
    const name = document.title.slice(0, document.title.lastIndexOf(' · '));
    const places = [...document.querySelectorAll('*')].filter((element) => element.textContent === name);
    return [...places, ...document.querySelectorAll('[role=dialog] :is([role=heading], h1)')].some((place) => {
      const { left, top } = place.getBoundingClientRect();
      const letter = Number.parseFloat(getComputedStyle(place).fontSize);
      return place.contains(document.elementFromPoint(left + letter / 2, top + letter));
    });
  });
