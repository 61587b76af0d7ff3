/** Makes a browser ask before the page is closed or reloaded. A phone only puts an app aside. */
export function askBeforeClosing(_isNeeded: () => boolean): () => void {
  return () => {};
}
