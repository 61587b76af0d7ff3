/** By then a new screen, a step or a closed dialog has taken the focus by itself. */
const SETTLED_MS = 600;
/** Not one that is still fading away. */
export const OPEN_DIALOG = ':not([inert]) > [aria-modal=true], dialog[open]';
const REACHABLE = 'button:enabled, a[href], input:enabled, textarea:enabled, [tabindex="0"]:not([aria-disabled=true])';

/** From what has the focus up to the page, each with what stood beside it. */
type Trail = { element: Element; next: Element | null; previous: Element | null }[];

/** Within a dialog, and on the page below it. */
let trails: Trail[] = [];
let standIn: Element | undefined;
let waiting: ReturnType<typeof setTimeout> | undefined;

/** Whether the focus is only here because what had it is gone: a heading that comes late may still take it. */
export const isStandIn = (element: Element) => element === standIn;

function trailOf(target: Element): Trail {
  const trail: Trail = [];
  for (let element: Element | null = target; element && element !== document.body; element = element.parentElement)
    trail.push({ element, next: element.nextElementSibling, previous: element.previousElementSibling });
  return trail;
}

const isGone = ([start]: Trail, removed: Node[]) =>
  start?.element.matches(':disabled') || removed.some((node) => node.contains(start?.element ?? null));

/** What is nearest to the place where the trail began, the next one first. */
function* placesAlong(trail: Trail) {
  for (const { element, next, previous } of trail)
    for (const near of [element, next, previous]) {
      if (!near?.isConnected) continue;
      if (near.matches(REACHABLE)) yield near;
      yield* near.querySelectorAll(REACHABLE);
    }
}

function findPlace() {
  waiting = undefined;
  if (document.activeElement !== document.body) return;
  for (const trail of trails)
    for (const place of placesAlong(trail)) {
      if (place.getClientRects().length === 0) continue;
      standIn = place;
      (place as HTMLElement).focus({ preventScroll: true });
      if (document.activeElement === place) return;
    }
}

/**
 * Who presses "Remove" or "Accept" by keyboard often takes away the button itself, and browsers then forget where they
 * were. This leads on to what is next to it.
 */
export function keepFocus() {
  const observer = new MutationObserver((changes) => {
    if (waiting || document.activeElement !== document.body) return;
    const removed = changes.flatMap(({ removedNodes }) => [...removedNodes]);
    if (trails.some((trail) => isGone(trail, removed))) waiting = setTimeout(findPlace, SETTLED_MS);
  });
  document.addEventListener('focusin', ({ target }) => {
    if (!(target instanceof Element)) return;
    if (target !== standIn) standIn = undefined;
    const below = trails.at(-1);
    trails = target.closest(OPEN_DIALOG) && below ? [trailOf(target), below] : [trailOf(target)];
    // Who taps needs none of this.
    if (target.matches(':focus-visible'))
      observer.observe(document.body, { subtree: true, childList: true, attributeFilter: ['disabled'] });
    else observer.disconnect();
  });
}
