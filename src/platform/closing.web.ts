/**
 * Cancels the page's `beforeunload` event while `isNeeded()` returns true; the returned function
 * ends this.
 */
export function askBeforeClosing(isNeeded: () => boolean): () => void {
  const ask = (event: BeforeUnloadEvent) => {
    if (isNeeded()) event.preventDefault();
  };
  addEventListener('beforeunload', ask);
  return () => removeEventListener('beforeunload', ask);
}
