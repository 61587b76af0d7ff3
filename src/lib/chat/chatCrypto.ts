// Reads messages that were once stored with `encrypted` set. This protects nothing, as the salt ships with the app, and
// nothing is sent encrypted: the row policies are what keeps a chat private.
import { CHAT_SALT } from '../settings';
import { aesCtr, join, pbkdf2, sha256 } from './ciphers';

const utf8 = (text: string) => new TextEncoder().encode(text);
const hex = (bytes: Uint8Array) => Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');

const HEADER = 'Salted__';
// Encrypted before the text, since counter mode alone can't tell a wrong key.
const CHECK = new Uint8Array(8);

// Deriving takes a cheap phone a noticeable moment, and a thread's rows share one key.
const keys = new Map<string, string>();

export function generateChatKey(threadId: string | number | null | undefined): string | null {
  if (!threadId || !CHAT_SALT) return null;
  const password = String(threadId);
  const key = keys.get(password) ?? hex(pbkdf2(utf8(password), utf8(CHAT_SALT), 1000));
  keys.set(password, key);
  return key;
}

function withPassphrase(bytes: Uint8Array, passphrase: string, salt: Uint8Array) {
  const seed = join(utf8(passphrase), salt);
  const key = sha256(seed);
  return aesCtr(bytes, key, sha256(join(key, seed)));
}

export function encrypt(text: string, key: string | null): string {
  if (!text || !key) return text;
  const salt = new Uint8Array(8).map(() => Math.random() * 256);
  const sealed = join(utf8(HEADER), salt, withPassphrase(join(CHECK, utf8(text)), key, salt));
  return btoa(Array.from(sealed, (byte) => String.fromCharCode(byte)).join(''));
}

/** What can't be decrypted comes back as it is. */
export function decrypt(cipherText: string, key: string | null): string {
  if (!cipherText || !key) return cipherText;
  try {
    const stored = atob(cipherText);
    const sealed = Uint8Array.from(stored, (letter) => letter.charCodeAt(0));
    const opened = withPassphrase(sealed.slice(16), key, sealed.slice(8, 16));
    if (!stored.startsWith(HEADER) || opened.slice(0, CHECK.length).some(Boolean)) return cipherText;
    return decodeURIComponent(hex(opened.slice(CHECK.length)).replace(/../g, '%$&')) || cipherText;
  } catch {
    return cipherText;
  }
}

export const hashSensitive = <Value>(value: Value): string | Value =>
  value ? hex(sha256(utf8(String(value)))) : value;
