/** Hands a text to another app. Returns whether it was sent on, or `undefined` where there is no such dialog. */
export async function shareText(text: string, title?: string): Promise<boolean | undefined> {
  if (!navigator.share) return undefined;
  return navigator.share({ text, title }).then(
    () => true,
    () => false,
  );
}
