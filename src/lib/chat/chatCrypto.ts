// Reads messages that were once stored with `encrypted` set. This protects nothing, as the salt ships with the app, and
// nothing is sent encrypted: the row policies are what keeps a chat private.
import { ctr } from '@noble/ciphers/aes.js';
import { pbkdf2 } from '@noble/hashes/pbkdf2.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { CHAT_SALT } from '../settings';

const HEADER = 'Salted__';
// Encrypted before the text, since counter mode alone can't tell a wrong key.
const CHECK = new Uint8Array(8);

// Deriving takes a cheap phone a noticeable moment, and a thread's rows share one key.
const keys = new Map<string, string>();

export function generateChatKey(threadId: string | number | null | undefined): string | null {
  if (!threadId || !CHAT_SALT) return null;
  const password = String(threadId);
  const key = keys.get(password) ?? bytesToHex(pbkdf2(sha256, password, CHAT_SALT, { c: 1000, dkLen: 32 }));
  keys.set(password, key);
  return key;
}

function cipherOf(passphrase: string, salt: Uint8Array) {
  const seed = concatBytes(utf8ToBytes(passphrase), salt);
  const key = sha256(seed);
  return ctr(key, sha256(concatBytes(key, seed)).slice(0, 16));
}

export function encrypt(text: string, key: string | null): string {
  if (!text || !key) return text;
  const salt = new Uint8Array(8).map(() => Math.random() * 256);
  const sealed = concatBytes(
    utf8ToBytes(HEADER),
    salt,
    cipherOf(key, salt).encrypt(concatBytes(CHECK, utf8ToBytes(text))),
  );
  return btoa(Array.from(sealed, (byte) => String.fromCharCode(byte)).join(''));
}

/** What can't be decrypted comes back as it is. */
export function decrypt(cipherText: string, key: string | null): string {
  if (!cipherText || !key) return cipherText;
  try {
    const stored = atob(cipherText);
    const sealed = Uint8Array.from(stored, (letter) => letter.charCodeAt(0));
    const opened = cipherOf(key, sealed.slice(8, 16)).decrypt(sealed.slice(16));
    if (!stored.startsWith(HEADER) || opened.slice(0, CHECK.length).some(Boolean)) return cipherText;
    return decodeURIComponent(bytesToHex(opened.slice(CHECK.length)).replace(/../g, '%$&')) || cipherText;
  } catch {
    return cipherText;
  }
}

export const hashSensitive = <Value>(value: Value): string | Value =>
  value ? bytesToHex(sha256(utf8ToBytes(String(value)))) : value;
