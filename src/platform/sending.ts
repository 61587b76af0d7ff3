import { useSyncExternalStore } from 'react';

const PATIENCE_MS = 60_000;
const SLOWEST_BYTES_PER_MS = 16;

const listeners = new Set<() => void>();
let percent: number | null = null;
// Of several files that go one after another, each is a part of the way.
let several: { place: number; count: number } | null = null;

function tell(share: number | null) {
  const { place, count } = several ?? { place: 0, count: 1 };
  // A file that is tried again, or has a small copy, doesn't take people back.
  percent = share === null ? null : Math.max(percent ?? 0, Math.floor((100 * (place + share)) / count));
  for (const listener of listeners) listener();
}

function listen(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** How much of the files that somebody is sending has left the phone; null while none is on its way. */
export const useSentPercent = (): number | null => useSyncExternalStore(listen, () => percent);

/** Sends files one after another, and stops at the first that fails. */
export async function sendEach<File, Reply>(
  files: readonly File[],
  send: (file: File, place: number) => Promise<Reply>,
): Promise<Reply[]> {
  const replies: Reply[] = [];
  try {
    for (const [place, file] of files.entries()) {
      several = { place, count: files.length };
      tell(0);
      replies.push(await send(file, place));
    }
    return replies;
  } finally {
    several = null;
    tell(null);
  }
}

export type Answer = { ok: boolean; status: number; text: string };
type Request = { method?: string; headers: Record<string, string>; body: unknown; bytes: number };

/**
 * Sends a file, and fails where the line is slower than a weak one for the file's size. Of all requests only
 * XMLHttpRequest tells how much has been sent.
 */
export const sendBody = (url: string, { method = 'POST', headers, body, bytes }: Request): Promise<Answer> =>
  new Promise<Answer>((done, fail) => {
    const request = new XMLHttpRequest();
    request.open(method, url);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.timeout = PATIENCE_MS + Math.round(bytes / SLOWEST_BYTES_PER_MS);
    request.upload.onprogress = ({ loaded }) => tell(bytes ? Math.min(1, loaded / bytes) : 0);
    request.onload = () => {
      const { status, responseText: text } = request;
      done({ ok: status >= 200 && status < 300, status, text });
    };
    request.onerror = () => fail(new TypeError('Network request failed'));
    request.ontimeout = () => fail(new TypeError('Network request timed out'));
    request.send(body as Blob);
  }).finally(() => several ?? tell(null));
