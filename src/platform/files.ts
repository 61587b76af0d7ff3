import { File, Paths } from 'expo-file-system';
import { type Answer, sendBody } from './sending';

/** The size in bytes of a file on this phone; undefined when there is no such file. */
export async function fileSize(uri: string): Promise<number | undefined> {
  if (!/^(file|content):/.test(uri)) return undefined;
  const file = new File(uri);
  return file.exists ? file.size : undefined;
}

export const fileAsBase64 = (uri: string): Promise<string> => new File(uri).base64();

/** Makes a file that lasts until it is dropped. */
export async function makeFile(base64: string, _type: string): Promise<string> {
  const file = new File(Paths.cache, `made-${Date.now()}-${Math.random()}`);
  file.write(base64, { encoding: 'base64' });
  return file.uri;
}

export function dropFile(uri: string) {
  new File(uri).delete();
}

/** Changes the bytes of one of the app's own files, and returns its new address. */
export async function editFile(uri: string, edit: (bytes: Uint8Array) => boolean): Promise<string> {
  const file = new File(uri);
  const bytes = await file.bytes();
  if (edit(bytes)) file.write(bytes);
  return uri;
}

export type Sent = { uri: string; name: string; type: string };

/**
 * Posts a form: the part `file` of so many bytes, then the fields. The platform's `fetch` would take the whole file into
 * the app's memory, several times over; this streams it from the phone's disk.
 */
export function postFile(
  url: string,
  authorization: string,
  file: Sent,
  fields: Record<string, string>,
  bytes: number,
): Promise<Answer> {
  const form = new FormData();
  form.append('file', file as unknown as Blob);
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  return sendBody(url, { headers: { Authorization: authorization }, body: form, bytes });
}
