/** Returns whether the text was copied: a browser can refuse. */
export const copyText = (text: string): Promise<boolean> =>
  navigator.clipboard?.writeText(text).then(
    () => true,
    () => copyFromField(text),
  ) ?? Promise.resolve(copyFromField(text));

/** The old way, for pages without https and for browsers inside other apps. */
function copyFromField(text: string): boolean {
  const field = document.createElement('textarea');
  field.value = text;
  document.body.append(field);
  field.select();
  const copied = document.execCommand('copy');
  field.remove();
  return copied;
}
