/**
 * Runs something once what is being drawn can be seen: on a slow phone even asking the network keeps it from the
 * screen. Returns a function that cancels it.
 */
export function afterPaint(run: () => void): () => void {
  let soon: ReturnType<typeof setTimeout>;
  const frame = requestAnimationFrame(() => {
    soon = setTimeout(run);
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(soon);
  };
}
