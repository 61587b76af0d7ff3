/** A page is opened with one link, its own address. */
export function onLink(open: (url: string) => void): () => void {
  const { href, origin } = window.location;
  if (href !== `${origin}/`) {
    // A sign-in code works once, and a reload must not lead back to a screen that was left long ago.
    window.history.replaceState(window.history.state, '', '/');
    open(href);
  }
  return () => {};
}

export const appLink = (path: string): string => `${location.origin}/${path}`;
