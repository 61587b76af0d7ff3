import type { Page } from 'playwright-core';

declare global {
  interface Window {
    /** The time when the browser has painted what `isThere` looks for. */
    seen(isThere: () => boolean): Promise<number>;
  }
}

export const watchPaint = (page: Page) =>
  page.addInitScript(() => {
    window.seen = (isThere) =>
      new Promise((painted) => {
        new MutationObserver((_, observer) => {
          if (!isThere()) return;
          observer.disconnect();
          // The first task after a frame's callbacks finds the frame painted. A timer's would come after others.
          const { port1, port2 } = new MessageChannel();
          port1.onmessage = () => painted(performance.now());
          requestAnimationFrame(() => port2.postMessage(null));
        }).observe(document, { childList: true, subtree: true, attributeFilter: ['aria-hidden'] });
      });
  });
