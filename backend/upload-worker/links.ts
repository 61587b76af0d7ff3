const encoder = new TextEncoder();
const HMAC = { name: 'HMAC', hash: 'SHA-256' };

const keyOf = (secret: string) =>
  crypto.subtle.importKey('raw', encoder.encode(secret), HMAC, false, ['sign', 'verify']);
const textOf = (file: string, until: string) => encoder.encode(`${until} ${file}`);

export const hexOf = (bytes: ArrayBuffer) =>
  [...new Uint8Array(bytes)].map((byte) => byte.toString(16).padStart(2, '0')).join('');

/** Opens one private file to whoever has it, for so many seconds. */
export async function tokenFor(file: string, seconds: number, secret: string): Promise<string> {
  const until = `${Math.floor(Date.now() / 1000) + seconds}`;
  const mark = await crypto.subtle.sign('HMAC', await keyOf(secret), textOf(file, until));
  return `${until}.${hexOf(mark)}`;
}

export async function opens(token: string | null, file: string, secret: string): Promise<boolean> {
  const [, until = '', mark = ''] = /^(\d+)\.([\da-f]{64})$/.exec(token ?? '') ?? [];
  const bytes = Uint8Array.from(mark.match(/../g) ?? [], (pair) => Number.parseInt(pair, 16));
  return (
    Number(until) * 1000 > Date.now() &&
    (await crypto.subtle.verify('HMAC', await keyOf(secret), bytes, textOf(file, until)))
  );
}
