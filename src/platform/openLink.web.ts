/**
 * Pages open in a new tab. The browser hands other links to the app that it knows for them, and doesn't report a
 * failure.
 */
export async function openLink(url: string): Promise<boolean> {
  if (/^https?:/.test(url)) window.open(url, '_blank', 'noopener');
  else location.assign(url);
  return true;
}
