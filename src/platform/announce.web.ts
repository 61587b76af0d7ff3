/** Some screen readers pass over a region that is filled at once. */
const SETTLED_MS = 100;
/** Later, a line would only be in the way of whoever reads on to the page's end. */
const KEPT_MS = 10_000;

let region: HTMLElement | undefined;

/** It is heard and not seen, and stays for as long as the page does. */
function mountRegion(): HTMLElement {
  const added = document.createElement('div');
  added.ariaLive = 'polite';
  // Without a size it would be left out of what screen readers get.
  added.style.cssText = 'position:fixed;top:0;width:1px;height:1px;overflow:hidden;opacity:0;pointer-events:none';
  document.body.append(added);
  return added;
}

/** Has a screen reader say what has changed where the person isn't looking, once it has finished what it is saying. */
export function announce(text: string): void {
  region ??= mountRegion();
  const within = region;
  // A line for each, so that the same words are heard again.
  const line = document.createElement('p');
  line.textContent = text;
  setTimeout(() => within.append(line), SETTLED_MS);
  setTimeout(() => line.remove(), KEPT_MS);
}
