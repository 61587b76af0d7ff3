import type { Page } from 'playwright-core';

type Fault = 'beside the screen' | 'cut off' | 'shortened';

/** Every text that shows on the page, and whether all of it can be read. What can be scrolled to can be. */
export const textsOn = (page: Page) =>
  page.evaluate(() => {
    const column = document.body.getBoundingClientRect();
    const seen: { text: string; fault?: Fault }[] = [];
    const scrolls = (overflow: string) => /auto|scroll/.test(overflow);
    const words = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    for (let node = words.nextNode(); node; node = words.nextNode()) {
      const text = (node.nodeValue ?? '').replace(/\p{Private_Use}/gu, '').trim(); // icons are letters of their font
      const element = node.parentElement;
      if (!text || !element?.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue;
      const range = document.createRange();
      range.selectNodeContents(node);
      let { left, right, top, bottom } = range.getBoundingClientRect();
      if (right - left < 2) continue; // for screen readers only
      // The blank at which a line was broken hangs over its edge.
      const slack = Math.max(3, Number.parseFloat(getComputedStyle(element).fontSize) * 0.4);

      let fault: Fault | undefined;
      let isInSight = true;
      for (let box: HTMLElement | null = element; box && isInSight; box = box.parentElement) {
        const { overflowX, overflowY, textOverflow, webkitLineClamp } = getComputedStyle(box);
        if (overflowX === 'visible') continue;
        const edge = box.getBoundingClientRect();
        if (textOverflow === 'ellipsis' || webkitLineClamp !== 'none') {
          if (box.scrollWidth > box.clientWidth + 1 || box.scrollHeight > box.clientHeight + slack) fault = 'shortened';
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
      if (isInSight && (left < column.left - slack || right > column.right + slack)) fault = 'beside the screen';
      seen.push({ text, fault });
    }
    return seen;
  });

/** How far the page can be pushed sideways. */
export const sidewaysRoom = (page: Page) =>
  page.evaluate(() =>
    Math.max(...[document.documentElement, document.body].map((box) => box.scrollWidth - box.clientWidth)),
  );

/** Whether the name of what the page shows begins in the window, on the page or on a sheet that has opened over it. */
export const isNameInSight = (page: Page) =>
  page.evaluate(() => {
    const [name] = document.title.split(' · ');
    const places = [...document.querySelectorAll('*')].filter((element) => element.innerHTML === name);
    return places.some((place) => {
      const { left, top } = place.getBoundingClientRect();
      const letter = Number.parseFloat(getComputedStyle(place).fontSize);
      return place.contains(document.elementFromPoint(left + letter / 2, top + letter));
    });
  });
