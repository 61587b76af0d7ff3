/** From here on the mouse is moving. */
const SLOP = 5;
const FLICK_PER_MS = 0.3;
const TYPED = 'input, textarea, select, [contenteditable]';

/** What an element lies in and can be pushed aside, or up and down. */
function boxThatScrolls(element: Element | null, axis: 'x' | 'y'): HTMLElement | undefined {
  for (let box = element; box && box !== document.body; box = box.parentElement) {
    const { overflowX, overflowY } = getComputedStyle(box);
    const [room, overflow] =
      axis === 'x' ? [box.scrollWidth - box.clientWidth, overflowX] : [box.scrollHeight - box.clientHeight, overflowY];
    if (room > 1 && /auto|scroll/.test(overflow)) return box as HTMLElement;
  }
}

type Drag = { row: HTMLElement; start: number; from: number; since: number; isMoving: boolean; hasPages: boolean };
let drag: Drag | undefined;
let isReleased = false;

function take({ target, pointerType, button, clientX: from, timeStamp: since }: PointerEvent) {
  if (pointerType !== 'mouse' || button !== 0 || !(target instanceof Element) || target.closest(TYPED)) return;
  const row = boxThatScrolls(target, 'x');
  if (!row) return;
  const hasPages = getComputedStyle(row).scrollSnapType !== 'none';
  drag = { row, start: row.scrollLeft, from, since, isMoving: false, hasPages };
}

function move(event: PointerEvent) {
  if (!drag) return;
  if (event.buttons !== 1) return release(event); // outside of the window, or on the row's own bar
  const { row, start, from } = drag;
  const { clientX } = event;
  if (!drag.isMoving) {
    if (Math.abs(clientX - from) < SLOP) return;
    drag.isMoving = true;
    getSelection()?.removeAllRanges();
    Object.assign(document.documentElement.style, { userSelect: 'none', cursor: 'grabbing' });
    row.style.scrollSnapType = 'none';
  }
  row.scrollLeft = start + from - clientX;
}

function release({ clientX, timeStamp }: PointerEvent) {
  if (drag?.isMoving) {
    Object.assign(document.documentElement.style, { userSelect: '', cursor: '' });
    settle(drag, drag.from - clientX, timeStamp - drag.since);
    // The click comes at once, if at all.
    isReleased = true;
    setTimeout(() => {
      isReleased = false;
    });
  }
  drag = undefined;
}

/** A gallery turns its page after a flick, or once a quarter of the next one shows, as full-screen photos do. */
function settle({ row, start, hasPages }: Drag, way: number, ms: number) {
  const { clientWidth, scrollLeft } = row;
  const turns = Math.abs(way) > clientWidth / 4 || Math.abs(way) / ms > FLICK_PER_MS;
  const page = Math.round(start / clientWidth) + (turns ? Math.sign(way) : 0);
  // The toolkit's own scrollTo() takes the place of the browser's.
  if (hasPages) row.scrollBy({ left: page * clientWidth - scrollLeft, behavior: 'smooth' });
  // Before the glide has begun, this would make it jump.
  row.style.scrollSnapType = '';
}

const LINE = 40;

/** The wheel also turns the page while the mouse rests beside the app's column. */
function turn({ target, deltaY, deltaMode, clientY, ctrlKey }: WheelEvent) {
  if (target !== document.documentElement || ctrlKey) return;
  const beside = document.elementFromPoint(innerWidth / 2, clientY);
  boxThatScrolls(beside, 'y')?.scrollBy(0, deltaY * ([1, LINE, innerHeight][deltaMode] ?? 1));
}

/**
 * A finger pushes a row of cards or chips aside, but a mouse has only its wheel, which turns the other way. So it drags
 * them, without pressing or marking what it drags.
 */
export function followMouse() {
  addEventListener('pointerdown', take, true);
  addEventListener('pointermove', move, true);
  addEventListener('pointerup', release, true);
  addEventListener('pointercancel', release, true);
  addEventListener(
    'click',
    (event) => {
      if (!isReleased) return;
      event.preventDefault();
      event.stopPropagation();
    },
    true,
  );
  // A browser would carry a picture or a link away.
  addEventListener('dragstart', (event) => drag && event.preventDefault(), true);
  addEventListener('wheel', turn);
}
