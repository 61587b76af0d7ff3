let opened: { id: string } | undefined;

/** A list hands an item's whole record to the page that it opens, which shows it until the fresh one has loaded. */
export function passToDetail(item: { id: string }) {
  opened = item;
}

/** Works once: the next person to open the same page may be somebody else. */
export function takePassed<Item extends { id: string }>(id: string): Item | null {
  const item = opened?.id === id ? (opened as Item) : null;
  opened = undefined;
  return item;
}
