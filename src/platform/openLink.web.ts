/** Pages open beside the app. Any other link goes to the app that the browser knows for it; a failure is not told. */
export async function openLink(url: string): Promise<boolean> {
  if (/^https?:/.test(url)) window.open(url, '_blank', 'noopener');
  else location.assign(url);
  return true;
}
