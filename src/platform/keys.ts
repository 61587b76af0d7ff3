/** Hears the arrow keys: -1 to the left, 1 to the right. A phone has none. */
export function onArrowKey(_: (by: number) => void): () => void {
  return () => {};
}
