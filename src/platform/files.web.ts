/*
 * Works on files through `blob:` and `data:` addresses, which `content` turns into blobs for the
 * other functions. A `blob:` address made here holds its bytes in the browser until `dropFile`
 * revokes it.
 */
import type { Sent } from './files';
import { type Answer, sendBody } from './sending';

// What a browser lets a page have of somebody's files has such an address.
const content = async (uri: string): Promise<Blob> => {
  if (!/^(blob|data):/.test(uri)) throw new Error(`Not a file: ${uri}`);
  return (await fetch(uri)).blob();
};

export const fileSize = (uri: string): Promise<number | undefined> =>
  content(uri).then(
    ({ size }) => size,
    () => undefined,
  );

export async function fileAsBase64(uri: string): Promise<string> {
  const bytes = new Uint8Array(await (await content(uri)).arrayBuffer());
  const pieces: string[] = [];
  // Each byte becomes an argument of one call, and engines limit their number: 70,000 bytes go in
  // pieces of 32,768, 32,768 and 4,464. They are joined before `btoa`, which would otherwise put
  // padding in the middle.
  for (let start = 0; start < bytes.length; start += 0x8000)
    pieces.push(String.fromCharCode(...bytes.subarray(start, start + 0x8000)));
  return btoa(pieces.join(''));
}

export const makeFile = async (base64: string, type: string): Promise<string> =>
  URL.createObjectURL(await content(`data:${type};base64,${base64}`));

export const dropFile = (uri: string) => URL.revokeObjectURL(uri);

export async function editFile(uri: string, edit: (bytes: Uint8Array) => boolean): Promise<string> {
  const before = await content(uri);
  const bytes = new Uint8Array(await before.arrayBuffer());
  if (!edit(bytes)) return uri;
  // From here on the old address is dead, so callers must go on with the returned one. Without an
  // edit it stays valid.
  dropFile(uri);
  return URL.createObjectURL(new Blob([bytes], { type: before.type }));
}

export async function postFile(
  url: string,
  authorization: string,
  { uri, name, type }: Sent,
  fields: Record<string, string>,
  bytes: number,
): Promise<Answer> {
  const form = new FormData();
  form.append('file', new Blob([await content(uri)], { type }), name);
  for (const [field, value] of Object.entries(fields)) form.append(field, value);
  return sendBody(url, { headers: { Authorization: authorization }, body: form, bytes });
}
