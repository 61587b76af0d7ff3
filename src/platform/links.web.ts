/** A page is opened with one link, its own address. */
export function onLink(open: (url: string) => void): () => void {
  const { href, origin, pathname } = window.location;
  if (href !== `${origin}/`) {
    // A sign-in code works once. The path stays until its screen is open: somebody may reload a page that comes slowly.
    window.history.replaceState(window.history.state, '', pathname);
    open(href);
  }
  return () => {};
}

export const appLink = (path: string): string => `${location.origin}/${path}`;
