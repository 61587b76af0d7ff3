let opened: { id: string } | undefined;

/** A list gives the whole record of an item to the page that it opens, which shows it while it reads it anew. */
export function handOver(item: { id: string }) {
  opened = item;
}

/** Can be had once: the next to open the same page may be somebody else. */
export function takeHandedOver<Item extends { id: string }>(id: string): Item | null {
  const item = opened?.id === id ? (opened as Item) : null;
  opened = undefined;
  return item;
}
