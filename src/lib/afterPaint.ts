/**
 * Runs something once what is being drawn can be seen: on a slow phone even asking the network keeps it from the screen.
 * Gives back how to call it off.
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
