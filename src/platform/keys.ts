/** Listens to the arrow keys: -1 is left, 1 is right. A phone has none. */
export function onArrowKey(_: (by: number) => void): () => void {
  return () => {};
}
