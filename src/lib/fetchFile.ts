import { sendBody } from '@/platform/sending';
import { BACKEND_URL } from './settings';

const FILES_URL = `${BACKEND_URL}/storage/`;
const WAIT_MS = 30_000;

export const isForFiles = (url: string): boolean => url.startsWith(FILES_URL);

/** A request to the backend's storage. Each has an end: for an upload it comes later, the larger the file is. */
export async function fetchFile(url: string, init: RequestInit = {}): Promise<Response> {
  const { body, method } = init;
  if (!ArrayBuffer.isView(body)) return fetch(url, { ...init, signal: AbortSignal.timeout(WAIT_MS) });
  const headers: Record<string, string> = {};
  new Headers(init.headers).forEach((value, name) => {
    headers[name] = value;
  });
  const { text, status } = await sendBody(url, { method, headers, body, bytes: body.byteLength });
  return new Response(text, { status, headers: { 'content-type': 'application/json' } });
}
